namespace Tarvo.Art.Sound;

/// <summary>Bars of a tune that are played differently. Null means as in the rest of the tune.</summary>
/// <param name="From">The first bar, counted from 0.</param>
/// <param name="To">The bar after the last.</param>
sealed record Passage(int From, int To)
{
    public Instrument? Lead { get; init; }
    public string? BassLine { get; init; }
    public string? CompLine { get; init; }
    public IReadOnlyList<(Drum Drum, string Strokes)>? Drums { get; init; }
}
