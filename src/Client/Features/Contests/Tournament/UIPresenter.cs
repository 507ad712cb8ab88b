/*
 * Drives the tournament screen from start to battle. OnStarted runs Initialize, which plays the
 * music, shows the header, loads the record and only then fills the view and its child presenters.
 * Whether the event is open is read once there and handed to all of them. The start button checks
 * the expiry again, hands the chosen contest to the quest starter and moves on to the party
 * screen.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Tournament;

namespace Tarvo.Presenter.Tournament;

/// <summary>The screen between two tournament rounds. It gets the player's progress from the server, and shows the next opponent.</summary>
public sealed class UIPresenter : BasePresenter
{
    /// <summary>
    /// Used for both the enemy and the start button, so that a quick double tap doesn't open two
    /// dialogs or start twice.
    /// </summary>
    const float TapInterval = .5f;

    [Inject]
    readonly Model.Tournament.SceneModel _sceneModel;

    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly UIView _view = new();

    public UIPresenter() => _view.Object.Add(this);

    protected override void OnStarted() => Initialize().Forget();

    /// <summary>Shows the header first: if the record can't be loaded, the player still needs the way back.</summary>
    async Task Initialize()
    {
        if (_eventSceneModel.GetCurrentEventSectionMaster is { } section)
            _bgmPlayer.Play(section.BGMAssetName, fadeWithSpecifiedEmptyBgm: true);
        _sharedSceneModel.ShowHeader(false, _eventSceneModel.EventMaster?.Name ?? "");
        _view.Signs.Logo.Initialize();
        await _sceneModel.GetTournamentTopData(reset: false);
        // The screen can be gone by the time the answer arrives, or the model can still lack its
        // data. The view's body then stays hidden, since only _view.Initialize shows it.
        if (IsGone || !_sceneModel.IsInitialized)
            return;

        var isOpen = !_eventSceneModel.IsFinished;
        _eventOpenSaveModel.AddEventCode(_eventSceneModel.EventCode);
        _view.Initialize(_sceneModel.CurrentEnemyUnitMasters.FirstOrDefault(), _sceneModel.CurrentQuestMaster, isOpen);
        _view.ScoreBoard.Initialize(isOpen);
        _view.RightSide.Initialize(isOpen);
        _view.StoryButton.Initialize(isOpen);
        _view.OnClickBattleInfoButtonAsObservable.FirstOfEach(TapInterval).Subscribe(_ => ShowEnemies()).AddTo(this);
        _view.OnClickStartButtonAsObservable.FirstOfEach(TapInterval).Subscribe(_ => OnStartCheck().Forget()).AddTo(this);
        // Awaited last, so the buttons already respond while the figure is being prepared.
        await _view.Figure.Initialize(isOpen);
    }

    void ShowEnemies()
    {
        _enemyDetailDialogModel.SetData(_sceneModel.CurrentEnemyUnitMasters, 0);
        ShowModelDialog(_enemyDetailDialogModel);
    }

    async Task OnStartCheck()
    {
        // The event can end while the screen is open, so the state read in Initialize isn't enough
        // here.
        if (_eventSceneModel.HasExpired)
            Utility.ShowToast(ExpiredNoticeView.Message, Object.Id);
        else if (_sceneModel is { CurrentQuestMaster: { } quest, CurrentTournament: { } record })
        {
            // The choice must be complete before the scene changes. Without a quest or a record, a
            // tap does nothing.
            await _questStarter.ChooseContest(quest, _sceneModel.CurrentQuest, record.CurrentLevel);
            LoadScene(SceneCodes.PartyEdit);
        }
    }
}
