using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The sorting order in a battle, above the background and the figures.</summary>
static class BattleLayers
{
    public const int Gauges = Layers.Screen + 1;
    public const int Callouts = Layers.Screen + 2;
    public const int Hud = Layers.Screen + 3;
    public const int Details = Layers.Screen + 4;
    public const int CutIn = Layers.Screen + 5;

    public static Canvas Of(int order) => new() { OverridesSorting = true, SortingOrder = order };
}
