using System.Numerics;
using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>
/// Covers the screen, unloads the old scene, loads the next one, and removes the cover. It is in the scene "Loading", and runs in real
/// time, so that the player can leave a paused battle too.
/// </summary>
public class SceneLoadingManager : Component
{
    public const string LOADING_SCENE_NAME = "Loading";

    /// <summary>The longest time, in seconds, that the cover waits for the next screen to be painted.</summary>
    const double LongestRehearsal = 1;

    public enum LoadBGMode
    {
        BLACK,
        WHITE,
    }

    sealed record Request(string SceneToLoadName, LoadBGMode BGMode, Action? Loaded, Action? OnAfterFadeIn);

    /// <summary>State that outlives the loading scenes.</summary>
    sealed class Common
    {
        public bool LoadingInProgress;
        public Request? Current;
        public readonly Queue<Request> Waiting = [];
        public Scene? InitialScene;
    }

    static Common Shared => Stage.Current.Shared.Get<Common>();

    /// <summary>Whether a change through the loading scene has been requested and isn't over.</summary>
    public static bool IsLoading => Shared.LoadingInProgress;

    /// <summary>Whether the scene is about to be unloaded, together with anything opened in it.</summary>
    public static bool IsLeaving(Scene? scene) =>
        scene is null || scene.IsGone || (Shared.LoadingInProgress && Shared.InitialScene == scene);

    /// <summary>Raised when a change has failed half-way, with the screen that couldn't be loaded. The cover is still there.</summary>
    public static event Action<string, Exception>? Failed;

    /// <summary>Fades the whole loading screen.</summary>
    public CanvasGroup? LoadingScreenCanvasGroup { get; set; }

    /// <summary>Its width shows the progress.</summary>
    public SceneObject? LoadingBar { get; set; }
    public Graphic? LoadBGImage { get; set; }
    public float FadeAnimationDuration { get; set; } = 0.1f;

    /// <summary>The requested colour of the cover.</summary>
    protected static LoadBGMode BGMode => Shared.Current?.BGMode ?? LoadBGMode.BLACK;

    protected SceneLoad? LoadDestinationAsyncOperation { get; private set; }
    protected float LoadProgress { get; private set; }

    /// <summary>Requests a change of scene. A request made during another change waits for its turn.</summary>
    public static void LoadScene(
        string sceneName,
        LoadBGMode loadBGMode,
        Action? loadCompleteAction = null,
        Action? afterFadeInProcess = null
    )
    {
        Shared.Waiting.Enqueue(new(sceneName, loadBGMode, loadCompleteAction, afterFadeInProcess));
        if (!Shared.LoadingInProgress)
            StartNext();
    }

    static void StartNext()
    {
        var shared = Shared;
        if (!shared.Waiting.TryDequeue(out var request))
            return;
        (shared.LoadingInProgress, shared.Current) = (true, request);
        SceneManager.IsLoading = true;
        shared.InitialScene = Stage.Current.Scenes.Active;
        Start(request).Forget();
    }

    static async Task Start(Request request)
    {
        await Stage.Current.Scenes.Load(LOADING_SCENE_NAME).Completed;
        request.Loaded?.Invoke();
    }

    protected override void OnCreated()
    {
        InitiateLoad();
        LoadSequence().Forget();
    }

    protected virtual void InitiateLoad()
    {
        if (LoadingScreenCanvasGroup is { } group)
            group.Alpha = 0;
        SetBar(0);
    }

    async Task LoadSequence()
    {
        var shared = Shared;
        try
        {
            await FadeInAnimation();
            await UnloadOriginScenes();
            await UnloadUnusedAsset();
            await LoadDestinationScene();
            await DestinationSceneActivation();
            await FadeOutAnimation();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            SceneManager.IsLoading = false;
            Failed?.Invoke(shared.Current?.SceneToLoadName ?? "", error);
        }
        await UnloadSceneLoader();
        shared.LoadingInProgress = false;
        StartNext();
    }

    protected virtual async Task FadeInAnimation()
    {
        var request = Shared.Current!;
        if (LoadBGImage is { } image)
            image.Color = request.BGMode == LoadBGMode.WHITE ? new(1, 1, 1) : new(0, 0, 0);
        if (LoadingScreenCanvasGroup is { } group)
            await group.FadeTo(1, FadeAnimationDuration).Unscaled();
        request.OnAfterFadeIn?.Invoke();
    }

    protected virtual async Task UnloadOriginScenes()
    {
        if (Shared.InitialScene is { IsGone: false } origin)
            await Stage.Current.Scenes.Unload(origin);
        Shared.InitialScene = null;
    }

    protected virtual async Task UnloadUnusedAsset()
    {
        await Wait.NextFrame(Gone);
        await Stage.Current.Scenes.FreeUnused();
        await Wait.NextFrame(Gone);
        NativeHeap.Tidy();
    }

    protected virtual async Task LoadDestinationScene()
    {
        LoadDestinationAsyncOperation = Stage.Current.Scenes.Load(Shared.Current!.SceneToLoadName, activate: false);
        while (LoadDestinationAsyncOperation.Progress < 0.9f)
        {
            SetBar(ProgressOf(LoadDestinationAsyncOperation));
            await Wait.NextFrame(Gone);
        }
    }

    protected virtual async Task DestinationSceneActivation()
    {
        LoadDestinationAsyncOperation!.MayActivate = true;
        Stage.Current.Scenes.SetActive(await LoadDestinationAsyncOperation.Completed);
        await Tweens.To(() => LoadProgress, SetBar, 1, 0.1f).Unscaled().With(this);
        await Wait.Delay(200, unscaled: true, token: Gone);
        await Wait.While(() => SceneManager.IsLoading, Gone);
        var latest = Time.UnscaledNow + LongestRehearsal;
        await Wait.While(() => Stage.Current.IsRehearsing && Time.UnscaledNow < latest, Gone);
    }

    protected virtual async Task FadeOutAnimation()
    {
        if (LoadingScreenCanvasGroup is { } group)
            await group.FadeTo(0, FadeAnimationDuration).Unscaled();
    }

    protected virtual async Task UnloadSceneLoader()
    {
        if (Stage.Current.Scenes.Loaded.FirstOrDefault(s => s.Name == LOADING_SCENE_NAME) is { } loader)
            await Stage.Current.Scenes.Unload(loader);
    }

    /// <summary>Converts the progress of loading the scene to that of the whole change.</summary>
    protected virtual float ProgressOf(SceneLoad load) => load.Progress;

    /// <summary>Shows the progress, 0 to 1.</summary>
    protected virtual void SetBar(float progress)
    {
        LoadProgress = progress;
        if (LoadingBar?.Place is { } bar)
            bar.LocalScale = new Vector3(progress, 1, 1);
    }
}
