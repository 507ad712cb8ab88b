/*
 * Fills a dialog with groups of units and seals that give a bonus in an event. Initialize picks
 * one effect group, CreateGroups loads its unit and seal rows into _units and _seals, and the two
 * Update methods filter those fields and create a view group for each kind of bonus that has
 * entries.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Groups the bonuses of an event by what they raise: first battles, then drops.</summary>
public sealed class EventEffectDialogPresenter : BaseDialogPresenter<EventEffectDialogView>
{
    /// <summary>
    /// The order here is the order of the groups on screen. A table that raises several of these
    /// puts its units and seals into each matching group.
    /// </summary>
    static readonly (EventEffectEnum.TYPE Type, string Name, Func<EventBattleEffectTableMaster, bool> Raises)[] _battleKinds =
    [
        (EventEffectEnum.TYPE.Offense, "与えるダメージ", static table => table.IsOffense),
        (EventEffectEnum.TYPE.Defense, "受けるダメージ軽減", static table => table.IsDefense),
        (EventEffectEnum.TYPE.Heal, "回復量", static table => table.IsHeal),
    ];

    [Inject]
    readonly EventEffectDialogModel _model;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    IReadOnlyList<EventEffectUnitMaster> _units = [];
    IReadOnlyList<EventEffectSealMaster> _seals = [];

    public EventEffectDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var masters = _eventEffectMasterModel;
        // Takes the first event that has effects and a first group. Only that one group is shown,
        // even if later events have effects too.
        var group = _model
            .EventCodes.Where(masters.IsExistEffectMaster)
            .Select(code => masters.GetEventEffectGroupMastersByEventCode(code)?.FirstOrDefault())
            .FirstOrDefault(static first => first is not null);
        if (group is not null)
            CreateGroups(group);
        // Comes after the groups exist, and runs even if there are none.
        _view.SetContentSize();
    }

    void CreateGroups(EventEffectGroupMaster group)
    {
        // Both fields must be filled before the Update methods run, since those read them. A null
        // list becomes empty.
        _units = _eventEffectMasterModel.GetEventEffectUnitMastersByEventEffectGroupCode(group.Code) ?? [];
        _seals = _eventEffectMasterModel.GetEventEffectSealMastersByEventEffectGroupCode(group.Code) ?? [];
        // Goes through the same rows twice, first all groups with isAll false, then all with isAll
        // true. The flag doesn't filter anything here; it is only passed on to the view and its
        // groups.
        foreach (var isAll in new[] { false, true })
        {
            UpdateBattleEffectGroup(isAll);
            UpdateDropEffectGroup(isRate: true, isAll);
            UpdateDropEffectGroup(isRate: false, isAll);
        }
    }

    /// <summary>A unit or seal counts once for each of its tables.</summary>
    void UpdateBattleEffectGroup(bool isAll)
    {
        foreach (var (type, name, raises) in _battleKinds)
        {
            // A code without a table counts for nothing.
            bool Counts(string code) => _eventEffectMasterModel.GetEventBattleEffectTableMaster(code) is { } table && raises(table);

            // Drops repeated tables per unit: rows with tables T1, T1 and T2 leave T1 and T2.
            // Grouping also keeps the rows of one unit next to each other.
            var units = _units
                .Where(static unit => unit.IsBattleEffect)
                .GroupBy(static unit => unit.UnitCode)
                .SelectMany(static rows => rows.DistinctBy(static unit => unit.BattleEffectTableCode))
                .Where(unit => Counts(unit.BattleEffectTableCode))
                .ToList();
            var seals = _seals
                .Where(static seal => seal.IsBattleEffect)
                .GroupBy(static seal => seal.SealCode)
                .SelectMany(static rows => rows.DistinctBy(static seal => seal.BattleEffectTableCode))
                .Where(seal => Counts(seal.BattleEffectTableCode))
                .ToList();
            if (units.Count + seals.Count == 0)
                continue;
            var group = _view.CreateGroup(isAll);
            group.CreateBattleEffectIcons(units, seals, type, isAll);
            // The value is shown only if the group has at least one seal.
            group.InitializeGroup(name, isRate: false, isShowValue: seals.Count > 0);
        }
    }

    /// <summary>Adds a group for each item that drops more often, or in greater numbers.</summary>
    void UpdateDropEffectGroup(bool isRate, bool isAll)
    {
        bool Counts(string code) =>
            _eventEffectMasterModel.GetEventDropEffectTableMaster(code) is { } table && (isRate ? table.IsRate : table.IsQuantity);

        var units = _units
            .Where(unit => unit.IsDropEffect && Counts(unit.DropEffectTableCode))
            .ToLookup(static unit => unit.TargetItemCode);
        var seals = _seals
            .Where(seal => seal.IsDropEffect && Counts(seal.DropEffectTableCode))
            .ToLookup(static seal => seal.TargetItemCode);
        // Union lists each target item once, those of units first: items A and B from units and B
        // and C from seals give A, B, C. A lookup returns an empty sequence for a missing key, so
        // a target that only seals raise needs no special case.
        foreach (var target in units.Select(static rows => rows.Key).Union(seals.Select(static rows => rows.Key)))
        {
            var group = _view.CreateGroup(isAll);
            group.CreateDropEffectIcons(target, units[target], seals[target], isRate, isAll);
            group.InitializeGroup(isRate ? "ドロップ率アップ" : "ドロップ数アップ", isRate, isShowValue: true);
        }
    }
}
