using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>Marks text over the field, so that the stage's <see cref="CalloutSpacer"/> keeps other text off it.</summary>
/// <param name="area">Returns the area that the text covers, relative to its object's position.</param>
public sealed class Callout(Func<Box> area) : Component
{
    CalloutSpacer? _spacer;

    /// <summary>Whether the text has a background, behind which nothing can be read.</summary>
    public bool IsOpaque { get; init; }

    /// <summary>Whether the text keeps its place, whatever else is there.</summary>
    public bool Stays { get; init; }

    /// <summary>Whether opaque text covers this one. Only for text that stays and isn't opaque itself.</summary>
    public bool IsCovered { get; internal set; }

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
