/*
 * Shows one ready-made text in a scrolling column, so a long list of rules still fits, with a
 * single button below. The presenter sets the text and listens to CloseButtonObservable.
 */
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
        Body(Ui.Dialog("パーティのルール", 1040, Ui.ScrollColumn(520, _ruleText.FillAcross()), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(string ruleText) => _ruleText.Text = ruleText;
}
