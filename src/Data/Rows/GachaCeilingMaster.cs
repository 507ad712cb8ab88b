namespace Tarvo.Data.Master;

/// <summary>An exchange for the points that draws earn.</summary>
public sealed class GachaCeilingMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}

/// <summary>An offer of an exchange.</summary>
public sealed class GachaCeilingItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GachaCeilingCode { get; init; } = "";
    public int ExchangeLimit { get; init; }
    public int RequiredPoint { get; init; }
    public IReadOnlyList<GachaCeilingItemRewardMaster> Rewards { get; init; } = [];
}

/// <summary>What an offer grants.</summary>
public sealed class GachaCeilingItemRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaCeilingItemCode { get; init; } = "";
}
