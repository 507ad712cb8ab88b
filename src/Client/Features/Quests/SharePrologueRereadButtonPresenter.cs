/*
 * Runs the button that replays a prologue. The owner supplies the story, the scene that follows
 * and the lock state through Initialize or the single setters, which only store or show them. A
 * tap asks for confirmation and then builds the scenario from the values stored at that moment,
 * while a tap on the lock only shows a toast.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player watch a prologue again, after a confirmation.</summary>
public sealed class SharePrologueRereadButtonPresenter : BasePresenter
{
    [Inject]
    readonly StoryModel _storyModel;

    readonly SharePrologueRereadButtonView _view = new();
    string _toastMessage = "読み直しができません";
    string _storyCode = "";
    string _nextStoryCode = "";
    SceneCodes _sceneCode;
    bool _addHistory;
    /// <summary>
    /// Stays empty unless SetAssetPaths is called, as Initialize doesn't set it.
    /// </summary>
    IReadOnlyList<string> _assetPaths = [];

    public SharePrologueRereadButtonPresenter()
    {
        _view.Object.Add(this);
        _view.OnClickButtonAsObservable.Subscribe(_ => OnClickReReadButton());
        _view.OnClickLockButtonAsObservable.Subscribe(_ => Utility.ShowToast(_toastMessage, 0));
    }

    public Data.SimpleMessageDialogData Question { get; } = QuestTexts.Reread("プロローグ");

    public Observable<Unit> OnClickButtonAsObservable => _view.OnClickButtonAsObservable;

    /// <param name="sceneCode">The screen that follows.</param>
    /// <param name="nextStoryCode">The story that follows; empty for none.</param>
    public void Initialize(string storyCode, SceneCodes sceneCode, string? nextStoryCode, bool addHistory, bool isLock, bool isActive)
    {
        // Without a story code there is nothing to play, so the button stays hidden even if
        // isActive is true.
        _view.Initialize(isActive && storyCode.Length > 0);
        SetLockIcon(isLock);
        SetStoryData(storyCode, sceneCode, nextStoryCode, addHistory);
    }

    /// <summary>
    /// Can be called alone to change the story, without touching visibility or lock. A null next
    /// story is stored as an empty string, which LoadStory takes as none.
    /// </summary>
    public void SetStoryData(string storyCode, SceneCodes sceneCode, string? nextStoryCode, bool addHistory) =>
        (_storyCode, _sceneCode, _nextStoryCode, _addHistory) = (storyCode, sceneCode, nextStoryCode ?? "", addHistory);

    public void SetAssetPaths(IReadOnlyList<string> assetPaths) => _assetPaths = assetPaths;

    public void SetToastMessage(string value) => _toastMessage = value;

    public void SetLockIcon(bool isLock) => _view.SetLockIcon(isLock);

    /// <summary>
    /// The story is loaded in the dialog's callback, not directly on the tap.
    /// </summary>
    void OnClickReReadButton() => ShowSimpleDialog(Question, () => LoadStory().Forget()).Forget();

    async Task LoadStory()
    {
        // Has to finish before the scene changes, because the Scenario scene plays what is built
        // here. The following story is passed as a list of one or none.
        await _storyModel.BuildScenes(
            _storyCode,
            _sceneCode,
            withRead: false,
            _nextStoryCode.Length > 0 ? [_nextStoryCode] : [],
            _assetPaths
        );
        LoadScene(SceneCodes.Scenario, _addHistory);
    }
}
