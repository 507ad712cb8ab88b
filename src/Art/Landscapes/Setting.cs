namespace Tarvo.Art;

/// <summary>A kind of country or room, in three layers.</summary>
/// <param name="Back">What lies behind the ground line.</param>
/// <param name="Floor">Where figures stand; it stays calm.</param>
/// <param name="Front">What reaches into the picture from its edges.</param>
sealed record Setting(Action<Easel> Back, Action<Easel> Floor, Action<Easel> Front, Terrain Terrain)
{
    /// <summary>Its light and its things, where the words name none.</summary>
    public string Light { get; init; } = "day";
    public string Usual { get; init; } = "";
    public Cover Cover { get; init; }

    /// <summary>Where the sky ends and where distant landmarks stand, as shares of the way down to the ground line.</summary>
    public float Horizon { get; init; } = .8f;
    public float Perch { get; init; } = 1.02f;
}
