using Mirel.MVRP;
using Tarvo.Model.Loading;
using LoadBGMode = Mirel.MVRP.SceneLoadingManager.LoadBGMode;

namespace Tarvo.Shared;

/// <summary>
/// Changes screens, one at a time. Meanwhile it blocks taps, loads the assets that the next screen requires, and saves the state of the
/// current one for the way back.
/// </summary>
public sealed class SceneManager : Mirel.MVRP.SceneManager
{
    const string FailureMessage = "画面を開けませんでした。\nタイトルへ戻ります。";

    [Inject]
    readonly AssetLoaderModel _assetLoaderModel;

    [Inject]
    readonly PrevSceneRequiredController _prevSceneRequiredController;

    int _change;
    bool _isEntering;

    /// <summary>Blocks all taps while it is active.</summary>
    public required SceneObject TapGuard { get; init; }

    /// <summary>Whether a screen change of this manager is running. Further ones are ignored.</summary>
    public new bool IsLoading { get; private set; }

    /// <summary>The screen that is shown or being loaded.</summary>
    public SceneCodes CurrentSceneCode
    {
        get => _sceneSetting.CurrentSceneCode;
        private set => _sceneSetting.CurrentSceneCode = value;
    }

    public void OnAwakeTitle() => CurrentSceneCode = SceneCodes.Title;

    /// <summary>Returns the title of the current screen.</summary>
    public string GetTitleName() => _sceneSetting.FindScene(CurrentSceneCode.ToString())?.SceneName ?? "";

    public async Task LoadScene(
        SceneCodes sceneCodeEnum,
        bool addHistory = true,
        IEnumerable<string>? assetPaths = null,
        bool drawTips = true,
        bool showOverlayLoading = false,
        LoadBGMode loadBGMode = LoadBGMode.BLACK,
        string sceneValue = "",
        bool customAddHistory = false
    )
    {
        if (IsLoading)
        {
            // The way back to the title screen is never ignored, only delayed.
            if (sceneCodeEnum == SceneCodes.Title)
                await ReturnToTitle();
            return;
        }
        await Change(async () =>
        {
            if (addHistory && !customAddHistory)
                _prevSceneRequiredController.AddPrevSceneRequiredData(SceneCodeStringToEnum(ActiveSceneCode));
            if (sceneCodeEnum == SceneCodes.Title && CurrentSceneCode is not (SceneCodes.Title or SceneCodes.Download))
            {
                using var hold = ScreenHolds.Current.Loading(Gone);
                await UpdateTotalPower();
            }
            CurrentSceneCode = sceneCodeEnum;
            SetLoader(drawTips, showOverlayLoading, sceneValue);
            await LoadScene(sceneCodeEnum, addHistory, () => _assetLoaderModel.SetLoadAssetPaths(assetPaths), loadBGMode, sceneValue);
            if (sceneCodeEnum == SceneCodes.Home)
                ClearHistory();
        });
    }

    /// <summary>Opens a screen once its feature has prepared it for the code (<c>OnEnter</c>). False if the player stays here.</summary>
    public async Task<bool> EnterScene(SceneCodes screen, string code = "", string sceneValue = "", bool addHistory = true)
    {
        // Record the state first: the current screen may share its model with the next one.
        if (_isEntering || !CustomTimingAddPrevSceneRequiredData())
            return false;
        IEnumerable<string>? assetPaths = [];
        _isEntering = true;
        try
        {
            using var hold = ScreenHolds.Current.Screen(Gone);
            if (ScreenCatalog.Current.PlanOf(screen) is { } plan)
                assetPaths = await plan.Enter(code);
        }
        finally
        {
            _isEntering = false;
        }
        if (assetPaths is null || IsGone || IsLoading)
            return false;
        await LoadScene(screen, addHistory, assetPaths, sceneValue: sceneValue, customAddHistory: true);
        return true;
    }

    /// <summary>Goes back by one screen, or further.</summary>
    public async Task LoadPrevScene(
        int pageCount = 0,
        IEnumerable<string>? assetPaths = null,
        bool drawTips = true,
        bool showOverlayLoading = false,
        LoadBGMode loadBGMode = LoadBGMode.BLACK
    )
    {
        if (IsLoading)
            return;
        if (pageCount >= _sceneSetting.SceneHistories.Count)
        {
            Log.Error("pageCountが履歴数を超えているためHomeに戻ります");
            await LoadScene(SceneCodes.Home);
            return;
        }
        var target = _sceneSetting.SceneHistories[pageCount].Code;
        if (!_prevSceneRequiredController.UseRequiredData(target, pageCount))
        {
            Log.Error("遷移先が掲載期間外のためHomeに戻ります");
            await LoadScene(SceneCodes.Home, addHistory: false);
            return;
        }
        await Change(async () =>
        {
            SetLoader(drawTips, showOverlayLoading, GetPrevSceneValue(pageCount));
            CurrentSceneCode = target;
            await LoadPrevScene(pageCount, () => _assetLoaderModel.SetLoadAssetPaths(assetPaths), loadBGMode);
        });
    }

    void SetLoader(bool drawTips, bool showOverlayLoading, string sceneValue)
    {
        _assetLoaderModel.SetDrawTips(drawTips);
        _assetLoaderModel.SetShowOverlayLoading(showOverlayLoading);
        _assetLoaderModel.SetTargetEventCode(sceneValue);
    }

    /// <summary>Runs a screen change with taps blocked. Unblocks them however it ends.</summary>
    async Task Change(Func<Task> run)
    {
        var change = ++_change;
        (IsLoading, TapGuard.Active) = (true, true);
        try
        {
            await run();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            if (change == _change)
                Recover().Forget();
            throw;
        }
        finally
        {
            if (IsLeft)
                FreeAfterLoading(change).Forget();
            else
                Free(change);
        }
    }

    void Free(int change)
    {
        if (change == _change && !IsGone)
            (IsLoading, TapGuard.Active) = (false, false);
    }

    /// <summary>Keeps this scene blocked, since it is about to be unloaded. Unblocks it only if the loading scene fails first.</summary>
    async Task FreeAfterLoading(int change)
    {
        await Wait.While(static () => Mirel.MVRP.SceneLoadingManager.IsLoading, Gone);
        Free(change);
    }

    /// <summary>
    /// Reports the failure and returns to the title screen, since the previous screen may be gone. A failed call to the server has its own
    /// message, which leads on.
    /// </summary>
    async Task Recover()
    {
        await Wait.Until(() => !DialogManager.IsShowError, Gone);
        if (!IsLoading && CurrentSceneCode != SceneCodes.Title)
            await DialogManager.ShowSimpleNetworkErrorMessage("", FailureMessage);
    }

    protected override void OnFirstScreenFailed(Exception error)
    {
        Log.Exception(error);
        Recover().Forget();
    }

    /// <summary>Called when a scene couldn't be loaded and the previous one is gone. Reports it on the title screen.</summary>
    internal static void OnLoadFailed(string sceneName, Exception error)
    {
        if (sceneName == nameof(SceneCodes.Title))
            return;
        Stage.Current.Shared.Get<SceneSetting>().CurrentSceneCode = SceneCodes.Title;
        Mirel.MVRP.SceneLoadingManager.LoadScene(nameof(SceneCodes.Title), LoadBGMode.BLACK);
        DialogManager.Tell("", FailureMessage).Forget();
    }

    /// <summary>Returns to the title screen once no other change is running, whichever scene is active by then.</summary>
    internal static async Task ReturnToTitle()
    {
        var wish = Stage.Current.Shared.Get<TitleWish>();
        if (wish.IsWaiting)
            return;
        wish.IsWaiting = true;
        try
        {
            SceneManager? manager = null;
            await Wait.Until(() =>
                !Mirel.MVRP.SceneLoadingManager.IsLoading
                && (manager = Stage.Current.Scenes.Active.FindAny<SceneManager>()) is { IsGone: false, IsLoading: false }
            );
            wish.IsWaiting = false;
            await manager!.LoadScene(SceneCodes.Title);
        }
        finally
        {
            wish.IsWaiting = false;
        }
    }

    /// <summary>Returns to the title screen after a reported failure: at once, even if a change to another screen hangs.</summary>
    internal static void GiveUpForTitle()
    {
        if (Stage.Current.Scenes.Active.FindAny<SceneManager>() is not { } manager)
        {
            ReturnToTitle().Forget();
            return;
        }
        manager.SetIsLoadingForcibly(false);
        manager.LoadScene(SceneCodes.Title).Forget();
    }

    sealed class TitleWish
    {
        public bool IsWaiting;
    }

    internal void MakeFirstScreen(string code)
    {
        if (_sceneSetting.FindScene(code) is not { } screen)
            return;
        Make(screen.BGPrefabs, SceneParent.BGCanvas);
        Make(screen.WorldPrefabs, SceneParent.WorldCamera);
        Make(screen.UIPrefabs, SceneParent.UICanvas);

        static void Make(List<ObjectTemplate> templates, SceneParent under)
        {
            foreach (var template in templates)
                Mirel.MVRP.SceneManager.Make(template, GetSceneParentObj(under)!);
        }
    }

    // --- the way back

    protected override void AddSceneHistory(string sceneValue)
    {
        base.AddSceneHistory(sceneValue);
        _prevSceneRequiredController.Attach(_sceneSetting.SceneHistories[0]);
    }

    /// <summary>
    /// For screens that change their own model before they leave: call this first, change the model, then load with
    /// <c>customAddHistory</c>. Returns false while a change is running.
    /// </summary>
    public bool CustomTimingAddPrevSceneRequiredData()
    {
        if (IsLoading)
            return false;
        _prevSceneRequiredController.AddPrevSceneRequiredData(SceneCodeStringToEnum(ActiveSceneCode));
        return true;
    }

    /// <summary>Returns the screen at this place of the history, from 0 for the previous one; null if the history is shorter.</summary>
    public SceneCodes? BackAt(int pageCount) => _sceneSetting.SceneHistories.ElementAtOrDefault(pageCount)?.Code;

    /// <summary>Restores the models for the screen at this place of the history. False if there is none or it isn't available.</summary>
    public bool PrepareBack(int pageCount) =>
        BackAt(pageCount) is { } code && _prevSceneRequiredController.UseRequiredData(code, pageCount);

    public void UpdatePrevSceneQuestMaster(int pageCount, QuestMaster questMaster) =>
        _prevSceneRequiredController.UpdatePrevSceneQuestMaster(pageCount, questMaster);

    public void UpdatePrevSceneTowerDTO(int pageCount, TowerDTO towerDTO) =>
        _prevSceneRequiredController.UpdatePrevSceneTowerDTO(pageCount, towerDTO);

    /// <summary>For use after a reported failure: allows the next screen change, even if another one still hangs.</summary>
    public void SetIsLoadingForcibly(bool isLoading)
    {
        _change++;
        IsLoading = isLoading;
        TapGuard.Active &= isLoading;
    }

    // --- assets of changes within a group; the loading scene loads its own

    protected override async Task PreSceneTransition()
    {
        await base.PreSceneTransition();
        // Show the spinner: the screen is empty between two screens, and a distant server may take its time.
        using var hold = ScreenHolds.Current.Loading(Gone);
        foreach (var path in _assetLoaderModel.RequiresLoadAssetPaths)
            _assetLoaderModel.AddLoadedAssetPaths(path, await AssetLoads.LoadOrTell(path, Gone));
        // The player may have left meanwhile, and this screen doesn't belong in the next scene.
        Gone.ThrowIfCancellationRequested();
    }

    // --- pausing and quitting

    protected override void OnAppPaused(bool paused) => Report().Forget();

    protected override void OnEnabled() => Object.Stage!.Quitting += ReportAtTheEnd;

    protected override void OnDisabled() => Stage.Current.Quitting -= ReportAtTheEnd;

    void ReportAtTheEnd(List<Task> tasks) => tasks.Add(Report());

    Task Report() => CurrentSceneCode == SceneCodes.Title ? Task.CompletedTask : UpdateTotalPower();

    /// <summary>Ignores errors: the player can go on without this report.</summary>
    static async Task UpdateTotalPower()
    {
        try
        {
            await ScreenCatalog.Current.Get<ITotalPowerReport>().UpdateTotalPower();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
