namespace Tarvo.Art;

/// <summary>The mouth of a creature at rest.</summary>
enum Jaw
{
    /// <summary>The body has a beak or jaws of its own.</summary>
    None,
    Fangs,
    Grin,
    Frown,
    Wobble,
    Round,
    Gritted,
    Tongue,
    Wail,
    Snarl,
}
