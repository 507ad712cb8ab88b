using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>What a screen is made of, and what happens around it.</summary>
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

    /// <summary>The screen uses the header that all screens share; its presenter says what the header shows.</summary>
    public ScreenPlan Header()
    {
        UserInterface.Add(SharedParts.Header);
        return this;
    }

    /// <summary>Behind everything else.</summary>
    public ScreenPlan Background(params ReadOnlySpan<ObjectTemplate> templates)
    {
        Backgrounds.AddRange(templates);
        return this;
    }

    /// <summary>What stands before the world's camera, in world units.</summary>
    public ScreenPlan World(params ReadOnlySpan<ObjectTemplate> templates)
    {
        WorldThings.AddRange(templates);
        return this;
    }

    /// <summary>Runs before the screen is loaded and may lead elsewhere, as to a story that comes first.</summary>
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

    /// <summary>What the screen needs when the player comes back to it.</summary>
    public ScreenPlan Back<T>()
        where T : class, IBackData
    {
        _back = static () => Stage.Current.Shared.Get<T>();
        return this;
    }

    /// <summary>
    /// For a screen that takes up what it was left for, such as a list of places: the model notes it as the player leaves, and answers how to
    /// put it back. So it outlives other visits to the same screen.
    /// </summary>
    public ScreenPlan Keeps<TModel>(Func<TModel, Action> note)
        where TModel : class
    {
        _keeps.Add(() => note(Stage.Current.Shared.Get<TModel>()));
        return this;
    }

    /// <summary>
    /// What happens when the player comes to the screen anew, from the menu or by a link: the model forgets what was chosen before and takes
    /// up what the link is about. It is told the code of a shop, a gacha, an event …, or an empty one.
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

    /// <summary>The same where the server has to be asked first. The screen that is left is held meanwhile.</summary>
    public ScreenPlan OnEnter<TModel>(Func<TModel, string, Task> enter)
        where TModel : class =>
        OnEnter<TModel>(
            async (model, code) =>
            {
                await enter(model, code);
                return true;
            }
        );

    /// <summary>The same where the player may be turned away: false leaves them where they are.</summary>
    public ScreenPlan OnEnter<TModel>(Func<TModel, string, Task<bool>> enter)
        where TModel : class
    {
        _onEnter.Add(code => enter(Stage.Current.Shared.Get<TModel>(), code));
        return this;
    }

    /// <summary>The addresses of the assets that are loaded on the way in; asked after <c>OnEnter</c>, with the same code.</summary>
    public ScreenPlan Assets<TModel>(Func<TModel, string, IEnumerable<string>> paths)
        where TModel : class
    {
        _assets = code => paths(Stage.Current.Shared.Get<TModel>(), code);
        return this;
    }

    /// <summary>For a screen whose content decides which help page it has: answers the page's name.</summary>
    public ScreenPlan Help<TModel>(Func<TModel, string> name)
        where TModel : class
    {
        _help = () => name(Stage.Current.Shared.Get<TModel>());
        return this;
    }

    internal IReadOnlyList<Action> Keep() => [.. _keeps.Select(static note => note())];

    /// <summary>Answers what has to be loaded; null when the player is turned away.</summary>
    internal async Task<IEnumerable<string>?> Enter(string code)
    {
        foreach (var enter in _onEnter)
            if (!await enter(code))
                return null;
        return _assets?.Invoke(code) ?? [];
    }

    internal IEnumerable<Component> MakeScripts() => _scripts.Select(make => make());
}
