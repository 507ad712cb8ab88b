using Tarvo.Shared;

namespace Tarvo.Model.Shop;

/// <summary>The selected shop on the item shop's screen, and the calls that load the shops and buy from them.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly RewardModel _rewardModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    public bool Initialized { get; private set; }
    public string TargetShopCode { get; private set; } = "";

    /// <summary>The shops that sell anything, in order.</summary>
    public IReadOnlyList<ShopDTO> Shops { get; private set; } = [];

    public Signal<IReadOnlyList<ShopDTO>> UpdateShopListCommand { get; } = new();
    public Signal<IReadOnlyList<ShopItemDTO>> UpdateShopItemsCommand { get; } = new();
    public Signal<PurchaseItemDTO> PurchasedCommand { get; } = new();

    public IReadOnlyList<ShopItemDTO> CurrentShopItems =>
        _shopModel.GetShopItemsByShopCode(TargetShopCode.Length > 0 ? TargetShopCode : FirstShopCode);

    string FirstShopCode => Shops is [var first, ..] ? first.Code : "";

    public async Task Initialize() => Initialized |= (await GetShops()).IsSuccess;

    /// <returns>The result of the call. If it failed, the player has been told, and nothing has changed.</returns>
    public async Task<ApiAnswer<ShopModelDTO>> GetShops()
    {
        var answer = await new ShopProxy(this).GetShops();
        if (!answer.IsSuccess)
            return answer;
        _shopModel.SetUpMasters(answer.Record);
        SetShops();
        TargetShopCode = Known(TargetShopCode);
        UpdateShopListCommand.Send(Shops);
        UpdateShopItem();
        return answer;
    }

    /// <summary>Selects a shop. Until the shops are loaded, accepts any code, since the shop may have opened in the meantime.</summary>
    public void SetTargetShopCode(string targetShopCode)
    {
        SetShops();
        TargetShopCode = Initialized ? Known(targetShopCode) : targetShopCode;
        var seen = CurrentShopItems.Where(static item => item.CurrencyItemMaster?.Kind == ItemMaster.ITEM_KIND.PaidGem).ToArray();
        if (seen.Length > 0)
            _badgesSaveModel.ApplyPaidGemShopCodes(seen.Select(static item => item.Code));
    }

    public void SetTargetShopCodeAndMove(string targetShopCode)
    {
        SetTargetShopCode(targetShopCode);
        if (targetShopCode.Length > 0)
            UpdateShopItem();
    }

    public void UpdateShopItem() => UpdateShopItemsCommand.Send(CurrentShopItems);

    public Task<GachaTicketDTO> GetGachaCodeByTicketCode(string itemCode) => new GachaProxy(this).GetGachaCodeByTicketItemCode(itemCode);

    public void ResetInitializedFlag() => (Initialized, TargetShopCode) = (false, "");

    /// <summary>Buys an item, and passes everything that has changed to the models that keep it.</summary>
    public async Task PurchaseItem(string itemCode, int buyCount, bool isRandom)
    {
        if (await new ShopProxy(this).PurchaseItem(itemCode, buyCount, isRandom) is not { } answer)
            return;
        _rewardModel.Receive(RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(answer.UserDataDTO, answer.RewardDTO));
        _profileModel.UpdateTitles(answer.Titles);
        if (answer.QuestReceivedStatuses.Count > 0)
            _questRevisedStatusModel.UpdateQuestRevisedStatus(answer.QuestReceivedStatuses);
        // Update the shop last, because the player's new quantities decide whether they can hold more.
        _shopModel.UpdateItem(answer);
        PurchasedCommand.Send(answer);
    }

    PrevSceneRequiredData IBackData.Record() => new() { ChosenCode = TargetShopCode };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        SetTargetShopCode(data.ChosenCode);
        return true;
    }

    void SetShops() => Shops = [.. _shopModel.Shops.Where(shop => _shopModel.ShopItems.Any(item => item.ShopCode == shop.Code))];

    string Known(string code) => Shops.Any(shop => shop.Code == code) ? code : FirstShopCode;
}
