/*
 * Runs the button that replays an event's opening story. Initialize finds the story's code,
 * subscribes to the view's buttons and tells the view whether the event is open and has a story. A
 * tap asks for confirmation first, and yes leads to LoadStory, which prepares the story and
 * changes to the scenario scene.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Tournament;

namespace Tarvo.Presenter.Tournament;

/// <summary>Replays the event's opening story, then returns to the tournament.</summary>
public sealed class ReadStoryPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly StoryModel _storyModel;

    readonly ReadStoryView _view = new();
    string _startStoryCode = "";

    public ReadStoryPresenter() => _view.Object.Add(this);

    public void Initialize(bool isOpen)
    {
        // Taken from the first section, not the current one. Without sections the code is empty,
        // and the view is told that there is no story.
        _startStoryCode = _eventSceneModel.GetEventSectionMasters.FirstOrDefault()?.StartStoryCode ?? "";
        // The subscriptions last as long as the presenter, so call Initialize once; a second call
        // would make each tap act twice.
        _view.OnClickButtonAsObservable.Subscribe(_ => ShowPlayStoryDialog().Forget()).AddTo(this);
        _view.OnClickLockButtonAsObservable.Subscribe(_ => Utility.ShowToast(ExpiredNoticeView.Message, Object.Id)).AddTo(this);
        _view.Initialize(isOpen, existStory: _startStoryCode.Length > 0);
    }

    Task ShowPlayStoryDialog() =>
        ShowSimpleDialog(
            new()
            {
                TitleText = "確認",
                MessageText = "ストーリーを再生しますか？",
                YesButtonLabel = "再生する",
                NoButtonLabel = "戻る",
                Buttons = ButtonMode.BUNDLE_YES_NO,
            },
            () => LoadStory(_startStoryCode, SceneCodes.Tournament).Forget()
        );

    async Task LoadStory(string storyCode, SceneCodes sceneCode)
    {
        // Awaited, so that the scenes are built before the scenario scene loads.
        await _storyModel.BuildScenes(storyCode, sceneCode, withRead: false);
        LoadScene(SceneCodes.Scenario, addHistory: false);
    }
}
