namespace Tarvo.Presenter;

/// <summary>A squad in a tower ranking, whose units show their row and weapon, and open their details when held.</summary>
public sealed class TowerPartyDialogPartySquadPresenter(PartyEnum.PARTY_INDEX index)
    : RankedSquadPresenter(index, static () => new TowerPartyDialogSquadUnitIconPresenter());
