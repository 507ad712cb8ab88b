/*
 * Prepares and opens the screens for the stories, the party, the battle and the album, and starts
 * the talks on them. A step method fills the models first and returns the screen for RunStep to
 * load, or returns null when it has started a talk or moved on. The same method runs again once
 * the screen stands, so it checks the active screen or the state's own sub-state to tell the two
 * runs apart. The battle takes part through ITutorialBattleGuide, which reads the battle state and
 * advances the tutorial.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

// The steps from the first story to the album.
sealed partial class TutorialDirector : ITutorialBattleGuide
{
    const float WhiteOutSeconds = 3;

    static readonly ObjectTemplate _newItemOverlay = ObjectTemplate.Of<NewItemOverlayPresenter>();

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly Model.PartyEdit.SceneModel _partySceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly CoreModel _battleCoreModel;

    [Inject]
    readonly Model.Battle.SceneModel _battleSceneModel;

    [Inject]
    readonly RequiresAssetPathCreator _requiresAssetPathCreator;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly Model.SealPictorialBook.SceneModel _bookSceneModel;

    BATTLE_STATE ITutorialBattleGuide.BattleState => _state.BattleState;

    SealMaster? NewSeal => _sealMasterModel.GetSealMaster(NEW_SEAL_CODE);

    void ITutorialBattleGuide.Next() => Advance();

    /// <summary>
    /// Looks the data up by the current state, so call it before the state moves on. A missing
    /// entry throws here instead of passing null to the models.
    /// </summary>
    T DataOf<T>()
        where T : class, ITutorialData =>
        _data.GetTutorialData<T>(_state.CurrentState)
        ?? throw new InvalidOperationException($"The tutorial's files hold nothing for {_state.CurrentState}.");

    NextScreen? Scenario()
    {
        BuildScenario();
        return GetNextScene();
    }

    void BuildScenario()
    {
        var story = DataOf<ScenarioTutorialData>();
        _storyModel.BuildTutorialScenes(
            SceneCodes.Home,
            story.StoryMasters,
            story.StorySceneMasters,
            story.StorySceneEffectMasters,
            null,
            null
        );
        // The guard that Battle puts up can still be there when the third story begins, and it
        // would block taps on the story.
        HideUnderDialogTapGuard();
    }

    NextScreen? PartyEdit()
    {
        if (IsOn(SceneCodes.PartyEdit))
            return StartTalk();
        // Starts with the empty party from the tutorial's files. AutoFormation replaces it later,
        // when the player has used the guide's button.
        _partyModel.AutoSetParty(DataOf<PartyEditTutorialData>().EmptyParty!);
        _partySceneModel.SetQuestMaster(_questMasterModel.GetQuestMaster(TARGET_QUEST_CODE));
        _partySceneModel.SetQuest(_questModel.GetQuestByCode(TARGET_QUEST_CODE));
        return GetNextScene();
    }

    NextScreen? Battle()
    {
        switch (_state.BattleState)
        {
            case BATTLE_STATE.BATTLE_START:
                // The recorded battle can answer only one command, the one that the guide asks for.
                ShowUnderDialogTapGuard();
                _autoBattleModel.Initialize(false, false, QuestEnum.TYPE.Hard);
                _battleCoreModel.CreateTutorialBattle(this);
                return new(SceneCodes.Battle) { AssetPaths = _requiresAssetPathCreator.GetAssetPaths(), ShowOverlayLoading = true };
            case BATTLE_STATE.AUTO_BATTLE or BATTLE_STATE.SEAL or BATTLE_STATE.SPECIAL_GAUGE:
                // The battle stands still during the talk. EndBattleTalk lets it continue, so each
                // talk started here must reach its end.
                _battleSceneModel.UpdatePause(isPause: true, isSuspend: false).Forget();
                return StartTalk();
            default:
                // In the remaining battle states there is nothing to open or say, and the battle
                // simply runs on.
                return null;
        }
    }

    async Task<NextScreen?> Scenario3(CancellationToken token)
    {
        switch (_state.Scenario3State)
        {
            case SCENARIO_3_STATE.SCENARIO:
                BuildScenario();
                // Named here because GetNextScene returns null for SCENARIO_3.
                return new(SceneCodes.Scenario);
            case SCENARIO_3_STATE.TRANSITION:
                await _cover.WhiteOut(WhiteOutSeconds, token);
                // Moves on before the album loads. When the album runs this step again, it reaches
                // the default case and presents the seal instead of whiting out once more.
                _state.SetNextState();
                SelectNewSeal();
                return new(SceneCodes.SealPictorialBook) { Background = Mirel.MVRP.SceneLoadingManager.LoadBGMode.WHITE };
            default:
                await PresentNewSeal(token);
                return GoOn();
        }
    }

    /// <summary>Presents the new seal on a white screen, then lets it fly to its place in the album.</summary>
    async Task PresentNewSeal(CancellationToken token)
    {
        await _cover.WhiteOut(0, token);
        var (dialogs, seal) = (Dialogs, NewSeal);
        var greeting = new NewItemOverlayData(new RewardItem2DTO { MainIcon = new() { SealMaster = seal } }, skippable: false)
        {
            IsTutorial = true,
        };
        var (dialog, _) = await dialogs.Show(greeting, _newItemOverlay);
        // The flight is loaded while the white still hides it. Only then does the white go, then
        // the greeting, and the seal flies last, so the player never sees it half loaded.
        var flight = _cover.PutUnderWhite(new SealInBookView());
        await flight.Load(seal?.FrontName ?? "");
        await _cover.FadeIn(0, token);
        dialogs.Hide(dialog);
        await flight.Play(FindFocusObject(STATE.PICTORIAL_BOOK, NEW_SEAL_CODE));
        flight.Object.Destroy();
    }

    /// <summary>Leads to the album, open at the new seal.</summary>
    NextScreen? Book()
    {
        SelectNewSeal();
        // Gives the album only in the states PICTORIAL_BOOK, PLAYER_NAME and AFTER_PLAYER_NAME, so
        // Book works only for those steps.
        return GetNextScene();
    }

    void SelectNewSeal() => _bookSceneModel.SelectSeal(NewSeal, forReverseLookup: false);

    async Task<NextScreen?> PictorialBook(CancellationToken token)
    {
        if (!IsOn(SceneCodes.SealPictorialBook))
            return Book();
        // Keeps taps from the album during the short wait, until the talk takes over.
        ShowUnderDialogTapGuard();
        await Wait.Delay(100, token: token);
        return TalkInPlaceOfGuard();
    }

    /// <summary>The guard stays up until the player has been asked about the download.</summary>
    NextScreen? AfterPlayerName()
    {
        if (!IsOn(SceneCodes.SealPictorialBook))
            return Book();
        ShowUnderDialogTapGuard();
        return StartTalk();
    }

    /// <summary>
    /// Also serves the gacha talks, which can begin with the guard still up from LeaveAndAdvance.
    /// </summary>
    NextScreen? TalkInPlaceOfGuard()
    {
        HideUnderDialogTapGuard();
        return StartTalk();
    }
}
