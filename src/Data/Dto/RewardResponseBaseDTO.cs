/*
 * Gives callers one flat view of a reward response: the player's state is read from UserDataDTO,
 * and what was just granted from RewardDTO. An absent part yields an empty object or list, except
 * for RewardPlayer and RewardGem, which stay null. The getters store nothing, so each read looks
 * at the two parts again.
 */
namespace Tarvo.Data.DTO;

/// <summary>The response to a call that grants rewards.</summary>
public class RewardResponseBaseDTO : ResponseBaseDTO
{
    IReadOnlyList<TitleDTO>? _titles;

    /// <summary>
    /// When the user data has no player, each read builds another empty object, so a change made to
    /// that fallback is lost.
    /// </summary>
    public PlayerDTO Player => UserDataDTO?.Player ?? new();
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<SealDTO> Seals => UserDataDTO?.Seals ?? [];
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds => UserDataDTO?.HomeBackgrounds ?? [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds => UserDataDTO?.ProfileBackgrounds ?? [];
    public IReadOnlyList<LogoDTO> Logos => UserDataDTO?.Logos ?? [];
    public EmblemPointDTO EmblemPoint => UserDataDTO?.EmblemPoint ?? new();
    public PlayerDTO? RewardPlayer => RewardDTO?.Player;
    public GemDTO? RewardGem => RewardDTO?.Gem;
    public IReadOnlyList<IconFrameDTO> IconFrames => RewardDTO?.IconFrames ?? [];
    /// <summary>
    /// Titles passed to the factory win even if that list is empty, because only null falls through
    /// to the reward's titles.
    /// </summary>
    public IReadOnlyList<TitleDTO> Titles => _titles ?? RewardDTO?.Titles ?? [];
    public IReadOnlyList<StoryDTO> Stories => RewardDTO?.Stories ?? [];
    public IReadOnlyList<StampDTO> Stamps => RewardDTO?.Stamps ?? [];
    public IReadOnlyList<RewardItem2DTO> IconResult => RewardDTO?.IconResult ?? [];

    /// <param name="titles">For a call whose new titles aren't in the reward.</param>
    public static RewardResponseBaseDTO ForDummyAsRewardResponsesBaseDTO(
        UserDataDTO? userData,
        RewardDTO? reward,
        IReadOnlyList<TitleDTO>? titles = null
    ) =>
        new()
        {
            UserDataDTO = userData,
            RewardDTO = reward,
            _titles = titles,
        };
}
