/*
 * Passes a unit's stats, icons and leader skill to the parts of its view. Initialize can be called
 * again for another unit, since it sets each part anew and the view hides the leader skill of a
 * unit without one.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The unit's stats in the detail dialog.</summary>
public sealed class StatusDetailPresenter : BasePresenter
{
    readonly StatusDetailView _view = new();

    public StatusDetailPresenter() => _view.Object.Add(this);

    /// <param name="passiveAbility">The unit's leader skill; null for a unit without one.</param>
    public void Initialize(UnitDTO unit, PassiveAbilityMaster? passiveAbility)
    {
        _view.SetContent(unit, passiveAbility is not null);
        SetLeaderAbility(passiveAbility);
        _view.Signs.SetImages(unit.UnitMaster);
        SetUnitStatus(unit);
    }

    void SetLeaderAbility(PassiveAbilityMaster? passiveAbility)
    {
        // Without a leader skill the item keeps its former content, but SetContent has already
        // hidden it.
        if (passiveAbility is not null)
            _view.LeaderAbility.Initialize(passiveAbility, isLeader: true);
    }

    void SetUnitStatus(UnitDTO unit)
    {
        // Runs on through both loops, so the second group starts where the first ends: after two
        // other types at 0 and 1, combat stats start at 2. The view sizes StatusItems from the
        // same two lists, so the index stays in range.
        var row = 0;
        foreach (var type in StatusType.GetOtherTypes())
            _view.StatusItems[row++].SetStatus(type, unit, 0, isDetail: false);
        foreach (var type in StatusType.GetTypesWithoutMP())
            _view.StatusItems[row++].SetStatus(type, unit, 0, isDetail: false);
    }
}
