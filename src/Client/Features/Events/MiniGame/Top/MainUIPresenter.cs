/*
 * Fills MainUIView and reacts to its buttons. InitializeBeforeGetMiniGame puts dashes in place
 * while the season loads; InitializeAfterGetMiniGame replaces them and connects the buttons, so
 * taps before it do nothing. The handlers check the term again where a run or the story would
 * begin, since it can end while the screen is open. _isChangeScene is shared by the handlers and
 * shuts out taps during a start.
 */
using System.Globalization;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.MiniGameTop;
using Tarvo.Shared;
using Tarvo.View.MiniGameTop;

namespace Tarvo.Presenter.MiniGameTop;

/// <summary>Shows the period and the best score, with buttons for a run, the opening story and the tips.</summary>
public sealed class MainUIPresenter : BasePresenter
{
    const string CONFIRM_READ_STORY_DIALOG_DATA = "CONFIRM_READ_STORY_DIALOG_DATA";

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly MiniGameTerm _term;

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly NavigatorModel _navigatorModel;

    readonly MainUIView _view;
    bool _isChangeScene;

    public MainUIPresenter(SceneObject scoreBoard)
    {
        _view = new(scoreBoard, new Shared.NavigatorPresenter());
        _view.Object.Add(this);
    }

    public void InitializeBeforeGetMiniGame()
    {
        _view.SetBestScoreText(-1);
        _view.SetTermText("-");
    }

    public void InitializeAfterGetMiniGame()
    {
        // Outside the term or without a master, the dashes stay and the buttons remain
        // unconnected.
        if (!_term.Check() || _model.MiniGameMaster is not { } master)
            return;
        // Without a total rank of at least 1, the dash from before the load stays instead of a
        // score.
        if (_model.MiniGameModel.MiniGameDto is { TotalRank: >= 1 })
            _view.SetBestScoreText(_model.MiniGameModel.BestScore);
        _view.SetName(master.Name);
        // The end itself is excluded, so one second is taken off: an end at midnight reads as
        // 23:59 of the day before.
        _view.SetTermText(master.DisplayDate.AddSeconds(-1).ToString("yyyy/MM/dd HH:mmまで", CultureInfo.InvariantCulture));
        On(_view.StartButtonObservable, () => OnClickStartButton().Forget());
        On(_view.RereadButtonObservable, () => OnClickRereadButton(master));
        On(_view.TipsButtonObservable, () => ShowDialog(new TipsDialogData { TipsKind = TipsEnum.TIPS_KIND.MiniGame }, SharedDialogs.Tips));
        On(_view.SDSerifButtonObservable, _navigatorModel.UpdateComment);
    }

    void On(Observable<Unit> taps, Action act) => taps.Where(_ => !_isChangeScene).Subscribe(_ => act()).AddTo(this);

    async Task OnClickStartButton()
    {
        if (!_term.Check())
            return;
        // Set before the first await, so a second tap can't start another run while the answer is
        // pending.
        _isChangeScene = true;
        using (HoldLoading())
        {
            _view.PlayStartSound();

            // After a refusal, the buttons work again.
            _isChangeScene = await _model.StartMiniGame();
            if (!_isChangeScene)
                return;
            // Lets the sound finish before the scene changes; if it never began, this doesn't hold
            // things up.
            await Wait.While(() => _view.IsStartSoundPlaying, Gone);
        }

        LoadScene(SceneCodes.MiniGame);
    }

    void OnClickRereadButton(MiniGameMaster master)
    {
        if (!_term.Check())
            return;
        var question = new SimpleMessageDialogData
        {
            DataUniqueName = CONFIRM_READ_STORY_DIALOG_DATA,
            TitleText = "確認",
            MessageText = "はじまりのおはなしを\nもう一度見ますか？",
            Buttons = ButtonMode.BUNDLE_YES_NO,
        };
        ShowSimpleDialog(question, () => ReadStory(master.StartStoryCode).Forget()).Forget();
    }

    async Task ReadStory(string storyCode)
    {
        // The story's scenes must be built before the scenario scene loads.
        await _storyModel.BuildScenes(storyCode, SceneCodes.MiniGameTop, withRead: false);
        LoadScene(SceneCodes.Scenario, addHistory: false);
    }
}
