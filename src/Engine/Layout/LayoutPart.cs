namespace Mirel.Engine;

/// <summary>A part that places or sizes objects before each picture.</summary>
public abstract class LayoutPart : Component
{
    /// <summary>Sizes come from the leaves up, places from the root down.</summary>
    internal abstract bool FromLeaves { get; }

    internal int Depth;

    /// <summary>Brings everything to where it belongs; what is there already costs nothing.</summary>
    internal abstract void Arrange();

    protected internal override void OnEnabled() => Object.Stage!.Layouts.Add(this);

    protected internal override void OnDisabled() => Stage.Current.Layouts.Remove(this);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Invalidate();
    }
}
