using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;
using LoadBGMode = Mirel.MVRP.SceneLoadingManager.LoadBGMode;

namespace Tarvo.Shared;

/// <summary>
/// Plays the tutorial's steps, and outlives the scenes that they lead through. Most steps run twice: first to prepare and open a screen,
/// then, called by that screen, to talk on it.
/// </summary>
sealed partial class TutorialDirector : Component
{
    /// <summary>The seal that the player finds in the third story.</summary>
    public const string NEW_SEAL_CODE = "seal_0000_0008";
    public const string TARGET_QUEST_CODE = "quest_tutorial_1_0001";
    public const string TARGET_GACHA_CODE = "gacha_9999_0001";

    /// <summary>The screen that a step leads to. A step without one stays where it is.</summary>
    sealed record NextScreen(SceneCodes Code)
    {
        public IReadOnlyList<string>? AssetPaths { get; init; }
        public bool ShowOverlayLoading { get; init; }
        public LoadBGMode Background { get; init; } = LoadBGMode.BLACK;
    }

    [Inject]
    readonly TutorialStateModel _state;

    [Inject]
    readonly TutorialAggregationModel _data;

    [Inject]
    readonly AttributionManager _attribution;

    readonly TutorialCoverView _cover = new();
    readonly TutorialOverlay _overlay;
    readonly TutorialFocus _focus = new();
    CancellationTokenSource? _step;

    public TutorialDirector()
    {
        Talk = new TutorialTalk
        {
            SceneBegins = _focus.OutFocus,
            Focus = Focus,
            Ended = EndSceneAction,
        };
        _overlay = new TutorialOverlay { IsScreenCovered = () => Talk.IsShaded };
        Talk.IsHeld = () => _overlay.IsNetworkError;
        this.Put(_cover, Talk, _focus, _overlay).Named("Tutorial");
    }

    public TutorialTalk Talk { get; }

    /// <summary>Whether the last step is done. The shade may still be fading.</summary>
    public bool IsOver { get; private set; }

    // Each scene has managers of its own.
    static SceneManager? Scenes => Stage.Current.Scenes.Active.FindAny<SceneManager>();
    static DialogManager Dialogs => Stage.Current.Scenes.Active.FindAny<DialogManager>()!;

    static bool IsOn(SceneCodes screen) => Scenes?.ActiveSceneCode == screen.ToString();

    public void ShowUnderDialogTapGuard() => _cover.IsGuarded = true;

    void HideUnderDialogTapGuard() => _cover.IsGuarded = false;

    public void Advance()
    {
        _state.SetNextState();
        NextTutorial().Forget();
    }

    /// <summary>Runs the current step, and cancels the previous run if it is still waiting.</summary>
    public async Task NextTutorial()
    {
        try
        {
            await RunStep(Tasks.Renew(ref _step, Gone).Token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // The guards block all taps, and nothing else continues the tutorial. The title resumes it.
            Log.Exception(error);
            await DialogManager.ShowSimpleNetworkErrorMessage("エラー", "チュートリアルを続けられませんでした。\nタイトルへ戻ります。");
        }
    }

    async Task RunStep(CancellationToken token)
    {
        await UntilScreenStands(token);
        _attribution.TutorialState(_state.CurrentState.ToString());
        if (await Step(token) is not { } next)
            return;
        await Wait.NextFrame(token);
        await UntilScreenStands(token);
        await Scenes!.LoadScene(next.Code, addHistory: false, next.AssetPaths, drawTips: false, next.ShowOverlayLoading, next.Background);
    }

    async Task<NextScreen?> Step(CancellationToken token) =>
        _state.CurrentState switch
        {
            STATE.START => GoOn(),
            STATE.SCENARIO_1 or STATE.SCENARIO_2 => Scenario(),
            STATE.DIRECTION_BATTLE => GetNextScene(),
            STATE.PARTY_EDIT => PartyEdit(),
            STATE.BATTLE => Battle(),
            STATE.SCENARIO_3 => await Scenario3(token),
            STATE.PICTORIAL_BOOK => await PictorialBook(token),
            STATE.PLAYER_NAME => await PlayerName(token),
            STATE.AFTER_PLAYER_NAME => AfterPlayerName(),
            STATE.DOWNLOAD => await Download(token),
            STATE.GACHA => await Gacha(token),
            _ => await Finish(token),
        };

    /// <summary>Returns the current state's screen; null for the battle, the download and the gacha, which choose their own.</summary>
    NextScreen? GetNextScene() =>
        _state.CurrentState switch
        {
            STATE.SCENARIO_1 or STATE.SCENARIO_2 => new(SceneCodes.Scenario),
            STATE.DIRECTION_BATTLE => new(SceneCodes.DirectionBattle),
            STATE.PARTY_EDIT => new(SceneCodes.PartyEdit),
            STATE.PICTORIAL_BOOK or STATE.PLAYER_NAME or STATE.AFTER_PLAYER_NAME => new(SceneCodes.SealPictorialBook),
            _ => null,
        };

    /// <summary>Ends a step that is done without another screen.</summary>
    NextScreen? GoOn()
    {
        Advance();
        return null;
    }

    /// <summary>Ends a step with its state's talk, which leads on when it ends.</summary>
    NextScreen? StartTalk()
    {
        Talk.StartTalkScene().Forget();
        return null;
    }

    static Task UntilScreenStands(CancellationToken token)
    {
        return Stands() ? Task.CompletedTask : Wait.Until(Stands, token);

        static bool Stands() => !Mirel.MVRP.SceneLoadingManager.IsLoading && Scenes is { IsLoading: false, NowLoading: false };
    }

    /// <summary>Repeats a step's calls until they succeed. The player first reads the message about each failure.</summary>
    /// <exception cref="OperationCanceledException">The message has led to the title, or to a screen that runs the step again.</exception>
    static async Task Insist(Func<Task> calls, CancellationToken token)
    {
        while (true)
        {
            try
            {
                await calls();
                token.ThrowIfCancellationRequested();
                return;
            }
            catch (ConnectionErrorException error)
            {
                Log.Error(error.Message);
            }
            await UntilFailureIsRead(token);
        }
    }

    static async Task UntilFailureIsRead(CancellationToken token)
    {
        await Wait.Delay(500, unscaled: true, token);
        await UntilScreenStands(token);
        await Wait.While(static () => Dialogs.IsShowAnyDialog(), token);
        await Wait.Frames(2, token);
        await UntilScreenStands(token);
    }
}
