using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A list of abilities of one kind. Each set-up creates new rows.</summary>
public sealed class AbilityDetailPresenter : BasePresenter
{
    readonly AbilityDetailView _view = new();
    readonly List<AbilityInfoItemPresenter> _abilityInfoItemPresenters = [];

    public AbilityDetailPresenter() => _view.Object.Add(this);

    /// <summary>The rows of the active abilities listed last.</summary>
    public IReadOnlyList<AbilityInfoItemPresenter> AbilityInfoItemPresenters => _abilityInfoItemPresenters;

    /// <param name="callback">Gets the group of the ability whose details the player opens.</param>
    public void Initialize(IReadOnlyList<ActiveAbilityMaster> abilityMasters, bool isDetail, Action<string>? callback)
    {
        Clear(abilityMasters.Count);
        _abilityInfoItemPresenters.Clear();
        foreach (var master in abilityMasters)
        {
            var row = _view.CreateAbilityInfo();
            row.Initialize(master, isDetail, callback);
            _abilityInfoItemPresenters.Add(row);
        }
    }

    /// <summary>Shows the abilities that stars unlock, in the order of the stars.</summary>
    /// <param name="allAbilityMasters">Null to show only the released ones.</param>
    public void Initialize(
        IReadOnlyList<PassiveAbilityMaster>? allAbilityMasters,
        IReadOnlyList<PassiveAbilityMaster> releasedAbilityMasters,
        bool isLeader,
        IReadOnlyDictionary<int, UnitAttainmentStatusMaster> attainmentStatusMasterDic
    )
    {
        var all = allAbilityMasters ?? releasedAbilityMasters;
        Clear(all.Count);
        var index = 0;
        foreach (var step in attainmentStatusMasterDic.Values.OrderBy(static row => row.AttainmentCount))
        foreach (var master in all.Where(master => step.PassiveAbilityCodes.Contains(master.Code)))
            _view.CreateAbilityInfo().Initialize(master, isLeader, index++, Has(releasedAbilityMasters, master), step.AttainmentCount);
    }

    /// <summary>Shows the abilities that stars unlock, in their own order. Each appears once, with the first star that has it.</summary>
    /// <param name="allAbilityMasters">Null to show only the released ones.</param>
    public void InitializeInListOrder(
        IReadOnlyList<PassiveAbilityMaster>? allAbilityMasters,
        IReadOnlyList<PassiveAbilityMaster> releasedAbilityMasters,
        bool isLeader,
        IReadOnlyDictionary<int, UnitAttainmentStatusMaster> attainmentStatusMasterDic
    )
    {
        var all = allAbilityMasters ?? releasedAbilityMasters;
        Clear(all.Count);
        foreach (var (index, master) in all.Index())
        {
            var rank = attainmentStatusMasterDic.FirstOrDefault(step => step.Value.PassiveAbilityCodes.Contains(master.Code)).Key;
            _view.CreateAbilityInfo().Initialize(master, isLeader, index, Has(releasedAbilityMasters, master), rank);
        }
    }

    /// <summary>Shows the abilities that the bond unlocks. A level whose ability isn't listed keeps its number.</summary>
    public void Initialize(
        IReadOnlyList<PassiveAbilityMaster>? allAbilityMasters,
        IReadOnlyList<PassiveAbilityMaster> releasedAbilityMasters,
        bool isLeader,
        IReadOnlyDictionary<int, BondStatusMaster> bondStatusMasterDic
    )
    {
        var all = allAbilityMasters ?? releasedAbilityMasters;
        Clear(all.Count);
        foreach (var (index, step) in bondStatusMasterDic.Values.Where(static row => row.kindCode.Length > 0).Index())
            if (all.FirstOrDefault(master => master.Code == step.kindCode) is { } master)
                _view
                    .CreateAbilityInfo()
                    .Initialize(master, isLeader, index, Has(releasedAbilityMasters, master), step.Level, isBond: true);
    }

    /// <summary>Shows the perks that the unit was granted.</summary>
    public void Initialize(IReadOnlyList<PassiveAbilityMaster?>? perkAbilityMasters, bool isLeader)
    {
        Clear(perkAbilityMasters?.Count ?? 0);
        foreach (var (index, master) in (perkAbilityMasters ?? []).Index())
            if (master is not null)
                _view.CreateAbilityInfo().Initialize(master, isLeader, index, label: "天啓パッシブスキル");
    }

    void Clear(int coming)
    {
        _view.DestroyAllInfoItems();
        _view.SetNonAbilityObject(coming == 0);
    }

    static bool Has(IReadOnlyList<PassiveAbilityMaster> masters, PassiveAbilityMaster wanted) =>
        masters.Any(master => master.Code == wanted.Code);
}
