namespace Tarvo.Server.State;

/// <summary>What was sent to the player and waits to be taken, and what was taken lately.</summary>
public sealed class PresentsSection
{
    public const int HistoryKept = 100;

    public long LastID { get; set; }

    /// <summary>The oldest first.</summary>
    public List<PresentDTO> Waiting { get; set; } = [];

    /// <summary>The latest first.</summary>
    public List<PresentDTO> Received { get; set; } = [];
}
