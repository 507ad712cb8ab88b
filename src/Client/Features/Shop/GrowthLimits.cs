using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shop;

namespace Tarvo.Model.Shop;

/// <summary>Whether a unit or a seal of the goods could not use all that would be bought.</summary>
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

    /// <returns>The question to ask before the purchase; none when all can be used.</returns>
    public SimpleMessageDialogData? WarningFor(IReadOnlyList<ItemAmountMaster> rewards, int buyCount) =>
        ShopMessages.OverGrowthLimit(IsUnitMaxSpecialAbility(rewards, buyCount), IsSealMaxLimitBreak(rewards, buyCount));

    bool IsUnitMaxSpecialAbility(IReadOnlyList<ItemAmountMaster> rewards, int buyCount) =>
        rewards.Any(row =>
            _itemMasterModel.GetMasterByCode(row.ItemCode) is { IsUnit: true } master
            && _unitModel.GetUnitByCode(master.KindCode) is { } unit
            && IsPastMax(unit, buyCount * row.ItemAmount)
        );

    bool IsSealMaxLimitBreak(IReadOnlyList<ItemAmountMaster> rewards, int buyCount) =>
        rewards.Any(row =>
            _itemMasterModel.GetMasterByCode(row.ItemCode) is { IsSeal: true } master
            && _sealModel.GetSealByCode(master.KindCode) is { } seal
            && seal.SealLimitBreakStatusMasters.All(status => status.LimitBreakCount != seal.LimitBreakCount + buyCount * row.ItemAmount)
        );

    /// <summary>Pieces that the player keeps for the unit count as if they were used.</summary>
    bool IsPastMax(UnitDTO unit, int more)
    {
        var level = unit.GetCurrentLimitBreakLevel();
        if (unit.UnitSpecialAbilityMasters.FirstOrDefault(row => row.AbilityLevel == level) is not { } now)
            return true;
        var piece = (unit.UnitSpecialAbilityRequiredItemMastersDic.GetValueOrDefault(now.Code) ?? []).FirstOrDefault(row =>
            _itemMasterModel.GetMasterByCode(row.ItemCode)?.Kind == ItemMaster.ITEM_KIND.UnitPiece
        );
        var pieces = piece is null ? 0 : _itemModel.GetItemByCode(piece.ItemCode)?.Quantity ?? 0;
        return unit.UnitSpecialAbilityMasters.All(row => row.AbilityLevel != level + more + pieces);
    }
}
