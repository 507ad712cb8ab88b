/*
 * Connects the list of winning parties to its cells, and opens the ranking party dialog with the
 * single party whose button was clicked.
 */
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists parties that have won a quest. The player can view each of them.</summary>
public sealed class QuestClearPartyListDialogPresenter : BaseDialogPresenter<QuestClearPartyListDialogView, QuestClearPartyListDialogData>
{
    public QuestClearPartyListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(QuestClearPartyListDialogData data)
    {
        // Cells are wired before the data arrives; each passes on the party it holds when clicked.
        _view.Fill(cell => cell.DetailButtonObservable.Subscribe(OnClickDetailButton).AddTo(this));
        _view.SetData(data.QuestClearParties);
    }

    void OnClickDetailButton(QuestClearParty party) =>
        ShowDialog(new ContentsRankingPartyDialogData([party.ClearParty]), SharedDialogs.RankingParty);
}
