namespace Tarvo.Presenter;

/// <summary>Shows the party with which another player climbs. There is only one, so there are no arrows.</summary>
public sealed class TowerPartyDialogPresenter() : RankedPartyDialogPresenter(static index => new TowerPartyDialogPartySquadPresenter(index))
{
    protected override void Initialize(ContentsRankingPartyDialogData data)
    {
        _view.Deck.Initialize();
        SetPartyData(0);
    }
}
