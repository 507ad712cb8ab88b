using System.Globalization;
using Tarvo.Model.Master;

namespace Tarvo.Model.Dialog;

/// <summary>Calculates the event bonuses of units and seals. A seal's extra limit breaks count at a rate of their own.</summary>
public sealed class EventEffectValues
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    /// <param name="isAll">Whether to assume the highest level, owned or not. Otherwise only what the player has counts.</param>
    /// <param name="value">Calculates the bonus from the numbers of normal and extra steps.</param>
    /// <returns>Null if the player doesn't have it.</returns>
    public EventEffect? Of(EventEffectUnitMaster row, bool isAll, Func<int, int, float> value)
    {
        var unit = _unitModel.GetUnitByCode(row.UnitCode);
        if (!isAll && unit is null)
            return null;
        var level = isAll
            ? _unitMasterModel.GetUnitSpecialAbilityMastersByUnitCode(row.UnitCode)?.Count ?? 1
            : unit!.GetCurrentLimitBreakLevel();
        return new(value(level - 1, 0)) { UnitMaster = _unitMasterModel.GetUnitMaster(row.UnitCode), Unit = isAll ? null : unit };
    }

    /// <inheritdoc cref="Of(EventEffectUnitMaster, bool, Func{int, int, float})"/>
    public EventEffect? Of(EventEffectSealMaster row, bool isAll, Func<int, int, float> value)
    {
        var seal = _sealModel.GetSealByCode(row.SealCode);
        if (!isAll && seal is null)
            return null;
        var steps = isAll
            ? _sealMasterModel.SealLimitBreakStatusMasters.Count(status => status.SealCode == row.SealCode) - 1
            : seal!.LimitBreakCount;
        var bonus = isAll ? SealMaster.LIMIT_BREAK_MAX_COUNT : seal!.GetNormalLimitBreakCount();
        return new(value(bonus, Math.Max(0, steps - bonus)))
        {
            SealMaster = _sealMasterModel.GetSealMaster(row.SealCode),
            Seal = isAll ? null : seal,
        };
    }

    public static float GetBattleValue(EventBattleEffectTableMaster table, int bonusCount, int exBonusCount, EventEffectEnum.TYPE type) =>
        type switch
        {
            EventEffectEnum.TYPE.Offense => table.GiveDamage(bonusCount, exBonusCount),
            EventEffectEnum.TYPE.Defense => table.TakeDamage(bonusCount, exBonusCount),
            EventEffectEnum.TYPE.Heal => table.Heal(bonusCount, exBonusCount),
            _ => 0,
        };

    /// <summary>A rate includes the basic 100 per cent.</summary>
    public static float GetDropValue(EventDropEffectTableMaster table, int bonusCount, int exBonusCount, bool isRate) =>
        isRate ? table.DropRate(bonusCount, exBonusCount) + 100 : table.DropQuantity(bonusCount, exBonusCount);

    /// <summary>"12.5%" or "1.5倍".</summary>
    public static string Text(float value, bool isRate) =>
        isRate
            ? (value * .01).ToString("G6", CultureInfo.InvariantCulture) + "倍"
            : value.ToString("G6", CultureInfo.InvariantCulture) + "%";
}
