using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>Describes a screen: its templates, and what happens when the player enters and leaves it.</summary>
public sealed class ScreenPlan(SceneCodes code, IEnumerable<ObjectTemplate> userInterface)
{
    readonly List<Func<Component>> _scripts = [];
    readonly List<Func<string, Task<bool>>> _onEnter = [];
    readonly List<Func<Action>> _keeps = [];
    Func<string, IEnumerable<string>>? _assets;
    Func<IBackData>? _back;
    Func<string>? _help;

    public SceneCodes Code { get; } = code;
    internal List<ObjectTemplate> UserInterface { get; } = [.. userInterface];
    internal List<ObjectTemplate> Backgrounds { get; } = [];
    internal List<ObjectTemplate> WorldThings { get; } = [];
    internal IBackData? BackData => _back?.Invoke();
    internal string? HelpName => _help?.Invoke();

    /// <summary>Adds the header that all screens share. The screen's presenter sets its content.</summary>
    public ScreenPlan Header()
    {
        UserInterface.Add(SharedParts.Header);
        return this;
    }

    /// <summary>Adds templates behind everything else.</summary>
    public ScreenPlan Background(params ReadOnlySpan<ObjectTemplate> templates)
    {
        Backgrounds.AddRange(templates);
        return this;
    }

    /// <summary>Adds templates in front of the world's camera, in world units.</summary>
    public ScreenPlan World(params ReadOnlySpan<ObjectTemplate> templates)
    {
        WorldThings.AddRange(templates);
        return this;
    }

    /// <summary>Adds a script that runs before the screen is loaded and may lead elsewhere, such as to a story that comes first.</summary>
    public ScreenPlan PreLoad<T>()
        where T : PreLoadSceneScript, new()
    {
        _scripts.Add(() => new T { SceneCode = Code });
        return this;
    }

    /// <summary>Adds animations to the change to the screen; see <see cref="PreTransitionTemplates"/>.</summary>
    public ScreenPlan PreTransition<T>()
        where T : PreTransitionScript, new()
    {
        _scripts.Add(() => new T { SceneCode = Code });
        return this;
    }

    /// <summary>Sets the object that saves and restores the screen's state for the way back.</summary>
    public ScreenPlan Back<T>()
        where T : class, IBackData
    {
        _back = static () => Stage.Current.Shared.Get<T>();
        return this;
    }

    /// <summary>
    /// For a screen that resumes where the player left it, such as at a list of places. The function is called when the player leaves, and
    /// returns an action that restores the model's state. So the state survives other visits to the same screen.
    /// </summary>
    public ScreenPlan Keeps<TModel>(Func<TModel, Action> note)
        where TModel : class
    {
        _keeps.Add(() => note(Stage.Current.Shared.Get<TModel>()));
        return this;
    }

    /// <summary>
    /// Called when the player opens the screen from the menu or by a link, rather than by going back. The model forgets earlier choices and
    /// prepares itself for the code of a shop, a gacha, an event …, or for an empty one.
    /// </summary>
    public ScreenPlan OnEnter<TModel>(Action<TModel, string> enter)
        where TModel : class =>
        OnEnter<TModel>(
            (model, code) =>
            {
                enter(model, code);
                return Task.FromResult(true);
            }
        );

    /// <summary>The same for a model that calls the server first. The current screen is blocked meanwhile.</summary>
    public ScreenPlan OnEnter<TModel>(Func<TModel, string, Task> enter)
        where TModel : class =>
        OnEnter<TModel>(
            async (model, code) =>
            {
                await enter(model, code);
                return true;
            }
        );

    /// <summary>The same for a model that may refuse: if it returns false, the player stays on the current screen.</summary>
    public ScreenPlan OnEnter<TModel>(Func<TModel, string, Task<bool>> enter)
        where TModel : class
    {
        _onEnter.Add(code => enter(Stage.Current.Shared.Get<TModel>(), code));
        return this;
    }

    /// <summary>Sets the addresses of the assets to load before the screen. Called after <c>OnEnter</c>, with the same code.</summary>
    public ScreenPlan Assets<TModel>(Func<TModel, string, IEnumerable<string>> paths)
        where TModel : class
    {
        _assets = code => paths(Stage.Current.Shared.Get<TModel>(), code);
        return this;
    }

    /// <summary>For a screen whose help page depends on its content. The function returns the page's name.</summary>
    public ScreenPlan Help<TModel>(Func<TModel, string> name)
        where TModel : class
    {
        _help = () => name(Stage.Current.Shared.Get<TModel>());
        return this;
    }

    internal IReadOnlyList<Action> Keep() => [.. _keeps.Select(static note => note())];

    /// <summary>Returns the assets to load; null if the player has to stay on the current screen.</summary>
    internal async Task<IEnumerable<string>?> Enter(string code)
    {
        foreach (var enter in _onEnter)
            if (!await enter(code))
                return null;
        return _assets?.Invoke(code) ?? [];
    }

    internal IEnumerable<Component> MakeScripts() => _scripts.Select(make => make());
}
