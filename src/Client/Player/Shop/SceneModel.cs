using Tarvo.Shared;

namespace Tarvo.Model.Shop;

/// <summary>The item shop's screen: which shop is chosen, and the calls that fill it and buy from it.</summary>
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

    /// <summary>Shops that sell something, in order.</summary>
    public IReadOnlyList<ShopDTO> Shops { get; private set; } = [];

    public Signal<IReadOnlyList<ShopDTO>> UpdateShopListCommand { get; } = new();
    public Signal<IReadOnlyList<ShopItemDTO>> UpdateShopItemsCommand { get; } = new();
    public Signal<PurchaseItemDTO> PurchasedCommand { get; } = new();

    public IReadOnlyList<ShopItemDTO> CurrentShopItems =>
        _shopModel.GetShopItemsByShopCode(TargetShopCode.Length > 0 ? TargetShopCode : FirstShopCode);

    string FirstShopCode => Shops is [var first, ..] ? first.Code : "";

    public async Task Initialize() => Initialized |= (await GetShops()).IsSuccess;

    /// <returns>When it is no success, the player has been told, and all stays as it was.</returns>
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

    /// <summary>A shop that isn't known may have opened since: the choice waits for the list, while the screen has none.</summary>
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

    /// <summary>Buys, and hands everything that it changed to the models that keep it.</summary>
    public async Task PurchaseItem(string itemCode, int buyCount, bool isRandom)
    {
        if (await new ShopProxy(this).PurchaseItem(itemCode, buyCount, isRandom) is not { } answer)
            return;
        _rewardModel.Receive(RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(answer.UserDataDTO, answer.RewardDTO));
        _profileModel.UpdateTitles(answer.Titles);
        if (answer.QuestReceivedStatuses.Count > 0)
            _questRevisedStatusModel.UpdateQuestRevisedStatus(answer.QuestReceivedStatuses);
        // Last: whether goods can still be held depends on what the player has now.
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
