/*
 * Turns the separate parts of a grant into one list for display. The constructor does all the
 * work: it adds stamina and gems, then things such as frames and stories, then merges the reward
 * items, and finally builds Entries. On the way _items, _units and _seals collect the entries, and
 * _numTextColorDic notes which of them get the campaign colour. The entries are new objects or
 * copies, so adding to them leaves the dialog's data unchanged. PlayerRewards and Owned are static
 * and work without a summary.
 */
using SkiaSharp;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.Shared;

/// <summary>
/// The sum of all rewards of a grant. Equal rewards are added up, and exchanged ones appear as what they became. Units come first, then
/// seals, then items in their own order.
/// </summary>
public sealed class RewardSummary
{
    readonly RewardItemListDialogData _data;
    readonly ItemMasterModel _itemMasterModel;
    readonly List<RewardItemPartDTO> _items = [];
    readonly List<RewardItemPartDTO> _units = [];
    readonly List<RewardItemPartDTO> _seals = [];
    /// <summary>
    /// The keys are the summary's own entries, not the rewards in the dialog's data.
    /// </summary>
    readonly Dictionary<RewardItemPartDTO, SKColorF> _numTextColorDic = [];

    public RewardSummary(RewardItemListDialogData data, ItemMasterModel itemMasterModel)
    {
        (_data, _itemMasterModel) = (data, itemMasterModel);
        // Comes before the reward items, so that one with the same master code is added to the
        // entry made here: 50 free gems and a reward of 10 with that code give 60.
        _items.AddRange(PlayerRewards(data, itemMasterModel, data.IsHideStaminaIcon));
        AddOwned(ItemMaster.ITEM_KIND.IconFrame, data.IconFrames, static frame => frame.IconFrameCode);
        AddOwned(ItemMaster.ITEM_KIND.Story, data.Stories, static story => story.StoryCode);
        AddOwned(ItemMaster.ITEM_KIND.HomeBackground, data.HomeBackgrounds, static background => background.HomeBackgroundCode);
        AddOwned(ItemMaster.ITEM_KIND.Stamp, data.Stamps, static stamp => stamp.Code);
        AddOwned(ItemMaster.ITEM_KIND.ProfileBackground, data.ProfileBackgrounds, static background => background.ProfileBackgroundCode);
        AddOwned(ItemMaster.ITEM_KIND.Logo, data.Logos, static logo => logo.LogoCode);
        foreach (var reward in data.RewardItems)
            Add(reward.MainIcon);
        // OrderBy is stable, so items with the same SortOrder stay in the order in which they were
        // added. Units and seals aren't sorted.
        Entries = [.. _units, .. _seals, .. _items.OrderBy(static item => item.ItemMaster?.SortOrder ?? 0)];
    }

    public IReadOnlyList<RewardItemPartDTO> Entries { get; }

    /// <summary>The colours of entries whose amounts a campaign has raised.</summary>
    public IReadOnlyDictionary<RewardItemPartDTO, SKColorF> NumTextColorDic => _numTextColorDic;

    /// <summary>Returns stamina and gems, which aren't in the player's list of items.</summary>
    public static IEnumerable<RewardItemPartDTO> PlayerRewards(RewardItemListDialogData data, ItemMasterModel masters, bool isStaminaHidden)
    {
        // An amount of 0 or a missing master gives no entry, here and for the gems below.
        if (!isStaminaHidden && data.RewardPlayer is { Stamina: > 0 } player && masters.StaminaItemMaster is { } stamina)
            yield return Entry(stamina, player.Stamina);
        if (data.RewardGem is { Free: > 0 } free && masters.FreeGemItemMaster is { } freeGem)
            yield return Entry(freeGem, free.Free);
        if (data.RewardGem is { Paid: > 0 } paid && masters.PayedGemItemMaster is { } paidGem)
            yield return Entry(paidGem, paid.Paid);
    }

    /// <summary>Returns one entry for each, even if two are the same. Leaves out unknown ones.</summary>
    public static IEnumerable<RewardItemPartDTO> Owned<T>(
        ItemMasterModel masters,
        ItemMaster.ITEM_KIND kind,
        IEnumerable<T> owned,
        Func<T, string> codeOf
    ) => owned.Select(thing => masters.GetItemMasterByKindCode(kind, codeOf(thing))).OfType<ItemMaster>().Select(static m => Entry(m, 1));

    static RewardItemPartDTO Entry(ItemMaster master, int quantity) =>
        new()
        {
            ItemCode = master.Code,
            ItemMaster = master,
            Quantity = quantity,
        };

    /// <summary>
    /// Goes past Merge, so equal things stay separate, and an entry gets the campaign colour only
    /// if a reward item with the same code is merged into it later.
    /// </summary>
    void AddOwned<T>(ItemMaster.ITEM_KIND kind, IEnumerable<T> owned, Func<T, string> codeOf) =>
        _items.AddRange(Owned(_itemMasterModel, kind, owned, codeOf));

    void Add(RewardItemPartDTO reward)
    {
        // Counts the exchanged items, not their amounts, as each stands for one of the rewards. A
        // seal with quantity 3 and one exchanged item gives that item and 2 seals; with three
        // exchanged items, it gives only those.
        var exchanged = reward.ExchangeItems.Count;
        foreach (var item in reward.ExchangeItems)
            AddExchanged(item);
        if (exchanged > 0 && exchanged >= reward.Quantity)
            return;
        // The first master found picks the list, in the order item, unit, seal. A reward with none
        // of them adds nothing more.
        if (reward.ItemMaster is not null)
            Merge(_items, reward, reward.Quantity, reward.ItemMaster.Kind, entry => entry.ItemMaster?.Code == reward.ItemMaster.Code);
        else if (reward.UnitMaster is { } unit)
            Merge(_units, reward, reward.Quantity, ItemMaster.ITEM_KIND.Unit, entry => entry.UnitMaster?.Code == unit.Code);
        else if (reward.SealMaster is { } seal)
            // Only seals can be exchanged in part.
            Merge(_seals, reward, reward.Quantity - exchanged, ItemMaster.ITEM_KIND.Seal, entry => entry.SealMaster?.Code == seal.Code);
    }

    void AddExchanged(RewardItemConvertedDTO item)
    {
        // Entries in _items have a master, so an exchanged item without one finds no match by code
        // and is left out below. The amounts added here don't mark an entry for the campaign
        // colour.
        if (_items.Find(entry => entry.ItemMaster?.Code == item.ItemMaster?.Code) is { } known)
            known.Quantity += item.ItemAmount;
        else if (item.ItemMaster is { } master)
            _items.Add(Entry(master, item.ItemAmount));
    }

    void Merge(
        List<RewardItemPartDTO> list,
        RewardItemPartDTO reward,
        int quantity,
        ItemMaster.ITEM_KIND kind,
        Predicate<RewardItemPartDTO> isSame
    )
    {
        var entry = list.Find(isSame);
        // Later rewards are added to this entry, so it has to be a copy. It keeps the other values
        // of the first reward, such as IsNew; the later ones add only their quantity, so 2 and 3
        // of the same item become one entry of 5.
        if (entry is null)
            list.Add(entry = reward.Copy(quantity));
        else
            entry.Quantity += quantity;
        // One reward of a campaign kind colours the whole sum. A second one finds the entry
        // already listed, where Add would throw but TryAdd does nothing.
        if (_data.CampaignTargetItemKindSet?.Contains((int)kind) == true)
            _numTextColorDic.TryAdd(entry, _data.CampaignColor);
    }
}
