namespace Tarvo.Data.Master;

/// <summary>How an item box opens. Its code is the box's item code.</summary>
public sealed class ItemBoxMaster : Record
{
    public enum KIND
    {
        AutoUse = 1,
        Normal = 2,
        Random = 3,
    }

    public string Code { get; init; } = "";
    public int Priority { get; init; }
    public KIND Kind { get; init; }

    public bool IsAutoUse => Kind == KIND.AutoUse;
    public bool IsRandom => Kind == KIND.Random;
}

/// <summary>One possible content of a box.</summary>
public sealed class ItemBoxRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemBoxCode { get; init; } = "";

    /// <summary>Its weight among the contents of a random box.</summary>
    public int Weight { get; init; }
}

/// <summary>An item of a content.</summary>
public sealed class ItemBoxRewardItemMaster : ItemAmountMaster
{
    public string ItemBoxRewardCode { get; init; } = "";
}
