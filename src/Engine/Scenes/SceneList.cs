namespace Mirel.Engine;

/// <summary>The loaded scenes. Several can be loaded at once.</summary>
public sealed class SceneList
{
    readonly Stage _stage;
    readonly List<Scene> _loaded = [];
    readonly Dictionary<string, Action<Scene>> _builders = [];

    internal SceneList(Stage stage)
    {
        _stage = stage;
        Kept = new Scene("Kept", stage);
        Active = new Scene("", stage);
        _loaded.Add(Active);
    }

    /// <summary>Holds objects that outlive all scenes. It isn't in the list of loaded scenes.</summary>
    public Scene Kept { get; }

    /// <summary>Where new top-level objects go.</summary>
    public Scene Active { get; private set; }

    public IReadOnlyList<Scene> Loaded => _loaded;

    internal IEnumerable<Scene> All => _loaded.Append(Kept);

    /// <summary>Registers how to build the scene with this name.</summary>
    public void Register(string name, Action<Scene> build) => _builders[name] = build;

    /// <summary>Starts loading a scene in addition to the others.</summary>
    public SceneLoad Load(string name, bool activate = true, int priority = 0)
    {
        if (!_builders.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene '{name}'.");
        return new SceneLoad(_stage, name, build, activate);
    }

    public void SetActive(Scene scene)
    {
        if (scene.IsGone || !_loaded.Contains(scene))
            throw new InvalidOperationException($"Scene '{scene.Name}' isn't loaded.");
        Active = scene;
    }

    /// <summary>Destroys a scene's objects, and completes one frame later. If it was active, the earliest loaded one takes over.</summary>
    public async Task Unload(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray())
            root.Destroy();
        _loaded.Remove(scene);
        if (Active == scene)
            Active = _loaded.Count > 0 ? _loaded[0] : Add("");
        await Wait.NextFrame();
        scene.IsGone = true;
        (scene.Services as IDisposable)?.Dispose();
    }

    internal Scene Add(string name)
    {
        var scene = new Scene(name, _stage);
        // The first real scene replaces the empty one from the start.
        if (_loaded is [{ Name: "", Roots.Count: 0 } start])
        {
            _loaded.Remove(start);
            Active = scene;
        }
        _loaded.Add(scene);
        return scene;
    }

    /// <summary>Finds the first active object with this name in all scenes.</summary>
    public SceneObject? Find(string name) => FindWhere(o => o.Name == name);

    SceneObject? FindWhere(Func<SceneObject, bool> fits)
    {
        foreach (var scene in All)
        foreach (var root in scene.Roots)
            if (Search(root, fits) is { } found)
                return found;
        return null;
    }

    static SceneObject? Search(SceneObject at, Func<SceneObject, bool> fits)
    {
        if (!at.ActiveInTree)
            return null;
        if (fits(at))
            return at;
        foreach (var child in at.Children)
            if (Search(child, fits) is { } found)
                return found;
        return null;
    }

    /// <summary>Releases what is no longer used.</summary>
    public Task FreeUnused()
    {
        Freeing?.Invoke();
        return Wait.NextFrame();
    }

    /// <summary>Raised when caches should drop unused entries.</summary>
    public event Action? Freeing;
}

/// <summary>A scene that is being loaded. At a progress of 0.9 it is ready, and waits until it may be activated.</summary>
public sealed class SceneLoad
{
    readonly TaskCompletionSource<Scene> _done = new();

    internal SceneLoad(Stage stage, string name, Action<Scene> build, bool activate)
    {
        MayActivate = activate;
        Run(stage, name, build).Forget();
    }

    public float Progress { get; private set; }

    /// <summary>Holds the scene back while false.</summary>
    public bool MayActivate { get; set; }

    public Task<Scene> Completed => _done.Task;

    async Task Run(Stage stage, string name, Action<Scene> build)
    {
        try
        {
            await Wait.NextFrame();
            Progress = 0.9f;
            await Wait.Until(() => MayActivate);
            var scene = stage.Scenes.Add(name);
            build(scene);
            Time.SceneLoaded();
            Progress = 1;
            _done.TrySetResult(scene);
        }
        catch (Exception error)
        {
            _done.TrySetException(error);
        }
    }
}
