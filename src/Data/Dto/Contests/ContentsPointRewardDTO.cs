namespace Tarvo.Data.DTO;

/// <summary>A points reward that the player has claimed.</summary>
public sealed class ContentsPointRewardDTO : Record
{
    public long Id { get; set; }

    /// <summary>The <see cref="ContentsPointDTO"/> that it belongs to.</summary>
    public long PointId { get; set; }
    public string ContentsPointItemCode { get; set; } = "";
}
