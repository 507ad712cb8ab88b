namespace Tarvo.Presenter;

/// <summary>A squad whose units show their growth and bond. A tap on one shows its details.</summary>
public sealed class RankingPartySquadPresenter(PartyEnum.PARTY_INDEX index)
    : RankedSquadPresenter(index, static () => new SquadUnitIconPresenter());
