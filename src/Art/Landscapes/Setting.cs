namespace Tarvo.Art;

/// <summary>A kind of landscape or room, in three layers.</summary>
/// <param name="Back">Everything behind the ground line.</param>
/// <param name="Floor">The ground for the figures, which stays plain.</param>
/// <param name="Front">Things that extend into the picture from its edges.</param>
sealed record Setting(Action<Easel> Back, Action<Easel> Floor, Action<Easel> Front, Terrain Terrain)
{
    /// <summary>The light and the things of a place whose words name none.</summary>
    public string Light { get; init; } = "day";
    public string Usual { get; init; } = "";
    public Cover Cover { get; init; }

    /// <summary>The heights of the horizon and of distant landmarks, as fractions of the way down to the ground line.</summary>
    public float Horizon { get; init; } = .8f;
    public float Perch { get; init; } = 1.02f;
}
