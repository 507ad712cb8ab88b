using Mirel.MVRP;
using Tarvo.Model.Loading;
using LoadBGMode = Mirel.MVRP.SceneLoadingManager.LoadBGMode;

namespace Tarvo.Shared;

/// <summary>
/// Leads from screen to screen: one change at a time, with the taps shut out meanwhile, the assets that the next screen can't be without,
/// and what the screen that is left will need when the player comes back.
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

    /// <summary>Shuts out all taps while it is switched on.</summary>
    public required SceneObject TapGuard { get; init; }

    /// <summary>A change that this manager has started is running; further wishes are dropped.</summary>
    public new bool IsLoading { get; private set; }

    /// <summary>The screen that is shown or on its way.</summary>
    public SceneCodes CurrentSceneCode
    {
        get => _sceneSetting.CurrentSceneCode;
        private set => _sceneSetting.CurrentSceneCode = value;
    }

    public void OnAwakeTitle() => CurrentSceneCode = SceneCodes.Title;

    /// <summary>Of the current screen.</summary>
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
            // The way back to the title is never refused, it only waits.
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

    /// <summary>Comes to a screen anew: its feature gets it ready for the code first (<c>OnEnter</c>). False when the player stays here.</summary>
    public async Task<bool> EnterScene(SceneCodes screen, string code = "", string sceneValue = "", bool addHistory = true)
    {
        // Recorded first: the screen that is left may share its model with the one that is entered.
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

    /// <summary>Runs one change with the taps shut out. However it ends, they are let in again.</summary>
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

    /// <summary>This scene is about to go, and takes no more wishes; unless the loading scene fails before.</summary>
    async Task FreeAfterLoading(int change)
    {
        await Wait.While(static () => Mirel.MVRP.SceneLoadingManager.IsLoading, Gone);
        Free(change);
    }

    /// <summary>
    /// What was shown may be gone already: only the title is a sure place. A failed call to the server is told by others, who then lead on.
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

    /// <summary>The scene of a screen couldn't be loaded and the one before is gone: the title comes, and there the player is told.</summary>
    internal static void OnLoadFailed(string sceneName, Exception error)
    {
        if (sceneName == nameof(SceneCodes.Title))
            return;
        Stage.Current.Shared.Get<SceneSetting>().CurrentSceneCode = SceneCodes.Title;
        Mirel.MVRP.SceneLoadingManager.LoadScene(nameof(SceneCodes.Title), LoadBGMode.BLACK);
        DialogManager.Tell("", FailureMessage).Forget();
    }

    /// <summary>Goes to the title as soon as no other change is running, from whatever scene is there by then.</summary>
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

    /// <summary>After a failure that the player has been told: at once, even if a change to another screen hangs.</summary>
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
    /// For screens that change their own model before they leave: record first, change, then load with <c>customAddHistory</c>. False while
    /// a change is running.
    /// </summary>
    public bool CustomTimingAddPrevSceneRequiredData()
    {
        if (IsLoading)
            return false;
        _prevSceneRequiredController.AddPrevSceneRequiredData(SceneCodeStringToEnum(ActiveSceneCode));
        return true;
    }

    /// <summary>The screen that going back so far leads to; null when the way back is shorter.</summary>
    public SceneCodes? BackAt(int pageCount) => _sceneSetting.SceneHistories.ElementAtOrDefault(pageCount)?.Code;

    /// <summary>Gets the models ready for the screen that going back so far leads to. False when there is none, or its time is over.</summary>
    public bool PrepareBack(int pageCount) =>
        BackAt(pageCount) is { } code && _prevSceneRequiredController.UseRequiredData(code, pageCount);

    public void UpdatePrevSceneQuestMaster(int pageCount, QuestMaster questMaster) =>
        _prevSceneRequiredController.UpdatePrevSceneQuestMaster(pageCount, questMaster);

    public void UpdatePrevSceneTowerDTO(int pageCount, TowerDTO towerDTO) =>
        _prevSceneRequiredController.UpdatePrevSceneTowerDTO(pageCount, towerDTO);

    /// <summary>After a failure that others have told: lets the next wish through, whatever still hangs.</summary>
    public void SetIsLoadingForcibly(bool isLoading)
    {
        _change++;
        IsLoading = isLoading;
        TapGuard.Active &= isLoading;
    }

    // --- assets, inside a group; the loading scene loads its own

    protected override async Task PreSceneTransition()
    {
        await base.PreSceneTransition();
        // Between two screens there is nothing to see, and what a distant server still has to send takes its time.
        using var hold = ScreenHolds.Current.Loading(Gone);
        foreach (var path in _assetLoaderModel.RequiresLoadAssetPaths)
            _assetLoaderModel.AddLoadedAssetPaths(path, await AssetLoads.LoadOrTell(path, Gone));
        // The player may have left meanwhile, and the next scene isn't the place for this screen.
        Gone.ThrowIfCancellationRequested();
    }

    // --- the run is interrupted or ends

    protected override void OnAppPaused(bool paused) => Report().Forget();

    protected override void OnEnabled() => Object.Stage!.Quitting += ReportAtTheEnd;

    protected override void OnDisabled() => Stage.Current.Quitting -= ReportAtTheEnd;

    void ReportAtTheEnd(List<Task> tasks) => tasks.Add(Report());

    Task Report() => CurrentSceneCode == SceneCodes.Title ? Task.CompletedTask : UpdateTotalPower();

    /// <summary>It is only a report: without a connection the player goes on all the same.</summary>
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
