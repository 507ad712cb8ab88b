namespace Tarvo.Shared;

/// <summary>The look of an old film. All from 0 (not at all) to 1.</summary>
public sealed record Film(float OriginalColorRatio = 0, float SepiaStrength = 0, float Darkness = 0, float Gray = 0)
    : IVolumeComponent<Film>
{
    public static Film Off { get; } = new();

    public bool IsActive() => OriginalColorRatio > 0 || SepiaStrength > 0 || Darkness > 0 || Gray > 0;

    public static Film? Of(Volume volume) => volume.Film;

    public Film To(Film other, float weight) =>
        new(
            float.Lerp(OriginalColorRatio, other.OriginalColorRatio, weight),
            float.Lerp(SepiaStrength, other.SepiaStrength, weight),
            float.Lerp(Darkness, other.Darkness, weight),
            float.Lerp(Gray, other.Gray, weight)
        );

    /// <summary>Fills a colour matrix that shifts towards sepia, then towards grey, then darkens, and keeps part of the original.</summary>
    internal void Fill(Span<float> matrix)
    {
        ReadOnlySpan<float> sepia = [.393f, .769f, .189f, .349f, .686f, .168f, .272f, .534f, .131f];
        ReadOnlySpan<float> light = [.299f, .587f, .114f];
        matrix.Clear();
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            var own = row == column ? 1f : 0;
            var tinted = float.Lerp(float.Lerp(own, sepia[row * 3 + column], SepiaStrength), light[column], Gray) * (1 - Darkness);
            matrix[row * 5 + column] = float.Lerp(tinted, own, OriginalColorRatio);
        }
        matrix[18] = 1;
    }
}
