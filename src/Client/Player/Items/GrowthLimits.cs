using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Checks whether the player could use all further copies of a unit or seal that they already own.</summary>
public sealed class GrowthLimits
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    /// <param name="times">How many times the rewards are given.</param>
    public bool IsUnitMaxSpecialAbility(IEnumerable<ItemAmountMaster> rewards, int times = 1) =>
        rewards.Any(reward =>
            _itemMasterModel.GetMasterByCode(reward.ItemCode) is { IsUnit: true } item
            && _unitModel.GetUnitByCode(item.KindCode) is { } unit
            && times * reward.ItemAmount > MissingPieces(unit)
        );

    /// <inheritdoc cref="IsUnitMaxSpecialAbility"/>
    public bool IsSealMaxLimitBreak(IEnumerable<ItemAmountMaster> rewards, int times = 1) =>
        rewards.Any(reward =>
            _itemMasterModel.GetMasterByCode(reward.ItemCode) is { IsSeal: true } item
            && _sealModel.GetSealByCode(item.KindCode) is not null
            && WastesSeals(item.KindCode, times * reward.ItemAmount)
        );

    /// <summary>Whether there are more copies of a seal than its limit breaks need in addition to the player's pieces.</summary>
    public bool WastesSeals(string sealCode, int copies)
    {
        var seal = _sealModel.GetSealByCode(sealCode);
        var steps = (_sealMasterModel.GetSealLimitBreakStatusMastersBySealCode(sealCode) ?? [])
            .Where(row => row.LimitBreakCount >= (seal?.LimitBreakCount ?? 0))
            .Select(static row => row.Code);
        // The first copy of a seal is the seal itself.
        return copies - (seal is null ? 1 : 0)
            > Missing(ItemMaster.ITEM_KIND.SealPiece, _sealMasterModel.GetSealLimitBreakRequiredItemMasters(steps));
    }

    /// <summary>The number of pieces that the player lacks for all of the unit's stars and limit breaks.</summary>
    int MissingPieces(UnitDTO unit)
    {
        var level = unit.GetCurrentLimitBreakLevel();
        var stars = unit
            .AttainmentStatusMasterDic.Values.Where(row => row.AttainmentCount >= unit.AttainmentCount)
            .SelectMany(row => unit.AttainmentRequiredItemMasterDic.GetValueOrDefault(row.Code) ?? []);
        var awakenings = unit
            .UnitSpecialAbilityMasters.Where(row => row.AbilityLevel >= level)
            .SelectMany(row => unit.UnitSpecialAbilityRequiredItemMastersDic.GetValueOrDefault(row.Code) ?? []);
        return Missing(ItemMaster.ITEM_KIND.UnitPiece, stars.Concat<ItemAmountMaster>(awakenings));
    }

    int Missing(ItemMaster.ITEM_KIND piece, IEnumerable<ItemAmountMaster> costs) =>
        costs
            .Where(cost => _itemMasterModel.GetMasterByCode(cost.ItemCode)?.Kind == piece)
            .GroupBy(static cost => cost.ItemCode)
            .Sum(costs => costs.Sum(static cost => cost.ItemAmount) - (_itemModel.GetItemByCode(costs.Key)?.Quantity ?? 0));
}
