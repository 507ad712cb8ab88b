using Tarvo.Data.Shared;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>
/// Finds where the player can get an item or a seal, and whether these places are available now. Also remembers that the lookup was open
/// when the player went there, so that it reopens on the way back.
/// </summary>
public sealed partial class ReverseLookupDataModel : BaseModel
{
    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly ReverseLookupMasterModel _reverseLookupMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly QuestGroupAchievementMasterModel _questGroupAchievementMasterModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly QuestStageMasterModel _questStageMasterModel;

    [Inject]
    readonly QuestStageRewardModel _questStageRewardModel;

    readonly List<string> _reOpenSceneCodes = [];

    /// <summary>The amount needed; -1 for none.</summary>
    public int RequireAmount { get; private set; } = -1;

    /// <summary>Whether the lookup was opened where seals are reinforced.</summary>
    public bool IsSealReinforce { get; private set; }

    /// <summary>Null if the player doesn't have the seal.</summary>
    public SealDTO? TargetSealDTO { get; private set; }
    public SealMaster? TargetSealMaster { get; private set; }
    public ItemDTO? TargetItemDto { get; private set; }

    /// <summary>For a seal, the item that gives it.</summary>
    public ItemMaster? TargetItemMaster { get; private set; }
    public bool IsSeal => TargetItemMaster?.Kind == ItemMaster.ITEM_KIND.Seal;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<ReverseLookupInfoViewData> ReverseLookupInfoViewDataList { get; private set; } = [];

    /// <summary>Whether to open the lookup again when the player comes back.</summary>
    public bool IsReOpen { get; private set; }
    public IReadOnlyList<string> ReOpenSceneCodes => _reOpenSceneCodes;

    public async Task Initialize(SealMaster? sealMaster, bool isSealReinforce)
    {
        if (sealMaster is null)
            return;
        (IsSealReinforce, TargetSealMaster) = (isSealReinforce, sealMaster);
        TargetSealDTO = _sealModel.GetSealByCode(sealMaster.Code);
        TargetItemMaster = _itemMasterModel.ItemMasters.FirstOrDefault(item => item.KindCode == sealMaster.Code);
        await Initialize(TargetItemMaster?.Code ?? "", false);
    }

    public Task Initialize(ItemDTO itemDto, int requireAmount)
    {
        (RequireAmount, TargetItemDto, TargetItemMaster) = (requireAmount, itemDto, itemDto.ItemMaster);
        return Initialize(itemDto.ItemCode, false);
    }

    /// <param name="reopen">Whether to update the target, since the player may have more of it by now.</param>
    public async Task Initialize(string itemCode, bool reopen)
    {
        if (reopen)
            RefreshTarget();
        var rows = new List<ReverseLookupInfoViewData>();
        ReverseLookupInfoViewDataList = rows;
        AddQuests(rows, itemCode);
        AddStarMissions(rows, itemCode);
        AddStages(rows, itemCode);
        // Add the shops to this lookup's own rows, even if another one has started meanwhile.
        foreach (var shop in await new ShopProxy(this).SearchShop(itemCode) ?? [])
            rows.Add(Row(PLACE_KIND.SHOP, shop.Name ?? "", shop.Code));
        foreach (var gacha in _reverseLookupMasterModel.GetGachaInfoMastersByItemCode(itemCode) ?? [])
            if (_gachaMasterModel.Masters.Any(master => master.Code == gacha.Code && !GachaModel.IsOver(master)))
                rows.Add(Row(PLACE_KIND.GACHA, gacha.Name ?? "", gacha.Code));
    }

    void RefreshTarget()
    {
        if (TargetItemMaster is not { } item)
            return;
        if (IsSeal)
            (TargetSealDTO, TargetSealMaster) = (_sealModel.GetSealByCode(item.KindCode), _sealMasterModel.GetSealMaster(item.KindCode));
        else
            TargetItemDto = _itemModel.GetItemByCode(item.Code);
    }

    static ReverseLookupInfoViewData Row(PLACE_KIND kind, string name, string code, bool isActive = true, bool isFirstTime = false) =>
        new()
        {
            PlaceKind = kind,
            Name = name,
            KindCode = code,
            IsActive = isActive,
            IsFirstTime = isFirstTime,
        };

    // --- the way back

    public async Task ReOpen()
    {
        await Initialize(TargetItemMaster?.Code ?? "", true);
        IsReOpen = false;
    }

    public void SetIsReOpen(string sceneCode, bool reOpen)
    {
        IsReOpen = reOpen;
        if (!_reOpenSceneCodes.Contains(sceneCode))
            _reOpenSceneCodes.Add(sceneCode);
    }

    /// <summary>Returns whether a screen that starts has to open the lookup again. True only once.</summary>
    public bool IsReOpenDialog(string sceneCode)
    {
        if (!IsReOpen || !_reOpenSceneCodes.Contains(sceneCode))
            return false;
        IsReOpen = false;
        return true;
    }

    /// <summary>Returns the state to save with the screen for the way back.</summary>
    public (bool ReOpen, ItemMaster? Item, int Amount) GetReOpenData()
    {
        var data = (IsReOpen, TargetItemMaster, RequireAmount);
        IsReOpen = false;
        return data;
    }

    public void SetReOpenData((bool ReOpen, ItemMaster? Item, int Amount) data) => (IsReOpen, TargetItemMaster, RequireAmount) = data;
}
