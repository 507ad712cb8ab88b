namespace Tarvo.Presenter;

/// <summary>A climber's squad, whose units tell where they stand and can be looked at as they have grown.</summary>
public sealed class TowerPartyDialogPartySquadPresenter(PartyEnum.PARTY_INDEX index)
    : RankedSquadPresenter(index, static () => new TowerPartyDialogSquadUnitIconPresenter());
