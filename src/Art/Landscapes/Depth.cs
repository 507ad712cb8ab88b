namespace Tarvo.Art;

/// <summary>The layer in which a trimming is painted, from back to front.</summary>
enum Depth
{
    Sky,
    Distance,
    Water,
    Floor,
    Air,

    /// <summary>In front of everything; indoors, behind the windows.</summary>
    Weather,
}
