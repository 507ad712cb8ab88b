/*
 * Holds the state that the dialogs for opening boxes share: the box, how many to open, and the
 * chosen content. Initialize must run first for each box. It resets the count to 1, builds the
 * choices from master data and selects the first. SetSelectItem and SetBuyCount then change the
 * state, and IsSealMaxLimitBreak checks the selected seal against both, but not for random boxes,
 * where the selection decides nothing.
 */
using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The boxes that are about to be opened: their number, and the chosen content.</summary>
public sealed class ItemBoxDialogModel : DialogModel
{
    [Inject]
    readonly ItemBoxDetailDialogModel _contents;

    [Inject]
    readonly GrowthLimits _growthLimits;

    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly Purse _purse;

    readonly ReactiveProperty<ItemBoxItemViewData?> _selectedItem = new(null);

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ItemBoxDialogPresenter>();

    public ItemDTO ItemDTO { get; private set; } = new();

    /// <summary>The contents to choose from.</summary>
    public IReadOnlyList<ItemBoxItemViewData> ItemBoxRewardItemViewInfos { get; private set; } = [];
    public int TradeCount { get; private set; } = 1;
    /// <summary>
    /// As many as the player has of the box when Initialize runs. It isn't updated afterwards.
    /// </summary>
    public int MaxTradeCount { get; private set; }

    /// <summary>Whether the server draws the content at random, whatever is selected.</summary>
    public bool IsRandom { get; private set; }
    public ItemBoxItemViewData? SelectItem => _selectedItem.Value;
    public Observable<ItemBoxItemViewData?> SelectItemObservable => _selectedItem;

    /// <summary>How many of the selected item the player already has.</summary>
    public int SelectedItemQuantity { get; private set; }
    public SealDTO? CurrentSelectedSealDTO { get; private set; }
    public SealMaster? CurrentSelectedSealMaster { get; private set; }

    public void Initialize(ItemDTO itemDto)
    {
        (ItemDTO, TradeCount, MaxTradeCount) = (itemDto, 1, itemDto.Quantity);
        var box = itemDto.ItemMaster.KindCode;
        // A box without a master counts as not random.
        IsRandom = _itemBoxMasterModel.GetItemBoxMasterByCode(box) is { IsRandom: true };
        var items = _itemBoxMasterModel.GetItemBoxRewardItemMastersByItemBoxMasterCode(box);
        // Rewards without any rows, or whose first row has no item, are left out, as there would
        // be nothing to show.
        ItemBoxRewardItemViewInfos =
        [
            .. (_itemBoxMasterModel.GetItemBoxRewardMastersByItemBoxMasterCode(box) ?? [])
                .Select(reward => MakeChoice(reward.Code, items?.GetValueOrDefault(reward.Code) ?? []))
                .Where(static choice => choice.ItemMaster is not null),
        ];
        SetSelectItem(ItemBoxRewardItemViewInfos.FirstOrDefault());
    }

    /// <summary>
    /// A reward may contain several things. The first one stands for the whole choice with its
    /// item, seal and quantity, while RewardItemMasters keeps them all.
    /// </summary>
    ItemBoxItemViewData MakeChoice(string rewardCode, IReadOnlyList<ItemBoxRewardItemMaster> rows)
    {
        var things = rows.Select(_contents.ViewOf).ToArray();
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

    public void SetSelectItem(ItemBoxItemViewData? viewData)
    {
        var item = viewData?.ItemMaster;
        CurrentSelectedSealMaster = viewData?.SealMaster;
        // Without a seal, this looks up an empty code, so the lookup runs for items as well.
        CurrentSelectedSealDTO = _sealModel.GetSealByCode(CurrentSelectedSealMaster?.Code ?? "");
        SelectedItemQuantity = item is null ? 0 : _purse.GetInventoryItemAmount(item);
        // Set last, because this notifies the subscribers, who may read the seal and the quantity
        // and must not find those of the previous choice.
        _selectedItem.Value = viewData;
    }

    /// <summary>
    /// With 5 boxes, 9 becomes 5 and 0 becomes 1. The inner Max matters with no boxes, since
    /// Math.Clamp throws if the upper limit is below the lower one.
    /// </summary>
    public void SetBuyCount(int tradeCount) => TradeCount = Math.Clamp(tradeCount, 1, Math.Max(1, MaxTradeCount));

    /// <summary>Whether the boxes contain more copies of the selected seal than it can ever use.</summary>
    public bool IsSealMaxLimitBreak() =>
        !IsRandom
        && CurrentSelectedSealMaster is { } seal
        && SelectItem is { } choice
        && _growthLimits.WastesSeals(seal.Code, choice.Quantity * TradeCount);
}
