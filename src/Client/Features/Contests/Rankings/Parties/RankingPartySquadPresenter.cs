namespace Tarvo.Presenter;

/// <summary>A squad whose units tell their growth and their bond; a tap tells who they are.</summary>
public sealed class RankingPartySquadPresenter(PartyEnum.PARTY_INDEX index)
    : RankedSquadPresenter(index, static () => new SquadUnitIconPresenter());
