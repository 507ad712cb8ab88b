/*
 * Carries the figures of one album volume as plain data and derives nothing.
 */
namespace Tarvo.Data.Master;

/// <summary>An album volume.</summary>
public sealed class SealVolumeMaster : Record
{
    public string Code { get; init; } = "";
    public int Volume { get; init; }
    public int HeadNumber { get; init; }
    public int TrinityNumber { get; init; }
}
