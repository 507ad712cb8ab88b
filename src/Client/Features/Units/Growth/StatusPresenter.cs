using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>The selected unit's figures inside a menu, each with what the menu's next step would add.</summary>
public sealed class StatusPresenter : BasePresenter
{
    static readonly StatusType.TYPE[] _types = StatusType.GetTypesWithoutMP();

    [Inject]
    readonly SceneModel _sceneModel;

    readonly StatusItemPresenter[] _statusItemPresenters = [.. _types.Select(static _ => new StatusItemPresenter())];

    MenuKind.MENU _currentMenuKind;

    public StatusPresenter() => StatusItemPresenter.Table(2, _statusItemPresenters).With(this);

    /// <summary>Menus call it whenever their next step changes.</summary>
    public void Initialize()
    {
        _currentMenuKind = _sceneModel.SelectedMenuKind;
        SetStatusProcess();
    }

    public void SetStatusProcess()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        var modified = GetModifiedStatusDic(unit);
        foreach (var (type, item) in _types.Zip(_statusItemPresenters))
            item.SetStatus(type, unit, modified?[type] ?? 0, isDetail: true);
    }

    /// <returns>How the next step changes each figure on the screen; none where there is no step.</returns>
    Dictionary<StatusType.TYPE, int>? GetModifiedStatusDic(UnitDTO unit) =>
        GetBaseGain(unit, _currentMenuKind, _sceneModel.CurrentAddLevel) is { } gainOf
            ? _types.ToDictionary(static type => type, type => GetCollectionBonusDiff(unit, type, gainOf(type)))
            : null;

    /// <returns>What the step adds to each base figure; none where there is no step.</returns>
    static Func<StatusType.TYPE, int>? GetBaseGain(UnitDTO unit, MenuKind.MENU menu, int boosts)
    {
        switch (menu)
        {
            case MenuKind.MENU.Attainment when unit.AttainmentStatusMasterDic.TryGetValue(unit.AttainmentCount + 1, out var star):
                return type => ValueOf(star, type) - ValueOf(unit.CurrentAttainmentStatusMaster, type);
            case MenuKind.MENU.Evolution when unit.EvolutionStatusMasterDic.TryGetValue(unit.EvolutionCount + boosts, out var boost):
                return type => ValueOf(boost, type) - ValueOf(unit.CurrentEvolutionStatusMaster, type);
            case MenuKind.MENU.Equipment
                when unit.CurrentEquipment is { Level: var level } gear && gear.EquipmentStatusMasters.Any(row => row.Level > level):
                return type => (int)(gear.GetStatus(type, level + 1) - (level == 0 ? 0 : gear.GetStatus(type, level)));
            default:
                return null;
        }
    }

    static int ValueOf(StatusMaster row, StatusType.TYPE type) =>
        type switch
        {
            StatusType.TYPE.Hp => row.Hp,
            StatusType.TYPE.Offense => row.Offense,
            StatusType.TYPE.DefenseRatio => row.DefenseRatio,
            StatusType.TYPE.Intellect => row.Intellect,
            StatusType.TYPE.Agility => row.Agility,
            StatusType.TYPE.CriticalRatio => row.CriticalRatio,
            _ => row.CriticalDamageRatio,
        };

    /// <summary>How the figure on the screen changes with its base: the album's bonuses grow along.</summary>
    public static int GetCollectionBonusDiff(UnitDTO unit, StatusType.TYPE type, int baseStatusDiff)
    {
        // The figure on the screen is rounded and has a limit, so it can differ from what is reckoned here.
        if (baseStatusDiff == 0)
            return 0;
        var grown = unit.GetBaseStatus(type) + baseStatusDiff;
        var bonus = type switch
        {
            StatusType.TYPE.Hp => grown * unit.CollectionHpRatio() + unit.SealPassiveHpBonus(),
            StatusType.TYPE.Mp => grown * unit.CollectionMpRatio(),
            StatusType.TYPE.Offense => grown * unit.CollectionOffenseRatio() + unit.SealPassiveOffenseBonus(),
            StatusType.TYPE.DefenseRatio => grown * unit.CollectionDefenseRatioRatio(),
            StatusType.TYPE.Intellect => grown * unit.CollectionIntellectRatio() + unit.SealPassiveIntellectBonus(),
            StatusType.TYPE.Agility => grown * unit.CollectionAgilityRatio(),
            StatusType.TYPE.CriticalRatio => unit.CollectionCriticalRatioRatio(),
            StatusType.TYPE.CriticalDamageRatio => unit.CollectionCriticalDamageRatioRatio(),
            _ => 0,
        };
        return (int)(grown + bonus) - unit.GetDisplayTotalStatus(type);
    }
}
