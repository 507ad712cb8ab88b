namespace Mirel.Engine;

/// <summary>A component that positions or sizes objects before each picture.</summary>
public abstract class LayoutPart : Component
{
    /// <summary>Whether it runs from the leaves up, as sizes do that depend on content, or from the root down.</summary>
    internal abstract bool FromLeaves { get; }

    internal int Depth;

    /// <summary>Updates positions and sizes. Those that are already right cost nothing.</summary>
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
