/*
 * Fills one group with icons and a total. One of the two public Create methods runs first: it
 * turns master rows into effects through EventEffectValues, adds an icon for each, and leaves the
 * sum in _totalValue. InitializeGroup has to come last, because it formats that sum and makes the
 * view check whether any icons were added.
 */
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A kind of event bonus: the units and seals that have it, the largest bonus first, and the total.</summary>
public sealed class EventEffectGroupPresenter : BasePresenter
{
    readonly EventEffectGroupView _view = new();

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly EventEffectValues _values;

    /// <summary>
    /// Replaced, not increased, by each Create call. InitializeGroup takes 0 as having no total.
    /// </summary>
    float _totalValue;

    public EventEffectGroupPresenter() => _view.Object.Add(this);

    /// <summary>Adds up only the seals, since a unit's battle bonus applies only to itself.</summary>
    public void CreateBattleEffectIcons(
        IEnumerable<EventEffectUnitMaster> units,
        IEnumerable<EventEffectSealMaster> seals,
        EventEffectEnum.TYPE type,
        bool isAll
    )
    {
        // Looks up the table only when the bonus is calculated. For a unit or seal that the player
        // lacks, Of returns null before that, so no lookup happens.
        Func<int, int, float> Value(string tableCode) =>
            (bonus, extra) =>
                EventEffectValues.GetBattleValue(_eventEffectMasterModel.GetEventBattleEffectTableMaster(tableCode)!, bonus, extra, type);

        // Each call sorts only its own batch, so every unit comes before the seals, even before a
        // seal with a larger bonus.
        InitializeIcons(units.Select(unit => _values.Of(unit, isAll, Value(unit.BattleEffectTableCode))), isRate: false);
        _totalValue = InitializeIcons(seals.Select(seal => _values.Of(seal, isAll, Value(seal.BattleEffectTableCode))), isRate: false);
        // With a sum of 0 there is no total for the caption to explain, so it stays hidden.
        _view.ShowForEverybody(_totalValue != 0);
    }

    public void CreateDropEffectIcons(
        string targetItemCode,
        IEnumerable<EventEffectUnitMaster> units,
        IEnumerable<EventEffectSealMaster> seals,
        bool isRate,
        bool isAll
    )
    {
        // As a rate, a table value of 50 becomes 150, which is shown as "1.5倍". As a quantity, the
        // table value is used as it is.
        Func<int, int, float> Value(string tableCode) =>
            (bonus, extra) =>
                EventEffectValues.GetDropValue(_eventEffectMasterModel.GetEventDropEffectTableMaster(tableCode)!, bonus, extra, isRate);

        // A lookup that returns null counts as no target items, and a row whose item has no master
        // is passed over.
        foreach (var row in _eventEffectMasterModel.GetEventEffectItemMastersByEventEffectTargetItemCode(targetItemCode) ?? [])
            if (_itemMasterModel.GetMasterByCode(row.ItemCode) is { } item)
                CreateTargetIcon(item);
        _totalValue =
            InitializeIcons(units.Select(unit => _values.Of(unit, isAll, Value(unit.DropEffectTableCode))), isRate)
            + InitializeIcons(seals.Select(seal => _values.Of(seal, isAll, Value(seal.DropEffectTableCode))), isRate);
    }

    void CreateTargetIcon(ItemMaster item)
    {
        var icon = _view.CreateEffectIcon(isTarget: true);
        // A seal is drawn through an effect with the value 0, which leaves the text below the icon
        // empty. Other items are drawn from the player's record of them.
        if (item.IsSeal)
            icon.Initialize(new EventEffect(0) { SealMaster = _sealMasterModel.GetSealMaster(item.KindCode) }, isRate: false);
        else
            icon.Initialize(_purse.RecordOf(item));
    }

    /// <param name="effects">Null for units and seals that the player doesn't have.</param>
    /// <returns>Their sum.</returns>
    float InitializeIcons(IEnumerable<EventEffect?> effects, bool isRate)
    {
        // OfType drops the nulls. The list is built once because it is read twice, for the icons
        // and for the sum, and the bonuses would otherwise be calculated again.
        var shown = effects.OfType<EventEffect>().OrderByDescending(static effect => effect.Value).ToList();
        foreach (var effect in shown)
            _view.CreateEffectIcon(isTarget: false).Initialize(effect, isRate);
        return shown.Sum(static effect => effect.Value);
    }

    /// <param name="isShowValue">Whether this kind of bonus can have a total, even if it is 0 now.</param>
    public void InitializeGroup(string label, bool isRate, bool isShowValue) =>
        _view.Initialize(
            label,
            _totalValue != 0 ? EventEffectValues.Text(_totalValue, isRate)
                : isShowValue ? "-"
                : "",
            isNoRate: _totalValue == 0
        );
}
