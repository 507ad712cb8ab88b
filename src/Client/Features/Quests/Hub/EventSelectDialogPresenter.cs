/*
 * Makes one button for each event in the dialog's data and leads the chosen one through
 * EventEntranceModel. A tap waits for the click sound, tests whether the event is open, opens it
 * and only then closes the dialog.
 */
using Tarvo.Shared;
using Tarvo.View.QuestList;

namespace Tarvo.Presenter.QuestList;

/// <summary>Lets the player choose an event, and leads into it.</summary>
public sealed class EventSelectDialogPresenter : BaseDialogPresenter<EventSelectDialogView, EventSelectDialogData>
{
    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    protected override void Initialize(EventSelectDialogData data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.BUNDLE_DENY);
        foreach (var eventMaster in data.EventMasters)
        {
            var button = ObjectTemplate.Of<EventSelectButtonPresenter>().Copy<EventSelectButtonPresenter>(_view.ButtonParent);
            button.Initialize(
                eventMaster,
                data.IsBeforeEvent ? BadgePresenter.BadgeType.Quest_BeforeEventButton : BadgePresenter.BadgeType.None
            );
            button.ButtonOnClickObservable.Subscribe(_ => OnClickEventButton(eventMaster).Forget()).AddTo(this);
        }
    }

    async Task OnClickEventButton(EventMaster eventMaster)
    {
        // The screen is held just until the sound has ended, so that no second tap comes in
        // between.
        using (HoldScreen())
            await ClickSounds.WaitSE(Object, Gone);
        if (!_eventEntranceModel.IsOpen(eventMaster))
        {
            // Returns without an answer, so the dialog stays and another event can be chosen.
            await ShowSimpleMessage("確認", DefineValue.END_EVENT_DIALOG_MESSAGE);
            return;
        }
        await _eventEntranceModel.Open(_sceneManager, eventMaster, showsTips: static _ => false);
        // The same answer as the back button gives: the event is already opened here, so the
        // caller has nothing left to do for it.
        Answer(ButtonMode.BUNDLE_DENY);
    }
}
