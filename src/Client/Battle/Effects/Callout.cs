using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>Marks words or a number over the field, so that the stage's <see cref="CalloutSpacer"/> keeps others off them.</summary>
/// <param name="area">What they cover just now, from their object's position.</param>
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
