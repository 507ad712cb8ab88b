using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists parties that have won a quest; each can be looked at.</summary>
public sealed class QuestClearPartyListDialogPresenter : BaseDialogPresenter
{
    readonly QuestClearPartyListDialogView _view;

    public QuestClearPartyListDialogPresenter()
        : this(new QuestClearPartyListDialogView()) { }

    QuestClearPartyListDialogPresenter(QuestClearPartyListDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.Fill(cell => cell.DetailButtonObservable.Subscribe(OnClickDetailButton).AddTo(this));
        _view.SetData((data as QuestClearPartyListDialogData)?.QuestClearParties ?? []);
    }

    void OnClickDetailButton(QuestClearParty party) =>
        ShowDialog(new ContentsRankingPartyDialogData([party.ClearParty]), SharedDialogs.RankingParty);
}
