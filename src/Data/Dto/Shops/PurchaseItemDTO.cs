/*
 * Flattens the response to an item purchase: balances, possessions and the shop's items come from
 * UserDataDTO, while icons, stamps, icon frames and the granted player and gem values come from
 * RewardDTO. Absent parts read as empty, except for RewardPlayer and RewardGem, which stay null.
 */
namespace Tarvo.Data.DTO;

/// <summary>The response to a purchase in an item shop.</summary>
public sealed class PurchaseItemDTO : ResponseBaseDTO
{
    public PlayerDTO Player => UserDataDTO?.Player ?? new();
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<SealDTO> Seals => UserDataDTO?.Seals ?? [];
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<ShopItemDTO> ShopItems => UserDataDTO?.ShopItems ?? [];
    /// <summary>
    /// Reads the user data's QuestRevisedStatuses; the two names differ.
    /// </summary>
    public IReadOnlyList<QuestRevisedStatusDTO> QuestReceivedStatuses => UserDataDTO?.QuestRevisedStatuses ?? [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds => UserDataDTO?.ProfileBackgrounds ?? [];
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds => UserDataDTO?.HomeBackgrounds ?? [];
    public IReadOnlyList<LogoDTO> Logos => UserDataDTO?.Logos ?? [];
    /// <summary>
    /// Taken from the user data, whereas RewardResponseBaseDTO takes its titles from the reward.
    /// </summary>
    public IReadOnlyList<TitleDTO> Titles => UserDataDTO?.Titles ?? [];
    public IReadOnlyList<StampDTO> Stamps => RewardDTO?.Stamps ?? [];
    public PlayerDTO? RewardPlayer => RewardDTO?.Player;
    public GemDTO? RewardGem => RewardDTO?.Gem;
    public IReadOnlyList<RewardItem2DTO> IconResult => RewardDTO?.IconResult ?? [];
    public IReadOnlyList<IconFrameDTO> IconFrames => RewardDTO?.IconFrames ?? [];
}
