namespace Tarvo.Data.Master;

/// <summary>One possible content of a box.</summary>
public sealed class ItemBoxRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemBoxCode { get; init; } = "";

    /// <summary>Its weight among the contents of a random box.</summary>
    public int Weight { get; init; }
}
