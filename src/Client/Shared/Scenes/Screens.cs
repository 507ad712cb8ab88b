using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>
/// All screens of the game. Features add what they have built; any other opens a plain screen with its title and the way back.
/// </summary>
public static class Screens
{
    static readonly Dictionary<SceneCodes, ScreenPlan> _plans = [];
    static readonly ScreenPlan _plain = new(default, [ObjectTemplate.Of<PlainScreenPresenter>()]);
    static Func<IBackData>? _backOfOthers;
    static bool _gathered;

    public static ScreenPlan Add(SceneCodes code, params ReadOnlySpan<ObjectTemplate> userInterface)
    {
        var plan = new ScreenPlan(code, userInterface.ToArray());
        return _plans.TryAdd(code, plan) ? plan : throw new ArgumentException($"The screen {code} was added twice.");
    }

    /// <summary>Remembers the screens that have nothing of their own for the way back.</summary>
    public static void BackOfOthers<T>()
        where T : class, IBackData => _backOfOthers = static () => Stage.Current.Shared.Get<T>();

    internal static IEnumerable<ScreenPlan> Plans
    {
        get
        {
            Gather();
            return _plans.Values;
        }
    }

    /// <summary>False while the screen only has the plain page.</summary>
    public static bool IsBuilt(SceneCodes code) => Plans.Any(plan => plan.Code == code && plan.HasParts);

    internal static IBackData? BackOf(SceneCodes code) => _plans.GetValueOrDefault(code)?.BackData ?? _backOfOthers?.Invoke();

    static void Gather()
    {
        if (_gathered)
            return;
        _gathered = true;
        foreach (var type in typeof(Screens).Assembly.GetTypes())
            if (type is { IsClass: true, IsAbstract: false } && typeof(IScreenSource).IsAssignableFrom(type))
                ((IScreenSource)Activator.CreateInstance(type, nonPublic: true)!).AddScreens();
    }

    /// <summary>Makes all screens known to the running stage: their groups, titles and scenes.</summary>
    internal static void Open(Stage stage)
    {
        Gather();
        var setting = stage.Shared.Get<SceneSetting>();
        foreach (var (code, group, title) in ScreenTable.Rows)
        {
            var plan = _plans.GetValueOrDefault(code) is { HasParts: true } built ? built : _plain;
            if (setting.SceneGroups.Find(g => g.GroupName == group) is not { } scenes)
                setting.SceneGroups.Add(scenes = new SceneGroup(group));
            scenes.Scenes.Add(
                new ScenePrefabs
                {
                    Code = code.ToString(),
                    SceneName = title,
                    BGPrefabs = [.. plan.Backgrounds],
                    WorldPrefabs = [.. plan.WorldThings],
                    UIPrefabs = [.. plan.UserInterface],
                }
            );
            stage.Scenes.Register(code.ToString(), SceneSkeleton.Build);
        }
        stage.Scenes.Register(Mirel.MVRP.SceneLoadingManager.LOADING_SCENE_NAME, LoadingScene.Build);
    }
}
