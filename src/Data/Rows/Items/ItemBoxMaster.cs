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
