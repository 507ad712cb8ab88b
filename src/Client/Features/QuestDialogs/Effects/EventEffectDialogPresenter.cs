using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Sorts the bonuses of an event by what they raise: fights first, then what is found.</summary>
public sealed class EventEffectDialogPresenter : BaseDialogPresenter<EventEffectDialogView>
{
    static readonly (EventEffectEnum.TYPE Type, string Name, Func<EventBattleEffectTableMaster, bool> Is)[] _battleKinds =
    [
        (EventEffectEnum.TYPE.Offense, "あたえるダメージ", static table => table.IsOffense),
        (EventEffectEnum.TYPE.Defense, "うけるダメージ軽減", static table => table.IsDefense),
        (EventEffectEnum.TYPE.Heal, "回復量", static table => table.IsHeal),
    ];

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly EventEffectDialogModel _model;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    [Inject]
    readonly EventEffectValues _values;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public EventEffectDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var masters = _eventEffectMasterModel;
        var group = _model
            .EventCodes.Where(masters.IsExistEffectMaster)
            .Select(code => masters.GetEventEffectGroupMastersByEventCode(code)?.FirstOrDefault())
            .FirstOrDefault(static first => first is not null);
        if (group is null)
            return;
        var units = masters.GetEventEffectUnitMastersByEventEffectGroupCode(group.Code) ?? [];
        var seals = masters.GetEventEffectSealMastersByEventEffectGroupCode(group.Code) ?? [];
        foreach (var isAll in new[] { false, true })
        {
            UpdateBattleEffectGroup(units, seals, isAll);
            foreach (var isRate in new[] { true, false })
                UpdateDropEffectGroup(units, seals, isRate, isAll);
        }
    }

    /// <summary>One entry for each table of a unit or seal. Only seals add up to a total.</summary>
    void UpdateBattleEffectGroup(IReadOnlyList<EventEffectUnitMaster> units, IReadOnlyList<EventEffectSealMaster> seals, bool isAll)
    {
        var unitTables = units
            .Where(static unit => unit.IsBattleEffect)
            .DistinctBy(static unit => (unit.UnitCode, unit.BattleEffectTableCode))
            .Select(unit => (Row: unit, Table: _eventEffectMasterModel.GetEventBattleEffectTableMaster(unit.BattleEffectTableCode)))
            .ToList();
        var sealTables = seals
            .Where(static seal => seal.IsBattleEffect)
            .DistinctBy(static seal => (seal.SealCode, seal.BattleEffectTableCode))
            .Select(seal => (Row: seal, Table: _eventEffectMasterModel.GetEventBattleEffectTableMaster(seal.BattleEffectTableCode)))
            .ToList();
        foreach (var (type, name, isKind) in _battleKinds)
        {
            var ofUnits = unitTables.FindAll(entry => entry.Table is not null && isKind(entry.Table));
            var ofSeals = sealTables.FindAll(entry => entry.Table is not null && isKind(entry.Table));
            if (ofUnits.Count + ofSeals.Count == 0)
                continue;
            Func<int, int, float> Value(EventBattleEffectTableMaster? table) =>
                (bonus, beyond) => EventEffectValues.GetBattleValue(table!, bonus, beyond, type);
            EventEffect[] unitEffects =
            [
                .. ofUnits.Select(entry => _values.Of(entry.Row, isAll, Value(entry.Table))).OfType<EventEffect>(),
            ];
            EventEffect[] sealEffects =
            [
                .. ofSeals.Select(entry => _values.Of(entry.Row, isAll, Value(entry.Table))).OfType<EventEffect>(),
            ];
            var total = sealEffects.Sum(static effect => effect.Value);
            Show([], unitEffects, sealEffects, name, total == 0 && ofSeals.Count == 0 ? "" : Total(total, false), total == 0, false, isAll);
        }
    }

    /// <summary>A group for each thing that is found more often, or more of at once.</summary>
    void UpdateDropEffectGroup(
        IReadOnlyList<EventEffectUnitMaster> units,
        IReadOnlyList<EventEffectSealMaster> seals,
        bool isRate,
        bool isAll
    )
    {
        EventDropEffectTableMaster? Table(string code) =>
            _eventEffectMasterModel.GetEventDropEffectTableMaster(code) is { } table && (isRate ? table.IsRate : table.IsQuantity)
                ? table
                : null;
        Func<int, int, float> Value(EventDropEffectTableMaster? table) =>
            (bonus, beyond) => EventEffectValues.GetDropValue(table!, bonus, beyond, isRate);

        var ofUnits = units
            .Where(static unit => unit.IsDropEffect)
            .Select(unit => (Row: unit, Table: Table(unit.DropEffectTableCode)))
            .Where(static entry => entry.Table is not null)
            .ToList();
        var ofSeals = seals
            .Where(static seal => seal.IsDropEffect)
            .Select(seal => (Row: seal, Table: Table(seal.DropEffectTableCode)))
            .Where(static entry => entry.Table is not null)
            .ToList();
        foreach (
            var target in ofUnits
                .Select(static entry => entry.Row.TargetItemCode)
                .Concat(ofSeals.Select(static entry => entry.Row.TargetItemCode))
                .Distinct()
        )
        {
            EventEffect[] unitEffects =
            [
                .. ofUnits
                    .Where(entry => entry.Row.TargetItemCode == target)
                    .Select(entry => _values.Of(entry.Row, isAll, Value(entry.Table)))
                    .OfType<EventEffect>(),
            ];
            EventEffect[] sealEffects =
            [
                .. ofSeals
                    .Where(entry => entry.Row.TargetItemCode == target)
                    .Select(entry => _values.Of(entry.Row, isAll, Value(entry.Table)))
                    .OfType<EventEffect>(),
            ];
            var total = unitEffects.Concat(sealEffects).Sum(static effect => effect.Value);
            var items = (_eventEffectMasterModel.GetEventEffectItemMastersByEventEffectTargetItemCode(target) ?? [])
                .Select(item => _itemMasterModel.GetMasterByCode(item.ItemCode))
                .OfType<ItemMaster>();
            Show(
                items,
                unitEffects,
                sealEffects,
                isRate ? "ドロップ率アップ" : "ドロップ数アップ",
                Total(total, isRate),
                total == 0,
                isRate,
                isAll
            );
        }
    }

    static string Total(float total, bool isRate) => total == 0 ? "-" : EventEffectValues.Text(total, isRate);

    void Show(
        IEnumerable<ItemMaster> targets,
        IEnumerable<EventEffect> units,
        IEnumerable<EventEffect> seals,
        string name,
        string total,
        bool isNothing,
        bool isRate,
        bool isAll
    )
    {
        var group = _view.CreateGroup(isAll);
        foreach (var item in targets)
            if (item.IsSeal)
                group.AddTarget(_sealMasterModel.GetSealMaster(item.KindCode));
            else
                group.AddTarget(_purse.RecordOf(item));
        foreach (var effect in units.OrderByDescending(static e => e.Value).Concat(seals.OrderByDescending(static e => e.Value)))
            group.AddIcon(effect, isRate);
        group.Initialize(name, total, isNothing);
        group.SetContentSize();
    }
}
