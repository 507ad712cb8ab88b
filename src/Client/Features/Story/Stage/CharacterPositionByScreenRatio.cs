using System.Numerics;

namespace Tarvo.View.Scenario;

/// <summary>Moves its object vertically, depending on the window's aspect ratio.</summary>
/// <param name="baseRatios">Aspect ratios (X) and the position for each (Y), narrowest first. Beyond them, the nearest applies.</param>
public sealed class CharacterPositionByScreenRatio(params Vector2[] baseRatios) : Component
{
    protected override void OnFrame() =>
        Place.AnchoredPosition = Place.AnchoredPosition with { Y = Calc(Stage.Current.Screen.Width / Stage.Current.Screen.Height) };

    float Calc(float ratio)
    {
        var next = 0;
        while (next < baseRatios.Length - 1 && baseRatios[next].X < ratio)
            next++;
        if (next == 0)
            return baseRatios[0].Y;
        var (a, b) = (baseRatios[next - 1], baseRatios[next]);
        return float.Lerp(a.Y, b.Y, Math.Min(1, (ratio - a.X) / (b.X - a.X)));
    }
}
