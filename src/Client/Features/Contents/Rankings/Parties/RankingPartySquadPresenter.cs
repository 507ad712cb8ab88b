/*
 * Shows one squad of a ranked player's party. The constructor picks the title and the number of
 * places from the index, and Initialize can then be called again for each party.
 */
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One squad of another player's party.</summary>
public sealed class RankingPartySquadPresenter : BasePresenter
{
    /// <summary>The one place of the ace's squad that is taken.</summary>
    const int AcePosition = 1;

    readonly RankingPartySquadView _view;
    readonly bool _isAce;

    public RankingPartySquadPresenter(PartyEnum.PARTY_INDEX index)
    {
        _isAce = index == PartyEnum.PARTY_INDEX.Ace;
        _view = _isAce ? new("エース", 1) : new(index.GetValue<string>("LABEL") ?? "", 4);
        _view.Object.Add(this);
    }

    public void Initialize(RankingSquadDTO rankingSquadDTO)
    {
        _view.SetTotalPower(rankingSquadDTO.TotalPower);
        foreach (var (position, icon) in _view.Icons.Index())
        {
            // The ace's only icon is at position 0 but its unit is stored under index 1, so the
            // icon's position cannot serve for the lookup there.
            var unit = rankingSquadDTO.SquadUnits.FirstOrDefault(known => known.Index == (_isAce ? AcePosition : position));
            // The leader mark is set before the icon receives the unit.
            unit?.SetLeader(unit.Index == rankingSquadDTO.LeaderIndex);
            icon.Initialize(unit);
        }
    }
}
