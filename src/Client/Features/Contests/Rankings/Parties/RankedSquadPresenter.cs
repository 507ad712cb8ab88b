/*
 * Binds one squad's data to a fixed set of unit icons, one for the ace and four for other squads.
 * The icons are made once in the constructor by the subclass's factory, and Initialize refills
 * them for each party shown. Units are matched to icons by their own index, not by their order in
 * the data.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One squad of another player's party. The dialog chooses the unit icons.</summary>
public abstract class RankedSquadPresenter : BasePresenter
{
    /// <summary>The only place that the ace's squad uses.</summary>
    const int AcePosition = 1;

    readonly RankingPartySquadView _view;
    readonly IRankedUnitIcon[] _icons;
    readonly bool _isAce;

    protected RankedSquadPresenter(PartyEnum.PARTY_INDEX index, Func<IRankedUnitIcon> makeIcon)
    {
        _isAce = index == PartyEnum.PARTY_INDEX.Ace;
        // The icons must exist before the view, which takes their scene objects as its places.
        _icons = [.. Enumerable.Range(0, _isAce ? 1 : 4).Select(_ => makeIcon())];
        _view = new(_isAce ? "エース" : index.GetValue<string>("LABEL") ?? "", [.. _icons.Select(static icon => icon.Object)]);
        _view.Object.Add(this);
    }

    public void Initialize(RankingSquadDTO rankingSquadDTO)
    {
        _view.SetTotalPower(rankingSquadDTO.TotalPower);
        SetUnitData(rankingSquadDTO);
    }

    void SetUnitData(RankingSquadDTO squad)
    {
        foreach (var (position, icon) in _icons.Index())
        {
            // The ace's only icon is at position 0 but shows the unit with index 1. If no unit
            // matches, the icon is still initialized, with null, so that it doesn't keep the
            // previous party's unit.
            var unit = squad.SquadUnits.FirstOrDefault(known => known.Index == (_isAce ? AcePosition : position));
            // Set before the icon is initialized, so the icon receives a unit that already knows
            // whether it leads. It compares the unit's own index, which also holds for the ace.
            unit?.SetLeader(unit.Index == squad.LeaderIndex);
            icon.Initialize(unit);
        }
    }
}
