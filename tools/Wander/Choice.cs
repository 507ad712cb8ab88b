using System.Numerics;

namespace Tarvo.Wander;

/// <summary>Something that can be tapped.</summary>
/// <param name="Name">Its text.</param>
/// <param name="Kind">What it has in common with the other rows of its list.</param>
sealed record Choice(string Name, string Kind, Vector2 At);
