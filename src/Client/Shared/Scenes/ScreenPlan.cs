using Mirel.Engine;
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>What a screen is made of, and what happens around it.</summary>
public sealed class ScreenPlan(SceneCodes code, IEnumerable<ObjectTemplate> userInterface)
{
    readonly List<Func<Component>> _scripts = [];
    Func<IBackData>? _back;

    public SceneCodes Code { get; } = code;
    internal List<ObjectTemplate> UserInterface { get; } = [.. userInterface];
    internal List<ObjectTemplate> Backgrounds { get; } = [];
    internal List<ObjectTemplate> WorldThings { get; } = [];
    internal bool HasParts => UserInterface.Count + Backgrounds.Count + WorldThings.Count > 0;
    internal IBackData? BackData => _back?.Invoke();

    /// <summary>The screen uses the header that all screens share; see <see cref="Model.SharedSceneModel.ShowHeader"/>.</summary>
    public ScreenPlan Header()
    {
        UserInterface.Add(Presenter.ShareHeaderPresenter.Template);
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

    /// <summary>Runs before the screen is loaded and may lead elsewhere; see <see cref="PreloadStoryScript"/>.</summary>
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

    internal IEnumerable<Component> MakeScripts() => _scripts.Select(make => make());
}
