namespace Tarvo.Data.Master;

/// <summary>A possible reward of a box.</summary>
public sealed class ItemBoxRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemBoxCode { get; init; } = "";

    /// <summary>The weight among the rewards of a random box.</summary>
    public int Weight { get; init; }
}
