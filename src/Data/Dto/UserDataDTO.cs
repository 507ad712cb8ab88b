/*
 * Carries the changed records from a server response to the code that merges them into the
 * client's data. The initializers run when the object is constructed, so whatever the response
 * doesn't set keeps an empty list or a fresh record, and readers can loop without a null check.
 * The nullable properties have no initializer, which lets a reader tell "not sent" from "sent but
 * empty". Setters are init-only, so a property can't be reassigned once the object is built.
 */
namespace Tarvo.Data.DTO;

/// <summary>
/// The player's records that a call changed; after the login, all of them. A missing list is empty and a missing record has its initial
/// values, so merging them changes nothing. Records that replace the client's own as a whole are null if missing.
/// </summary>
public sealed class UserDataDTO : Record
{
    /// <summary>
    /// Never null by default, so a null check can't tell whether the server sent a player; the
    /// record then just holds its initial values.
    /// </summary>
    public PlayerDTO Player { get; init; } = new();
    public GemDTO Gem { get; init; } = new();
    public IReadOnlyList<PaidGemDetailDTO> PaidGemDetails { get; init; } = [];
    public PurchaseInfoDTO PurchaseInfo { get; init; } = new();
    /// <summary>
    /// Null means that the response had no profile, and the client's own stays.
    /// </summary>
    public ProfileDTO? Profile { get; init; }
    public IReadOnlyList<ItemDTO> Items { get; init; } = [];
    /// <summary>
    /// An empty list means that no unit changed, not that the player has none. UnitDTOs hands this
    /// list on as it is.
    /// </summary>
    public IReadOnlyList<UnitDTO> Units { get; init; } = [];
    public IReadOnlyList<SealDTO> Seals { get; init; } = [];
    public IReadOnlyList<StampDTO> Stamps { get; init; } = [];
    public IReadOnlyList<QuestDTO> Quests { get; init; } = [];
    /// <summary>
    /// Null keeps the client's missions, while an empty list replaces them with none. An empty
    /// default here would wipe them on each response without missions.
    /// </summary>
    public IReadOnlyList<MissionDTO>? Missions { get; init; }
    public CollectionBookDTO CollectionBook { get; init; } = new();
    public IReadOnlyList<PartyPresetDTO> PartyPresets { get; init; } = [];
    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets { get; init; } = [];
    public IReadOnlyList<ShopDTO> Shops { get; init; } = [];
    public IReadOnlyList<ShopItemDTO> ShopItems { get; init; } = [];
    public IReadOnlyList<StoryDTO> Stories { get; init; } = [];
    public IReadOnlyList<TitleDTO> Titles { get; init; } = [];
    public IReadOnlyList<IconFrameDTO> IconFrames { get; init; } = [];
    public IReadOnlyList<GachaDTO> Gachas { get; init; } = [];

    /// <summary>
    /// The JSON name differs from the property's name. Without the attribute the logs wouldn't be
    /// matched, and the list would stay empty.
    /// </summary>
    [JsonPropertyName("gacha_item_logs")]
    public IReadOnlyList<GachaLogDTO> GachaLogs { get; init; } = [];
    public IReadOnlyList<GachaCeilingDTO> GachaCeilings { get; init; } = [];
    public IReadOnlyList<GachaCeilingItemDTO> GachaCeilingItems { get; init; } = [];
    public IReadOnlyList<PaymentDTO> Payments { get; init; } = [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; init; } = [];
    /// <summary>
    /// Replaced as a whole, so null has to be checked before use.
    /// </summary>
    public PresentBoxDTO? PresentBoxes { get; init; }
    public IReadOnlyList<ContentsPointDTO> ContentsPoints { get; init; } = [];
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards { get; init; } = [];
    public MessageAPIDTO Messages { get; init; } = new();
    public HomeSettingDTO HomeSetting { get; init; } = new();
    public IReadOnlyList<HomeSealDTO> HomeSeals { get; init; } = [];
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds { get; init; } = [];
    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements { get; init; } = [];
    public IReadOnlyList<BattlePassDTO> BattlePasses { get; init; } = [];
    public IReadOnlyList<BattlePassCourseDTO> BattlePassCourses { get; init; } = [];
    public BattlePassTopDTO BattlePassTop { get; init; } = new();
    public IReadOnlyList<QuestStageRewardDTO> QuestStageRewards { get; init; } = [];
    public EmblemPointDTO EmblemPoint { get; init; } = new();
    public IReadOnlyList<TowerDTO> Towers { get; init; } = [];
    public EventTopDTO EventTop { get; init; } = new();
    public IReadOnlyList<QuestRevisedStatusDTO> QuestRevisedStatuses { get; init; } = [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds { get; init; } = [];
    public IReadOnlyList<LogoDTO> Logos { get; init; } = [];
    public IReadOnlyList<AllOutBattleDTO> AllOutBattles { get; init; } = [];
    public IReadOnlyList<AllOutBattlePartyDTO> AllOutBattleParties { get; init; } = [];
    public IReadOnlyList<AppPayItemDTO> AppPayItems { get; init; } = [];
    /// <summary>
    /// Null and empty differ here and for Journeys, as they do for Missions.
    /// </summary>
    public IReadOnlyList<PerkGrantUnitDTO>? PerkPartyUnits { get; init; }
    public IReadOnlyList<JourneyDTO>? Journeys { get; init; }
    public JourneyResultDTO JourneyResult { get; init; } = new();

    /// <summary>For backgrounds that the client knows without asking the server.</summary>
    public static UserDataDTO ForDummy(IReadOnlyList<HomeBackgroundDTO>? homeBackgrounds) =>
        new() { HomeBackgrounds = homeBackgrounds ?? [] };
}
