/*
 * Runs the opening of a quest map from black screen to playable map, and later unlocks on request.
 * Initialize holds the screen and calls Open, which subscribes to the scene model, creates the
 * map, waits for the scene transition, shows rewards, plays the entrance and then the unlocking.
 * MapPresenter stays null when no map could be made, and the steps after that depend on this.
 * Derived classes can replace the models, the chapter, the map creation and the way out.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>Opens a quest map: first the land, then what the last battle has unlocked. Other kinds of maps derive from it.</summary>
public class UIPresenter : BasePresenter
{
    protected static readonly ObjectTemplate BadgePrefab = ObjectTemplate.Of<BadgePresenter>();
    static readonly ObjectTemplate _rewardItemDialogPrefab = ObjectTemplate.Of<RewardItemDialogPresenter>();

    readonly UIView _view;
    readonly UnitPreviewPresenter _sdObject = new();
    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.HardFirst);

    [Inject]
    readonly MainQuestMapModels _mainQuestMapModels;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    [Inject]
    readonly RequestReviewManager _requestReviewManager;

    /// <summary>
    /// True while one unlocking sequence runs; later callers wait for it to turn false.
    /// </summary>
    bool _isReleasing;

    public UIPresenter(UIView view)
    {
        _view = view;
        view.With(_firstTipsPresenter).Object.Add(this);
        view.SetSDObject(_sdObject.Object);
    }

    /// <summary>
    /// SceneModel is taken from here, so an override changes the scene model for the whole class
    /// too.
    /// </summary>
    protected virtual MainQuestMapModels Models => _mainQuestMapModels;
    protected Model.MainQuest.SceneModel SceneModel => Models.MainQuestSceneModel;
    protected MapPresenter? MapPresenter { get; set; }

    /// <summary>The player's figure.</summary>
    protected SceneObject SDObject => _sdObject.Object;

    /// <summary>The chapter whose map is shown.</summary>
    protected virtual QuestGroupMaster? Group => SceneModel.QuestGroupMaster;

    public virtual async Task Initialize()
    {
        Models.SharedSceneModel.SetCanUseBackKey(true);
        using var hold = HoldScreen();
        try
        {
            await Open();
        }
        finally
        {
            // Whatever has failed, the player must be able to see the screen and leave it.
            if (!IsGone)
                _view.HideMask();
        }
    }

    async Task Open()
    {
        _view.Initialize();
        // Skip(1) drops the first value, so only a later change of chapter loads the screen again.
        // The scroll position below is treated the same way.
        SceneModel.OnQuestGroupMasterObservable.Skip(1).Subscribe(group => OnQuestGroupMaster(group).Forget()).AddTo(this);
        SceneModel.OnFocusIconAbscissaObservable.Skip(1).Subscribe(_view.FocusScroll).AddTo(this);
        SceneModel.OnQuestReleaseCheckCommand.Subscribe(_ => PlayReleaseAnimations()).AddTo(this);
        _view.GoOnObservable.Subscribe(_ => MapPresenter?.NextIcon?.OnClickQuestButton()).AddTo(this);
        var group = Group;
        _view.ScentBox?.Initialize(group?.Code ?? "");
        SetCampaignButton(group?.CategoryCode);
        if (group is not null)
            _badgesSaveModel.AddQuestGroupCode(group.Code);
        // Kept now because the unlocking empties the code in the model, while the review request
        // at the end still needs it.
        var clearedQuestCode = SceneModel.ClearedQuestCode;
        await CreateQuestMap();
        ShowWayOn();
        await Wait.Until(() => !_sceneManager.IsLoading, Gone);
        // The title of a new chapter is torn off the map, and rewards appear over the map. Neither should be over a black screen.
        if (!_sceneManager.EndPreTransitionAnimation || SceneModel.RewardItemDialogData is not null)
            _view.HideMask();
        await Wait.Until(() => _sceneManager.EndPreTransitionAnimation, Gone);
        if (SceneModel.RewardItemDialogData is { } rewards)
        {
            // Emptied before the dialog is awaited, so the same rewards are not shown again when
            // the screen is next opened.
            SceneModel.SetRewardItemDialogData(null);
            await ShowDialogAsync(rewards, _rewardItemDialogPrefab);
        }

        // The mask goes first, or the message in Leave would appear over a black screen.
        if (MapPresenter is null)
        {
            _view.HideMask();
            await Leave();
            return;
        }

        // The clip only fades the mask; HideMask then switches its object off.
        await _view.PlayMapInAnimation();
        _view.HideMask();
        await MapPresenter.PlayMapInMotion();
        await PlayReleaseAnimationsAsync();
        if (Models is { IsEvent: false, IsEXBoss: false })
            ShowFirstTips();
        _requestReviewManager.RequestOnQuest(clearedQuestCode).Forget();
    }

    protected virtual async Task CreateQuestMap()
    {
        if (Group is not { } group)
            return;
        // Null if the template did not load, the view has gone, or the template holds no
        // MapPresenter. Open checks for this and calls Leave. Inactive objects are searched as
        // well.
        MapPresenter = (await _view.CreateQuestMap(group.MapAssetName))?.GetInChildren<MapPresenter>(inactive: true);
        if (MapPresenter is null)
        {
            Log.Error($"The map {group.MapAssetName} is missing.");
            return;
        }
        MapPresenter.SetIconBadges(BadgePrefab);
        MapPresenter.SetModels(Models);
        MapPresenter.Initialize(group, SDObject);
        SetBGM(group.MapBgmName);
        var hasTips = HasTips(group);
        _view.TipsButton?.SetActive(hasTips);
        if (hasTips)
            _view.TipsButton?.SetTipsKindCode(group.Code);
    }

    /// <summary>Called if there is no map. Tells the player, and goes back.</summary>
    protected virtual async Task Leave()
    {
        await ShowSimpleMessage("確認", "マップを開けませんでした。");
        LoadPrevScene();
    }

    /// <summary>
    /// An empty name hides the continue button, so no map and no next quest are handled alike.
    /// Called again after unlocking, since the next quest may have changed.
    /// </summary>
    void ShowWayOn() => _view.SetGoOn(MapPresenter?.NextIcon?.QuestMaster.MapDisplayName ?? "");

    bool HasTips(QuestGroupMaster group) => _tipsMasterModel.ExistsTipsMasterByKindCode(group.Code);

    /// <summary>
    /// An empty name and "test_bgm" both fall back to the common quest map music.
    /// </summary>
    protected void SetBGM(string bgmName) =>
        _bgmPlayer.Play(bgmName is "" or "test_bgm" ? BGMMasterModel.QUEST_MAP_BGM : bgmName, fadeWithSpecifiedEmptyBgm: true);

    /// <summary>
    /// Keeps campaigns that are open now and have quest content for this chapter's category.
    /// Without a category the list is empty.
    /// </summary>
    void SetCampaignButton(string? categoryCode)
    {
        _view.CampaignButton?.Initialize(masters =>
            categoryCode is null
                ? []
                :
                [
                    .. masters
                        .GetNowOpenCampaignMasters()
                        .Where(campaign =>
                            masters.HasMatchingContent(campaign, content => content.IsQuestCampaign && content.KindCode == categoryCode)
                        ),
                ]
        );
        _view.CampaignButton?.SetDisableButton(true);
    }

    // --- unlocking

    void PlayReleaseAnimations() => PlayReleaseAnimationsAsync().Forget();

    /// <summary>One sequence at a time. Others wait until it is over.</summary>
    async Task PlayReleaseAnimationsAsync()
    {
        if (MapPresenter is null)
            return;
        // Taken before the wait, so the screen is also held while this call queues behind another
        // sequence.
        using var hold = HoldScreen();
        if (_isReleasing)
            await Wait.While(() => _isReleasing, Gone);
        _isReleasing = true;
        try
        {
            // The cleared quest's own unlocking comes first, and its code is emptied so that the
            // next call does not replay it. The two steps below run on every call, with or without
            // a cleared quest.
            if (SceneModel.ClearedQuestCode.Length > 0)
            {
                await MapPresenter.PlayReleaseAnimation();
                SceneModel.SetClearedQuestCode("");
            }
            await MapPresenter.ReleaseQuestsOnMapEnter();
            await MapPresenter.ReleaseAnimAfterQuests();
            ShowWayOn();
        }
        finally
        {
            // Reset even when an animation fails or is cancelled, or waiting callers would never
            // go on.
            _isReleasing = false;
        }
    }

    /// <summary>Loads the screen again for another chapter, unless another transition is running.</summary>
    async Task OnQuestGroupMaster(QuestGroupMaster? questGroupMaster)
    {
        // After one frame, a transition started together with the change of chapter shows up in
        // IsLoading, and this one gives way to it.
        await Wait.NextFrame(Gone);
        if (questGroupMaster is not null && !_sceneManager.IsLoading)
            LoadScene(SceneCodes.MainQuest, addHistory: false, assetPaths: [questGroupMaster.MapAssetName + AssetSuffix.Template]);
    }

    /// <summary>Shows the chapter's own tips first, and those about hard quests once there is one to play.</summary>
    void ShowFirstTips()
    {
        // At most one of the two is shown per opening. If the chapter has unseen tips, those about
        // hard quests have to wait for a later visit, even when the quest that releases the first
        // hard one is already cleared.
        if (Group is { } group && HasTips(group) && !_firstTipsPresenter.IsTipsOpened(group.Code))
        {
            _firstTipsPresenter.SetTipsKind(TipsEnum.TIPS_KIND.Campaign);
            _firstTipsPresenter.ShowTips(group.Code);
        }
        else if (
            !_firstTipsPresenter.IsTipsOpened()
            && Models.QuestMasterModel.GetFirstHardQuestMaster() is { } hard
            && Models.QuestModel.IsSelectQuestsAllCleared([hard.ReleaseQuestCode])
        )
            _firstTipsPresenter.ShowTips();
    }
}
