namespace Mirel.Engine;

/// <summary>Top-level objects that are loaded and unloaded together, with the services for their components.</summary>
public sealed class Scene
{
    readonly List<SceneObject> _roots = [];

    internal Scene(string name, Stage stage) => (Name, Stage) = (name, stage);

    public string Name { get; }
    public Stage Stage { get; }
    public IReadOnlyList<SceneObject> Roots => _roots;
    public bool IsGone { get; internal set; }

    /// <summary>Injected into everything that is created while this scene is active.</summary>
    public IServiceProvider? Services { get; set; }

    /// <summary>Adds an object to the top level of this scene.</summary>
    public SceneObject Place(SceneObject root)
    {
        root.EnterScene(this);
        return root;
    }

    public T? FindAny<T>(bool inactive = false)
        where T : class => _roots.Select(r => r.GetInChildren<T>(inactive)).FirstOrDefault(f => f is not null);

    /// <summary>Finds the first object with this name, active or not.</summary>
    public SceneObject? Find(string name) => _roots.Select(r => r.Name == name ? r : r.FindDeep(name)).FirstOrDefault(f => f is not null);

    internal void Insert(SceneObject root) => _roots.Add(root);

    internal void Remove(SceneObject root) => _roots.Remove(root);
}
