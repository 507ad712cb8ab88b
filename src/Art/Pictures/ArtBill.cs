namespace Tarvo.Art;

/// <summary>What a poster shows beside its star: two more of the things on offer, and a line that says why to draw.</summary>
public sealed record ArtBill(string Title, string Call, ArtSubject Left, ArtSubject Right)
{
    /// <summary>All three are shown as seals instead of as figures.</summary>
    public bool AreSeals { get; init; }

    /// <summary>The screen lays a picture of a featured hero over the poster's left side.</summary>
    public bool HasWindow { get; init; }
}
