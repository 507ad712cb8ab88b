/*
 * Gives a pool entry its group, its weight and the rewards it grants.
 */
namespace Tarvo.Data.Master;

/// <summary>An entry of a gacha's item pool.</summary>
public sealed class GachaItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Weight { get; init; }
    /// <summary>
    /// Text rather than a flag, so it can't be tested as a boolean.
    /// </summary>
    public string IsPickUp { get; init; } = "";
    public string RecommendAssetName { get; init; } = "";
    public IReadOnlyList<GachaItemRewardMaster> Rewards { get; init; } = [];
}
