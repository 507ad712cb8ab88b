/*
 * Holds the weighted entries of gacha pools, with the rewards they grant and the featured rewards.
 * Both reward rows point back to their entry by GachaItemCode.
 */
namespace Tarvo.Data.Master;

/// <summary>An entry of a pool.</summary>
public sealed class GachaItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Weight { get; init; }
    public string IsPickUp { get; init; } = "";
    public string RecommendAssetName { get; init; } = "";
    public IReadOnlyList<GachaItemRewardMaster> Rewards { get; init; } = [];
}

/// <summary>What an entry grants. Rewards of the same entry are equal.</summary>
public sealed class GachaItemRewardMaster : ItemAmountMaster, IEquatable<GachaItemRewardMaster>
{
    public long Id { get; init; }
    public string GachaItemCode { get; init; } = "";

    /// <summary>
    /// Compares the entry code alone: rewards with Ids 1 and 2 but the same GachaItemCode are
    /// equal, so a set or Distinct keeps one per entry.
    /// </summary>
    public bool Equals(GachaItemRewardMaster? other) => other is not null && GachaItemCode == other.GachaItemCode;

    public override bool Equals(object? obj) => Equals(obj as GachaItemRewardMaster);

    /// <summary>
    /// Must use the same field as Equals, or hashed collections would miss equal rewards.
    /// </summary>
    public override int GetHashCode() => GachaItemCode.GetHashCode();
}

/// <summary>A featured reward.</summary>
public sealed class GachaPickUpRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaItemCode { get; init; } = "";
}
