using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>Marks text over the field, so that the stage's <see cref="CalloutSpacer"/> keeps other text off it.</summary>
/// <param name="area">Returns the area that the text covers, relative to its object's position.</param>
public sealed class Callout(Func<Box> area) : Component
{
    CalloutSpacer? _spacer;

    protected override void OnEnabled() => (_spacer = Object.GetInParents<CalloutSpacer>())?.Add(this);

    protected override void OnDisabled() => _spacer?.Remove(this);

    public Box AreaIn(Place stage)
    {
        var own = area();
        var (one, other) = (stage.ToLocal(Place.ToWorld(own.Min)), stage.ToLocal(Place.ToWorld(own.Max)));
        return new(Vector2.Min(one, other), Vector2.Abs(other - one));
    }

    public void Shift(Place stage, Vector2 way) => Place.Position += new Vector3(stage.ToWorld(way) - stage.ToWorld(default), 0);
}
