/*
 * Describes an item and answers questions about it, mostly by testing its kind. Kind decides what
 * the item is, and KindCode points to the row it stands for. The tests are computed on each read
 * and store nothing. Only the expiry needs preparation: OnAfterDeserialize parses its text, and
 * IsDuring then compares the result with the server time.
 */
namespace Tarvo.Data.Master;

/// <summary>Anything that a player can own or receive.</summary>
public sealed class ItemMaster : Record
{
    /// <summary>
    /// Show is 0, so a row without a category counts as shown.
    /// </summary>
    public enum CATEGORY
    {
        Show = 0,
        Hide = 9999,
    }

    /// <summary>
    /// The values are explicit and not in ascending order: PerkExpItem is 471 but follows 1110.
    /// Give a new member an unused number, since reordering is harmless but renumbering changes
    /// what stored numbers mean. No member is 0, so a row without a kind fails each kind test
    /// below.
    /// </summary>
    public enum ITEM_KIND
    {
        FreeGem = 1,
        PaidGem = 2,
        Stamina = 3,
        PlayerExp = 4,
        PerkExp = 5,
        JourneyPerkExp = 6,
        CollectionBookExp = 21,
        CollectionHp = 22,
        CollectionMp = 23,
        CollectionIntellect = 24,
        CollectionAgility = 25,
        CollectionOffense = 26,
        CollectionDefenseRatio = 27,
        CollectionCriticalRatio = 28,
        CollectionCriticalDamageRatio = 29,
        QuestRevisedHp = 32,
        QuestRevisedMp = 33,
        QuestRevisedIntellect = 34,
        QuestRevisedAgility = 35,
        QuestRevisedOffense = 36,
        QuestRevisedDefenseRatio = 37,
        QuestRevisedCriticalRatio = 38,
        QuestRevisedCriticalDamageRatio = 39,
        QuestRevisedBp = 40,
        UnitReinforceCurrency = 41,
        SealReinforceCurrency = 42,
        SkipTicket = 51,
        TrainingTicket = 52,
        TowerRecover = 61,
        DamageChallengeCoin = 71,
        StaminaGain = 201,
        CommonGachaTicket = 211,
        UniqueGachaTicket = 212,
        UniqueFortuneGachaTicket = 213,
        EventCoin = 221,
        BondReinforceMent = 231,
        BossOrb = 241,
        EventBossOrb = 242,
        quest_map_release = 251,
        Unit = 301,
        Seal = 302,
        Equipment = 303,
        UnitPiece = 351,
        SealPiece = 352,
        IconFrame = 401,
        Title = 402,
        ProfileBackground = 403,
        Logo = 404,
        HomeBackground = 451,
        Emblem = 461,
        EmblemClearCount = 462,
        Story = 501,
        Subscription = 601,
        Stamp = 701,
        ItemBox = 801,
        EquipmentBoostStone = 901,
        BoostFeather = 1001,
        BoostFlower = 1002,
        BoostNecklace = 1003,
        BoostRing = 1004,
        BoostFoldingFan = 1005,
        BoostCane = 1006,
        BattlePassExpDaily = 1101,
        BattlePassExpWeekly = 1102,
        BattlePassExpMonthly = 1103,
        PaidBattlePassTicket = 1110,
        PerkExpItem = 471,
        PerkTable = 472,
        Other = 9999,
    }

    /// <summary>
    /// The kinds that IsCollectionStatusUp accepts. CollectionBookExp is left out, as it is
    /// experience and not a status. A new collection status must be added here as well as to the
    /// enum.
    /// </summary>
    static readonly ITEM_KIND[] _collectionStatusKinds =
    [
        ITEM_KIND.CollectionHp,
        ITEM_KIND.CollectionMp,
        ITEM_KIND.CollectionAgility,
        ITEM_KIND.CollectionIntellect,
        ITEM_KIND.CollectionOffense,
        ITEM_KIND.CollectionDefenseRatio,
        ITEM_KIND.CollectionCriticalRatio,
        ITEM_KIND.CollectionCriticalDamageRatio,
    ];

    /// <summary>
    /// The counterpart for quest statuses, which also has QuestRevisedBp. It is internal, so other
    /// code in the assembly can walk it, and a change here reaches further than
    /// IsQuestRevisedStatusUp.
    /// </summary>
    internal static readonly IReadOnlyList<ITEM_KIND> QuestRevisedStatusKinds =
    [
        ITEM_KIND.QuestRevisedHp,
        ITEM_KIND.QuestRevisedMp,
        ITEM_KIND.QuestRevisedAgility,
        ITEM_KIND.QuestRevisedIntellect,
        ITEM_KIND.QuestRevisedOffense,
        ITEM_KIND.QuestRevisedDefenseRatio,
        ITEM_KIND.QuestRevisedCriticalRatio,
        ITEM_KIND.QuestRevisedCriticalDamageRatio,
        ITEM_KIND.QuestRevisedBp,
    ];

    public string Code { get; init; } = "";

    /// <summary>The base of the item's asset names.</summary>
    [JsonPropertyName("asset_name")]
    public string AssetNameText { get; init; } = "";

    public string Name { get; init; } = "";
    public ITEM_KIND Kind { get; init; }

    /// <summary>The row that the item represents: the unit of a unit item, the seal of a seal item, and so on.</summary>
    public string KindCode { get; init; } = "";

    public int KindValue { get; init; }
    public int LimitQuantity { get; init; }
    public int Rarity { get; init; }
    public int Grade { get; init; }
    public CATEGORY Category { get; init; }
    public int SortOrder { get; init; }
    public string Description { get; init; } = "";

    /// <summary>Whether the places where the item can be obtained are known.</summary>
    public bool IsReverseLookup { get; init; }

    /// <summary>
    /// Kept as text because an empty value means no expiry; ExpiredAt holds the parsed form.
    /// </summary>
    [JsonPropertyName("expired_at")]
    public string ExpiredAtText { get; init; } = "";

    /// <summary>Null if the item doesn't expire.</summary>
    [JsonIgnore]
    public DateTime? ExpiredAt { get; private set; }

    /// <summary>
    /// The expiry moment itself still counts: an item that expires at 12:00:00 is valid at exactly
    /// 12:00:00 and not after. The clock is read each time, so the answer can change between two
    /// calls.
    /// </summary>
    public bool IsDuring => ExpiredAt is null || ServerTime.Now <= ExpiredAt;

    /// <summary>
    /// Adds the prefix to the base name: "gem" gives "item_gem". An empty base still gives "item_",
    /// so test AssetNameText to find out whether a name was set.
    /// </summary>
    [JsonIgnore]
    public string AssetName => $"item_{AssetNameText}";

    /// <summary>
    /// This and the next name add a suffix to the same base, so "gem" gives "item_gem_a" and
    /// "item_gem_b".
    /// </summary>
    public string AlphaAssetName => $"item_{AssetNameText}_a";
    public string LockBubbleAssetName => $"item_{AssetNameText}_b";

    public bool IsShow => Category == CATEGORY.Show;
    public bool IsGem => Kind is ITEM_KIND.FreeGem or ITEM_KIND.PaidGem;
    public bool IsUnitReinforceCurrency => Kind == ITEM_KIND.UnitReinforceCurrency;
    public bool IsSealReinforceCurrency => Kind == ITEM_KIND.SealReinforceCurrency;
    /// <summary>
    /// Covers the two reinforcement currencies only; gems have their own test, IsGem.
    /// </summary>
    public bool IsCurrency => IsUnitReinforceCurrency || IsSealReinforceCurrency;
    public bool IsCommonGachaTicket => Kind == ITEM_KIND.CommonGachaTicket;
    /// <summary>
    /// Builds on the next test and adds UniqueGachaTicket, so a kind added there counts as a gacha
    /// ticket too.
    /// </summary>
    public bool IsGachaTicket => IsNoGachaDetailTicket || Kind == ITEM_KIND.UniqueGachaTicket;
    /// <summary>
    /// The tickets without gacha details: UniqueGachaTicket is the one gacha ticket that fails this
    /// test.
    /// </summary>
    public bool IsNoGachaDetailTicket => Kind is ITEM_KIND.CommonGachaTicket or ITEM_KIND.UniqueFortuneGachaTicket;
    public bool IsBondReinforceMent => Kind == ITEM_KIND.BondReinforceMent;
    public bool IsUnit => Kind == ITEM_KIND.Unit;
    public bool IsSeal => Kind == ITEM_KIND.Seal;
    public bool IsEquipment => Kind == ITEM_KIND.Equipment;
    public bool IsTitle => Kind == ITEM_KIND.Title;
    public bool IsProfileBackground => Kind == ITEM_KIND.ProfileBackground;
    public bool IsLogo => Kind == ITEM_KIND.Logo;
    public bool IsHomeBackground => Kind == ITEM_KIND.HomeBackground;
    /// <summary>
    /// Tests EmblemClearCount; an item of kind Emblem gives false.
    /// </summary>
    public bool IsEmblemPoint => Kind == ITEM_KIND.EmblemClearCount;
    public bool IsStamp => Kind == ITEM_KIND.Stamp;
    public bool IsItemBox => Kind == ITEM_KIND.ItemBox;
    /// <summary>
    /// The limit is exclusive: a box of rarity 4 is rare, one of rarity 3 is not, and other kinds
    /// never are.
    /// </summary>
    public bool IsRareItemBox => IsItemBox && Rarity > 3;

    public bool IsBattlePassExp => Kind is ITEM_KIND.BattlePassExpDaily or ITEM_KIND.BattlePassExpWeekly or ITEM_KIND.BattlePassExpMonthly;

    public bool IsCollectionStatusUp => _collectionStatusKinds.Contains(Kind);
    public bool IsQuestRevisedStatusUp => QuestRevisedStatusKinds.Contains(Kind);

    /// <summary>Whether the item has its own details dialog.</summary>
    public bool IsExclusiveItemDetail => Kind is ITEM_KIND.ItemBox or ITEM_KIND.PerkTable;

    /// <summary>
    /// Runs after the init properties are filled, since it reads ExpiredAtText. Until then
    /// ExpiredAt is null and the item looks as if it didn't expire.
    /// </summary>
    public override void OnAfterDeserialize() => ExpiredAt = ExpiredAtText.ToOptionalDateTime();
}
