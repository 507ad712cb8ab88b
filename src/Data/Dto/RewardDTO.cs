namespace Tarvo.Data.DTO;

/// <summary>The rewards that a call has just granted, for display. Amounts are gains, never new totals.</summary>
public sealed class RewardDTO : Record
{
    public PlayerDTO? Player { get; init; }
    public GemDTO? Gem { get; init; }
    public IReadOnlyList<PaidGemDetailDTO> PaidGemDetails { get; init; } = [];
    public IReadOnlyList<ItemDTO> Items { get; init; } = [];
    public IReadOnlyList<UnitDTO> Units { get; init; } = [];
    public IReadOnlyList<SealDTO> Seals { get; init; } = [];
    public IReadOnlyList<StampDTO> Stamps { get; init; } = [];
    public IReadOnlyList<IconFrameDTO> IconFrames { get; init; } = [];
    public IReadOnlyList<TitleDTO> Titles { get; init; } = [];
    public IReadOnlyList<StoryDTO> Stories { get; init; } = [];
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds { get; init; } = [];
    public CollectionBookDTO CollectionBook { get; init; } = new();
    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets { get; init; } = [];
    public IReadOnlyList<ShopDTO> Shops { get; init; } = [];
    public IReadOnlyList<ShopItemDTO> ShopItems { get; init; } = [];
    public IReadOnlyList<RewardItem2DTO> IconResult { get; init; } = [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; init; } = [];

    [JsonPropertyName("quest_result")]
    public IReadOnlyList<QuestResultDTO> QuestResults { get; init; } = [];
    public IReadOnlyList<RewardItem2DTO> PerkPointExchangeResult { get; init; } = [];
    public GachaItemInfoDTO ReduceInfo { get; init; } = new();
    public GachaItemInfoDTO AddBonusInfo { get; init; } = new();
    public GachaItemInfoDTO AddPickUpItemInfo { get; init; } = new();

    [JsonPropertyName("gacha_result")]
    public GachaResultDTO? GachaResults { get; init; }

    [JsonPropertyName("gacha_ceiling_result")]
    public GachaResultDTO? CeilingResults { get; init; }
    public IReadOnlyList<GachaCeilingDTO> GachaCeilings { get; init; } = [];
    public QuestRevisedStatusDTO QuestRevisedStatuses { get; init; } = new();

    /// <summary>Creates a reward on the client, for a dialog that lists it.</summary>
    public static RewardDTO ForDummy(
        PlayerDTO? player = null,
        GemDTO? gem = null,
        IReadOnlyList<PaidGemDetailDTO>? paidGemDetails = null,
        IReadOnlyList<ItemDTO>? items = null,
        IReadOnlyList<UnitDTO>? units = null,
        IReadOnlyList<SealDTO>? seals = null,
        IReadOnlyList<StampDTO>? stamps = null,
        IReadOnlyList<IconFrameDTO>? iconFrames = null,
        IReadOnlyList<TitleDTO>? titles = null,
        IReadOnlyList<StoryDTO>? stories = null,
        IReadOnlyList<HomeBackgroundDTO>? homeBackgrounds = null,
        CollectionBookDTO? collectionBook = null,
        IReadOnlyList<PartyDeckPresetDTO>? deckPresets = null,
        IReadOnlyList<ShopDTO>? shops = null,
        IReadOnlyList<ShopItemDTO>? shopItems = null,
        IReadOnlyList<RewardItem2DTO>? iconResult = null,
        IReadOnlyList<SubscriptionDTO>? subscriptions = null,
        IReadOnlyList<QuestResultDTO>? questResult = null
    ) =>
        new()
        {
            Player = player,
            Gem = gem,
            PaidGemDetails = paidGemDetails ?? [],
            Items = items ?? [],
            Units = units ?? [],
            Seals = seals ?? [],
            Stamps = stamps ?? [],
            IconFrames = iconFrames ?? [],
            Titles = titles ?? [],
            Stories = stories ?? [],
            HomeBackgrounds = homeBackgrounds ?? [],
            CollectionBook = collectionBook ?? new(),
            DeckPresets = deckPresets ?? [],
            Shops = shops ?? [],
            ShopItems = shopItems ?? [],
            IconResult = iconResult ?? [],
            Subscriptions = subscriptions ?? [],
            QuestResults = questResult ?? [],
        };
}
