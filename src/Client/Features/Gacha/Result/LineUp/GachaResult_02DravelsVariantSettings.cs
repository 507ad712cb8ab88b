namespace Tarvo.View.Gacha;

/// <summary>A component on the root of a line-up's template, which gives the stage its parts.</summary>
public sealed class GachaResult_02DravelsVariantSettings : Component
{
    /// <summary>How long the stage pauses to show a packet's promotion, in seconds.</summary>
    public float PauseDurationOnPromotion { get; init; } = 3;
    public required TimelinePlayer Director { get; init; }

    /// <summary>One for each pick that a draw can have, in order.</summary>
    public required IReadOnlyList<Animator> Packages { get; init; }
    public IReadOnlyList<AudioSource> AudioSources { get; init; } = [];
}
