namespace Tarvo.Art;

public enum FilmKind
{
    /// <summary>A hero comes in, strikes and rejoices. It has no sound, and its end fits its beginning.</summary>
    Showcase,

    /// <summary>Stars peel off the night sky and fall behind the horizon.</summary>
    FallingStars,

    /// <summary>Stars rise and stick to an empty sky again.</summary>
    RisingStars,
}
