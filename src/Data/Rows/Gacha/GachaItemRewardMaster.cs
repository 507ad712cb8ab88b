namespace Tarvo.Data.Master;

/// <summary>An item that an entry of the pool grants. Rewards of the same entry are equal.</summary>
public sealed class GachaItemRewardMaster : ItemAmountMaster, IEquatable<GachaItemRewardMaster>
{
    public long Id { get; init; }
    public string GachaItemCode { get; init; } = "";

    public bool Equals(GachaItemRewardMaster? other) => other is not null && GachaItemCode == other.GachaItemCode;

    public override bool Equals(object? obj) => Equals(obj as GachaItemRewardMaster);

    public override int GetHashCode() => GachaItemCode.GetHashCode();
}
