using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One squad of a saved formation, with the units that the player still has.</summary>
public sealed class PresetDetailItemPresenter : BasePresenter
{
    readonly PresetDetailItemView _view = new();

    public PresetDetailItemPresenter() => _view.Object.Add(this);

    /// <param name="squadPreset">Null if the formation has no such squad.</param>
    public void Initialize(SquadPresetDTO? squadPreset, IReadOnlyList<UnitDTO> units, PartyEnum.PARTY_INDEX partyIndex)
    {
        _view.Initialize(partyIndex.GetValue<string>("LABEL") ?? "", units.Sum(static unit => unit.GetPower()));
        var leader = squadPreset?.GetUnit(squadPreset.LeaderIndex)?.UnitID ?? 0;
        foreach (var unit in units)
            _view.CreateUnitIcon().Initialize(unit, unit.Id == leader, isAce: false);
    }
}
