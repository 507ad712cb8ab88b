namespace Tarvo.Art;

/// <summary>
/// The contents of a poster besides its main figure: two more rewards on offer, and a line that invites the player to draw.
/// </summary>
public sealed record ArtBill(string Title, string Call, ArtSubject Left, ArtSubject Right)
{
    /// <summary>Whether all three are shown as seals, not as figures.</summary>
    public bool AreSeals { get; init; }

    /// <summary>Whether the screen shows a picture of a featured hero over the poster's left side.</summary>
    public bool HasWindow { get; init; }
}
