namespace Mirel.Engine;

/// <summary>Top-level objects that come and go together, with the services that their parts are given.</summary>
public sealed class Scene
{
    readonly List<SceneObject> _roots = [];

    internal Scene(string name, Stage stage) => (Name, Stage) = (name, stage);

    public string Name { get; }
    public Stage Stage { get; }
    public IReadOnlyList<SceneObject> Roots => _roots;
    public bool IsGone { get; internal set; }

    /// <summary>The scope from which everything made while this scene is active is filled.</summary>
    public IServiceProvider? Services { get; set; }

    /// <summary>Puts an object onto the stage, at the top level of this scene.</summary>
    public SceneObject Place(SceneObject root)
    {
        root.EnterScene(this);
        return root;
    }

    public T? FindAny<T>(bool inactive = false)
        where T : class => _roots.Select(r => r.GetInChildren<T>(inactive)).FirstOrDefault(f => f is not null);

    /// <summary>The first object of this name, switched on or not.</summary>
    public SceneObject? Find(string name) => _roots.Select(r => r.Name == name ? r : r.FindDeep(name)).FirstOrDefault(f => f is not null);

    internal void Insert(SceneObject root) => _roots.Add(root);

    internal void Remove(SceneObject root) => _roots.Remove(root);
}
