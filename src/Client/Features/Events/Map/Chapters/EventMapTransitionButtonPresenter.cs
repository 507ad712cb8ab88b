/*
 * Joins a chapter's button to its badge and remembers whether an unlocking is still to be played.
 * Initialize can show an open chapter as locked, or Release can mark it later;
 * LockIconBreakAnimation then plays the unlocking and makes the button usable.
 */
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.EventMap;
using static Tarvo.Presenter.BadgePresenter;

namespace Tarvo.Presenter.EventMap;

/// <summary>A chapter in the list of an event's map.</summary>
public sealed class EventMapTransitionButtonPresenter : BasePresenter
{
    readonly EventMapTransitionButtonView _view = new();
    readonly BadgePresenter _badge = new();

    public EventMapTransitionButtonPresenter() => _view.Marked(_badge).Object.Add(this);

    public QuestGroupMaster QuestGroupMaster { get; private set; } = new();

    /// <summary>Whether it is open, but looks locked until <see cref="LockIconBreakAnimation"/>.</summary>
    public bool IsPlayAnimation { get; private set; }
    public Observable<Unit> OnClickAsObservable => _view.OnClickAsObservable;
    public Observable<Unit> OnClickNotInteractableAsObservable => _view.OnClickNotInteractableAsObservable;

    public void Initialize(QuestGroupMaster chapter, bool isLock, bool isPlayAnimation, bool isSelect)
    {
        (QuestGroupMaster, IsPlayAnimation) = (chapter, isPlayAnimation);
        // A chapter waiting for its animation is shown as locked and can't be chosen yet.
        _view.Initialize(chapter, isLock || isPlayAnimation, isSelect);
        _badge.Initialize(BadgeType.QuestList_Chapter_Event, chapter.Code);
    }

    public void Release()
    {
        // Only marks the animation as due. The button still looks locked from Initialize, and
        // stays so until the animation has run.
        IsPlayAnimation = true;
        _badge.Initialize(QuestGroupMaster.Code);
    }

    public async Task LockIconBreakAnimation()
    {
        if (!IsPlayAnimation)
            return;
        // Cleared before the wait, so a second call returns at once and the lock breaks only once.
        IsPlayAnimation = false;
        _view.PlayLockBreakSE();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetLockObjects(false);
    }
}
