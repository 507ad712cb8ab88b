namespace Tarvo.Art;

/// <summary>When a trimming is painted, from the back to the front.</summary>
enum Depth
{
    Sky,
    Distance,
    Water,
    Floor,
    Air,

    /// <summary>Before everything; indoors, behind the windows.</summary>
    Weather,
}
