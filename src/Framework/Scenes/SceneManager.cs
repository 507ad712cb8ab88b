using Mirel.Engine;
using Mirel.MVRP.View;

namespace Mirel.MVRP;

/// <summary>
/// Changes from one screen to the next: within the current scene if both belong to one group, otherwise through the loading scene. Each
/// scene has its own manager, which shows the first screen.
/// </summary>
public partial class SceneManager : Component
{
    /// <summary>Where a screen's templates go.</summary>
    public enum SceneParent
    {
        BGCanvas,
        WorldCamera,
        UICanvas,
    }

    /// <summary>Called once before the next change, with the requested screen.</summary>
    public delegate Task SceneExitEventHandler(string sceneCode, SceneCodes sceneCodeEnum);

    /// <summary>State that all managers of a run share.</summary>
    internal sealed class Common
    {
        public bool IsLoading;
        public readonly Dictionary<SceneParent, SceneObject> SceneParents = [];
    }

    static Common Shared => Stage.Current.Shared.Get<Common>();

    [Inject]
    protected readonly SceneSetting _sceneSetting;

    readonly Dictionary<string, PreLoadSceneScript> _preLoadSceneScripts = [];
    readonly Dictionary<string, PreTransitionScript[]> _preTransitionScripts = [];
    readonly List<SceneExitEventHandler> _sceneExitEventHandlers = [];

    /// <summary>True until the first screen of a scene has been shown; the loading scene waits for it.</summary>
    public static bool IsLoading
    {
        get => Shared.IsLoading;
        internal set => Shared.IsLoading = value;
    }

    /// <summary>The current screen.</summary>
    public string ActiveSceneCode { get; private set; } = "";

    /// <summary>The screen that is being loaded; empty if there is none.</summary>
    public string LoadingSceneCode { get; private set; } = "";

    /// <summary>False from the start of a change until its extra animations are over.</summary>
    public bool EndPreTransitionAnimation { get; private set; }

    /// <summary>Whether another scene is replacing this manager's, which only waits for the cover.</summary>
    protected bool IsLeft { get; private set; }

    public SceneGroup? ActiveGroup => _sceneSetting.FindGroupBySceneCode(ActiveSceneCode);

    /// <summary>Whether the loading scene is loaded.</summary>
    public bool NowLoading => Stage.Current.Scenes.Loaded.Any(s => s.Name == SceneLoadingManager.LOADING_SCENE_NAME);

    public static string USceneName => Stage.Current.Scenes.Active.Name;

    public static void RegisterSceneParent(SceneParent sceneParent, SceneObject parent) => Shared.SceneParents[sceneParent] = parent;

    public static SceneObject? GetSceneParentObj(SceneParent sceneParent) => Shared.SceneParents.GetValueOrDefault(sceneParent);

    protected override void OnCreated()
    {
        IsLoading = true;
        foreach (var script in Object.GetAllInChildren<PreLoadSceneScript>(inactive: true))
            _preLoadSceneScripts.Add(script.SceneCode.ToString(), script);
        foreach (var scripts in Object.GetAllInChildren<PreTransitionScript>(inactive: true).GroupBy(s => s.SceneCode))
            _preTransitionScripts.Add(scripts.Key.ToString(), [.. scripts]);
        GetActiveScene();
    }

    void GetActiveScene()
    {
        if (Stage.Current.Scenes.Loaded.FirstOrDefault(s => s.Name != SceneLoadingManager.LOADING_SCENE_NAME) is { } scene)
            ActiveSceneCode = scene.Name;
    }

    protected override void OnStarted() => StartFirstScreen().Forget();

    async Task StartFirstScreen()
    {
        try
        {
            await ShowFirstScreen();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            OnFirstScreenFailed(error);
        }
    }

    /// <summary>Called when the scene has been loaded, but its screen couldn't be shown.</summary>
    protected virtual void OnFirstScreenFailed(Exception error) => Log.Exception(error);

    async Task ShowFirstScreen()
    {
        EndPreTransitionAnimation = false;
        var shown = ViewComponentManager.ViewComponents.ToArray();
        var animators = Array.Empty<TransitionAnimator>();
        try
        {
            animators = MakeAdditionalTransitionComponents(
                await MakeAdditionalTransitionData(ActiveSceneCode, _sceneSetting.PrevSceneCode)
            );
            await InitAdditionalTransitionComponents(animators);
            shown = [.. ViewComponentManager.ViewComponents];
            await Phase<Interface.IViewComponentPrevShowTransition>(shown, static t => t.PrevShowTransition());
            await Task.WhenAll(shown.Select(v => v.ShowComponents()));
        }
        finally
        {
            // Whatever went wrong, the player mustn't be stuck behind the loading screen.
            IsLoading = false;
        }
        await StartAdditionalTransitionComponents(animators);
        EndPreTransitionAnimation = true;
        await Phase<Interface.IViewComponentAfterShowTransition>(shown, static t => t.AfterShowTransition());
    }

    /// <summary>Changes the screen. For another group, returns once the loading scene is requested, which does the rest.</summary>
    public async Task LoadScene(
        SceneCodes sceneCodeEnum,
        bool addHistory,
        Action? assetPreloadProcess = null,
        SceneLoadingManager.LoadBGMode loadBGMode = SceneLoadingManager.LoadBGMode.BLACK,
        string sceneValue = ""
    )
    {
        EndPreTransitionAnimation = false;
        _sceneSetting.PrevSceneCode = ActiveSceneCode;
        var code = sceneCodeEnum.ToString();
        await InvokeSceneExitHandlersAsync(code, sceneCodeEnum);
        if (_preLoadSceneScripts.TryGetValue(code, out var script))
        {
            (var redirected, addHistory) = await script.Run(sceneCodeEnum, addHistory);
            code = redirected.ToString();
        }
        var target = _sceneSetting.FindScene(code)
            ?? throw new InvalidOperationException($"No group has the screen {code}; it can't be loaded.");
        if (ActiveGroup is { } group && group.GroupName == _sceneSetting.FindGroupBySceneCode(code)!.GroupName && code != ActiveSceneCode)
            await Swap(target, addHistory, assetPreloadProcess, sceneValue);
        else
            await LoadThroughLoadingScene(code, addHistory, assetPreloadProcess, loadBGMode, sceneValue);
    }

    async Task LoadThroughLoadingScene(
        string code,
        bool addHistory,
        Action? assetPreloadProcess,
        SceneLoadingManager.LoadBGMode loadBGMode,
        string sceneValue
    )
    {
        LoadingSceneCode = code;
        var left = ViewComponentManager.ViewComponents.Where(v => !v.HideAfterOverlapping).ToArray();
        await Phase<Interface.IViewComponentPrevHideTransition>(left, static t => t.PrevHideTransition());
        SceneLoadingManager.LoadScene(code, loadBGMode, () => ActiveSceneCode = code, assetPreloadProcess);
        IsLeft = true;
        if (addHistory)
            AddSceneHistory(sceneValue);
        LoadingSceneCode = "";
    }

    protected async Task InvokeSceneExitHandlersAsync(string sceneCode, SceneCodes sceneCodeEnum)
    {
        // Clear the list first: a handler that fails mustn't keep the player here for ever.
        var handlers = _sceneExitEventHandlers.ToArray();
        _sceneExitEventHandlers.Clear();
        foreach (var handler in handlers)
            await handler(sceneCode, sceneCodeEnum);
    }

    public void AddSceneExitHandler(SceneExitEventHandler sceneExitEventHandler) => _sceneExitEventHandlers.Add(sceneExitEventHandler);

    /// <summary>Loads what the next screen needs, while neither screen is shown.</summary>
    protected virtual Task PreSceneTransition() => Task.CompletedTask;

    // --- the way back

    protected virtual void AddSceneHistory(string sceneValue) =>
        _sceneSetting.SceneHistories.Insert(0, new(SceneCodeStringToEnum(ActiveSceneCode), sceneValue));

    /// <summary>Skips this many entries of the history, and goes back to the next one.</summary>
    public Task LoadPrevScene(
        int pageCount,
        Action? assetPreloadProcess = null,
        SceneLoadingManager.LoadBGMode loadBGMode = SceneLoadingManager.LoadBGMode.BLACK
    ) => LoadScene(TakeHistory(pageCount).Code, false, assetPreloadProcess, loadBGMode);

    /// <summary>Returns the entry after this many others, and removes it with all newer ones.</summary>
    protected SceneHistory TakeHistory(int pageCount)
    {
        var entry = _sceneSetting.SceneHistories[pageCount];
        _sceneSetting.SceneHistories.RemoveRange(0, pageCount + 1);
        return entry;
    }

    /// <summary>The value of the screen that <see cref="LoadPrevScene"/> would go back to.</summary>
    public string GetPrevSceneValue(int pageCount) => _sceneSetting.SceneHistories[pageCount].Value;

    public void RemoveHistory(int pageCount) => TakeHistory(pageCount);

    public void ClearHistory() => _sceneSetting.SceneHistories.Clear();

    protected static SceneCodes SceneCodeStringToEnum(string sceneCode) =>
        Enum.TryParse<SceneCodes>(sceneCode, out var code) ? code : SceneCodes.Title;
}
