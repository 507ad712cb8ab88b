/*
 * Fills a sliding list with the chapters of one category and moves to the map of the one chosen.
 * Initialize builds the buttons and notes which open chapters are new; PlayReleaseAnimation should
 * follow, since the slide button is ignored while an unlocking is due. Each opening or closing
 * goes through Slide, which blocks input and then sets what "back" does. The codes of released
 * chapters are saved, so that an unlocking isn't played again on a later visit.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Changes the chapter of an event's map. If one has been unlocked since the last visit, the list slides out to show it.</summary>
public sealed class EventMapTransitionPresenter : BasePresenter
{
    readonly EventMapTransitionView _view = new();
    readonly List<EventMapTransitionButtonPresenter> _buttons = [];

    [Inject]
    readonly EventMapModels _eventMapModels;

    QuestGroupMaster _questGroupMaster = new();
    /// <summary>
    /// True while the list moves, and from Initialize on if an unlocking is waiting.
    /// </summary>
    bool _isIgnoreButton;

    public EventMapTransitionPresenter()
    {
        _view.Object.Add(this);
        _view.SlideButtonObservable.Subscribe(_ => OnClickSlideButton().Forget());
    }

    bool IsPlayAnimation => _buttons.Exists(static button => button.IsPlayAnimation);

    public void Initialize(QuestGroupMaster shown)
    {
        _questGroupMaster = shown;
        var chapters = _eventMapModels.QuestMasterModel.GetQuestGroupMastersByCategoryCode(shown.CategoryCode);
        foreach (var chapter in chapters.Where(static chapter => !chapter.IsExcludeGroupList))
        {
            var (isReleased, message) = _eventMapModels.QuestModel.IsQuestGroupReleaseWithConditionMessage(chapter, false);
            var button = _view.CreateButton<EventMapTransitionButtonPresenter>();
            // NoteRelease runs only for released chapters. Calling it for a locked one would save
            // its code too early, and its unlocking would never be played.
            button.Initialize(chapter, !isReleased, isReleased && NoteRelease(chapter), isSelect: chapter.Code == shown.Code);
            button.OnClickAsObservable.Subscribe(_ => OnClickTransitionButton(chapter).Forget()).AddTo(this);
            button.OnClickNotInteractableAsObservable.Subscribe(_ => OnClickNotInteractableTransitionButton(message)).AddTo(this);
            _buttons.Add(button);
        }
        _isIgnoreButton = IsPlayAnimation;
    }

    /// <returns>Whether to animate its unlocking: only once, and never on the chapter's own map.</returns>
    bool NoteRelease(QuestGroupMaster chapter)
    {
        // Read before the code is added on the next line, or no chapter would ever count as new.
        // The shown chapter is saved as well, so it won't be animated later from another map.
        var isNew = !_eventMapModels.EventOpenSaveModel.IsReleasedQuesGroupContains(chapter.Code);
        _eventMapModels.EventOpenSaveModel.AddReleasedQuestGroupCode(chapter.Code);
        return isNew && chapter.Code != _questGroupMaster.Code;
    }

    public async Task PlayReleaseAnimation()
    {
        // A skip on this map may have unlocked a chapter since the list was created.
        foreach (var button in _buttons)
            if (
                _eventMapModels.QuestModel.IsQuestGroupReleaseWithConditionMessage(button.QuestGroupMaster, true).Released
                && NoteRelease(button.QuestGroupMaster)
            )
                button.Release();
        // Nothing is new, so the list stays closed and the "back" action is left as it was.
        if (!IsPlayAnimation)
            return;
        await Slide(async () =>
        {
            await _view.SlideOpen(true, isSeMute: true);
            // The locks break one after another, each awaited; buttons with nothing due return at
            // once.
            foreach (var button in _buttons)
                await button.LockIconBreakAnimation();
        });
    }

    /// <summary>
    /// Opens or closes according to the current state, so the slide button and "back" share it.
    /// </summary>
    Task OnClickSlideButton() => _isIgnoreButton ? Task.CompletedTask : Slide(() => _view.SlideOpen(!_view.IsShowList));

    /// <summary>While the list is open, "back" closes it.</summary>
    async Task Slide(Func<Task> move)
    {
        // Set before the first await, so a second tap can't start another move. It is cleared only
        // after the screen hold has ended.
        _isIgnoreButton = true;
        using (HoldScreen())
            await move();
        _isIgnoreButton = false;
        if (_view.IsShowList)
            _eventMapModels.SharedSceneModel.SetBackButtonAction(() => OnClickSlideButton().Forget(), false);
        else
            _eventMapModels.EndSceneOnBack();
    }

    async Task OnClickTransitionButton(QuestGroupMaster chapter)
    {
        if (chapter.Code == _questGroupMaster.Code)
            return;
        // Without a current section no map is opened: the player gets the message about the
        // event's end and stays here.
        if (_eventMapModels.EventMapSceneModel.GetCurrentEventSectionMaster is null)
        {
            await ShowSimpleMessage("確認", DefineValue.END_EVENT_DIALOG_MESSAGE);
            return;
        }
        // Held to the end of the method, and so until loading has begun. Otherwise the player
        // could tap another chapter in between.
        using var hold = HoldScreen();
        _eventMapModels.LastSelectModel.SaveCode("");
        _eventMapModels.MainQuestSceneModel.SetMaster(chapter, isEventMap: true, openQuestGroup: false);
        // SetMaster only asks for the change, so this waits for the load to start, or for this
        // object to go.
        await Wait.Until(() => _sceneManager.IsLoading, Gone);
    }

    /// <summary>
    /// The message is the condition found when the button was created. Once the event is over, the
    /// notice of its end takes its place.
    /// </summary>
    void OnClickNotInteractableTransitionButton(string message) =>
        Utility.ShowToast(_eventMapModels.IsOver ? DefineValue.END_EVENT_TOAST_MESSAGE : message, Object.Id);
}
