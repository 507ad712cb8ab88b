namespace Tarvo.Art;

/// <summary>The layers of a landscape, from the back to the front.</summary>
[Flags]
public enum LandParts
{
    Sky = 1,
    Clouds = 2,
    Ground = 4,
    All = Sky | Clouds | Ground,
}
