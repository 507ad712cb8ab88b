using Mirel.Engine;
using Mirel.MVRP.Model;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>Boxes that are about to be opened: how many, and for which of their contents.</summary>
public sealed class ItemBoxDialogModel : DialogModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly ItemModel _itemModel;

    readonly ReactiveProperty<ItemBoxItemViewData?> _selectedItem = new(null);

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ItemBoxDialogPresenter>();

    public ItemDTO ItemDTO { get; private set; } = new();

    /// <summary>The contents to choose from.</summary>
    public IReadOnlyList<ItemBoxItemViewData> ItemBoxRewardItemViewInfos { get; private set; } = [];
    public int TradeCount { get; private set; } = 1;
    public int MaxTradeCount { get; private set; }
    public int MinCount => 1;
    public ItemBoxItemViewData? SelectItem => _selectedItem.Value;
    public Observable<ItemBoxItemViewData?> SelectItemObservable => _selectedItem;

    /// <summary>How many of the chosen thing the player has already.</summary>
    public int SelectedItemQuantity { get; private set; }
    public SealDTO? CurrentSelectedSealDTO { get; private set; }
    public SealMaster? CurrentSelectedSealMaster { get; private set; }

    public void Initialize(ItemDTO itemDto)
    {
        (ItemDTO, TradeCount, MaxTradeCount) = (itemDto, 1, itemDto.Quantity);
        var box = itemDto.ItemMaster.KindCode;
        var items = _itemBoxMasterModel.GetItemBoxRewardItemMastersByItemBoxMasterCode(box);
        ItemBoxRewardItemViewInfos =
        [
            .. (_itemBoxMasterModel.GetItemBoxRewardMastersByItemBoxMasterCode(box) ?? [])
                .Select(reward => MakeChoice(reward.Code, items?.GetValueOrDefault(reward.Code) ?? []))
                .Where(static choice => choice.ItemMaster is not null),
        ];
        SetSelectItem(ItemBoxRewardItemViewInfos.FirstOrDefault());
    }

    ItemBoxItemViewData MakeChoice(string rewardCode, IReadOnlyList<ItemBoxRewardItemMaster> rows)
    {
        var things = rows.Select(MakeThing).ToArray();
        var first = things.FirstOrDefault();
        return new()
        {
            RewardCode = rewardCode,
            RewardItemMasters = things,
            ItemMaster = first?.ItemMaster,
            SealMaster = first?.SealMaster,
            Quantity = first?.Quantity ?? 0,
        };
    }

    ItemBoxRewardItemViewData MakeThing(ItemBoxRewardItemMaster row)
    {
        var item = _itemMasterModel.GetMasterByCode(row.ItemCode);
        return new()
        {
            ItemMaster = item,
            SealMaster = item is { IsSeal: true } ? _sealMasterModel.GetSealMaster(item.KindCode) : null,
            ItemAmount = row.ItemAmount,
            Quantity = row.ItemAmount,
        };
    }

    public void SetSelectItem(ItemBoxItemViewData? viewData)
    {
        var item = viewData?.ItemMaster;
        CurrentSelectedSealMaster = viewData?.SealMaster;
        CurrentSelectedSealDTO = _sealModel.GetSealByCode(CurrentSelectedSealMaster?.Code ?? "");
        SelectedItemQuantity = _itemModel.GetItemByCode(item?.Code)?.Quantity ?? 0;
        _selectedItem.Value = viewData;
    }

    public void IncrementCount() => TradeCount = Math.Min(TradeCount + 1, MaxTradeCount);

    public void DecreaseCount() => TradeCount = Math.Max(TradeCount - 1, MinCount);

    public void SetBuyCount(int tradeCount) => TradeCount = tradeCount;

    /// <summary>More copies of the chosen seal than it can ever use.</summary>
    public bool IsSealMaxLimitBreak()
    {
        if (CurrentSelectedSealMaster is not { } seal || SelectItem is not { } choice)
            return false;
        var count = choice.Quantity * TradeCount + (CurrentSelectedSealDTO?.LimitBreakCount ?? 0);
        return _sealMasterModel.GetSealLimitBreakStatusMastersBySealCode(seal.Code)?.Any(row => row.LimitBreakCount == count) != true;
    }
}
