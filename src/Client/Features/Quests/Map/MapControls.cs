namespace Tarvo.View.MainQuest;

/// <summary>The controls that a screen shows over its map.</summary>
[Flags]
public enum MapControls
{
    None = 0,
    ScentBox = 1,
    Campaign = 2,
    Tips = 4,
    GoOn = 8,
    Collector = 16,
    All = ScentBox | Campaign | Tips | GoOn | Collector,
}
