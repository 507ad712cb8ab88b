namespace Tarvo.View.Gacha;

/// <summary>Lies on the root of a line-up's template, and tells the stage where its parts are.</summary>
public sealed class GachaResult_02DravelsVariantSettings : Component
{
    /// <summary>Seconds for which everybody watches a packet that changes.</summary>
    public float PauseDurationOnPromotion { get; init; } = 3;
    public required TimelinePlayer Director { get; init; }

    /// <summary>One for each pick that a draw can have, in order.</summary>
    public required IReadOnlyList<Animator> Packages { get; init; }
    public IReadOnlyList<AudioSource> AudioSources { get; init; } = [];
}
