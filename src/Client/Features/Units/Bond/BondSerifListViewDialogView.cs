/*
 * Lays out the dialog from top to bottom: a card with the quest's name and its start button, the
 * list of lines, and the close button. The view decides nothing itself; the presenter subscribes
 * to the two button observables, fills List and passes in the quest's name.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The unit's quest, and below it a button for each of its lines, including the locked ones.</summary>
public sealed class BondSerifListViewDialogView : DialogView
{
    readonly Label _bondQuestNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly CustomButton _bondQuestButton = Ui.Primary("出発", Sign.Flag, 30);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public BondSerifListViewDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var name = Ui.Column(Ui.Text(Type.Note, "絆クエスト"), _bondQuestNameText).Gap(0).Aligned(LayoutAlign.MiddleLeft);
        var quest = Ui.Card().Holding(Ui.Row(name.Grow(), _bondQuestButton.Wide(200).High(76)));
        // List is declared further down, but property initializers run before the constructor's
        // body, so it exists here.
        Body(Ui.Dialog("セリフ・クエスト", 820, quest, List, Ui.Buttons(_closeButton)));
    }

    public ContentListViewPresenter List { get; } = new(OneActionButtonContentView.Width, 520);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> BondQuestButtonObservable => _bondQuestButton.Clicked;

    public void Initialize(string questName) => _bondQuestNameText.Text = questName;
}
