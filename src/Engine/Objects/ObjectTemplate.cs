namespace Mirel.Engine;

/// <summary>A named recipe for a tree of objects. Copying it runs the recipe, so nothing is ever shared between two copies.</summary>
public sealed class ObjectTemplate(string name, Func<SceneObject> make)
{
    public string Name { get; } = name;

    /// <summary>A template of a single component, which builds whatever else it needs.</summary>
    public static ObjectTemplate Of<T>(string? name = null)
        where T : Component, new() => new(name ?? typeof(T).Name, static () => new T().Object);

    /// <summary>Builds the bare tree, for another template that wraps this one.</summary>
    public SceneObject Make() => make();

    /// <summary>Builds a new tree below the parent, or at the top of the active scene. Injects it before any of its hooks run.</summary>
    public SceneObject Copy(SceneObject? parent = null, bool active = true)
    {
        var copy = make();
        copy.Name = Name + "(Clone)";
        copy.Active = active;
        Injector.FillTree(copy, parent?.Scene);
        if (parent is not null)
            copy.SetParent(parent);
        else
            Stage.Current.Scenes.Active.Place(copy);
        return copy;
    }

    public T Copy<T>(SceneObject? parent = null, bool active = true)
        where T : class =>
        Copy(parent, active).GetInChildren<T>(inactive: true) ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");
}
