namespace Mirel.Engine;

/// <summary>Puts trees together in one expression: <c>panel.Put(_icon, _name.Named("Name"))</c>.</summary>
public static class Parts
{
    /// <summary>Adds children to the component's object, in front of existing ones.</summary>
    public static T Put<T>(this T part, params ReadOnlySpan<SceneObject> children)
        where T : Component
    {
        part.Object.Put(children);
        return part;
    }

    /// <summary>Adds another component to the same object.</summary>
    public static T With<T>(this T part, Component other)
        where T : Component
    {
        part.Object.Add(other);
        return part;
    }

    public static T Named<T>(this T part, string name)
        where T : Component
    {
        part.Object.Name = name;
        return part;
    }

    public static T Hidden<T>(this T part, bool hidden = true)
        where T : Component
    {
        part.Object.Active = !hidden;
        return part;
    }

    /// <summary>Positions the component without leaving the expression.</summary>
    public static T Placed<T>(this T part, Action<Place> place)
        where T : Component
    {
        place(part.Place);
        return part;
    }
}
