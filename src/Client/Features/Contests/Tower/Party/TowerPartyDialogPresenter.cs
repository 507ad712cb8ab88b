namespace Tarvo.Presenter;

/// <summary>The party with which another player climbs. There is only one, so nothing is paged.</summary>
public sealed class TowerPartyDialogPresenter() : RankedPartyDialogPresenter(static index => new TowerPartyDialogPartySquadPresenter(index))
{
    protected override void Initialize(ContentsRankingPartyDialogData data)
    {
        _view.Deck.Initialize();
        SetPartyData(0);
    }
}
