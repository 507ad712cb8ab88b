namespace Tarvo.Data.DTO;

/// <summary>The player's points in an event or a competition.</summary>
public sealed class ContentsPointDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string ContentsPointCode { get; set; } = "";
    public long Value { get; set; }
}

/// <summary>A reward for points that has been taken.</summary>
public sealed class ContentsPointRewardDTO : Record
{
    public long Id { get; set; }

    /// <summary>The <see cref="ContentsPointDTO"/> that it belongs to.</summary>
    public long PointId { get; set; }
    public string ContentsPointItemCode { get; set; } = "";
}
