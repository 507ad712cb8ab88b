namespace Tarvo.Server.State;

/// <summary>Presents that wait for the player, and those taken lately.</summary>
public sealed class PresentsSection
{
    public const int HistoryKept = 100;

    public long LastID { get; set; }

    /// <summary>Oldest first.</summary>
    public List<PresentDTO> Waiting { get; set; } = [];

    /// <summary>Newest first.</summary>
    public List<PresentDTO> Received { get; set; } = [];
}
