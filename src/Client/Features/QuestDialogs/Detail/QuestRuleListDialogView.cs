using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The rules of a quest, one below the other.</summary>
public sealed class QuestRuleListDialogView : DialogView
{
    readonly Label _ruleText = Ui.Text(Type.Body);
    readonly CustomButton _closeButton = Ui.Primary("わかった");

    public QuestRuleListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _ruleText.Place.Stretch(64, 190, 64, 72);
        Body(Ui.Dialog("パーティのルール", 1040, 640, Ui.Buttons(_closeButton)).Put(_ruleText));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(string ruleText) => _ruleText.Text = ruleText;
}
