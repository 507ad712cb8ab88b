namespace Tarvo.Art;

public enum FilmKind
{
    /// <summary>A hero enters, attacks and celebrates. It loops seamlessly and has no sound.</summary>
    Showcase,

    /// <summary>Stars peel off the night sky and fall behind the horizon.</summary>
    FallingStars,

    /// <summary>Stars rise and stick to an empty sky again.</summary>
    RisingStars,
}
