/*
 * Shows one featured event on the button of the base class and leads into it. Without an event
 * code or a known event, the button has no name or end time and a tap only tells that the event is
 * over. Otherwise it gets the event's name, an end time from its sections and a badge chosen by
 * its kind. A tap tests again whether the event is open, then greets, then opens it.
 */
using Tarvo.Model.Master;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using EventKind = Tarvo.Data.Master.EventMaster.EVENT_TYPE;

namespace Tarvo.Presenter.QuestList;

/// <summary>A featured event.</summary>
public sealed class EventQuestPresenter() : PickUpPresenter(QuestListBalloonKindEnum.KIND.Event)
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    /// <param name="eventCode">Empty while no section of the event is open.</param>
    public void Initialize(QuestPickUpMaster eventPickUpMaster, string eventCode)
    {
        if (eventCode.Length == 0 || _eventMasterModel.GetEventMaster(eventCode) is not { } eventMaster)
        {
            Show(eventPickUpMaster, "", null, TellClosed);
            return;
        }
        // The latest end among the sections whose challenge is on: ends on the 10th and the 14th
        // give the 14th. The cast to DateTime? makes Max return null for an empty sequence instead
        // of throwing, so without such a section there is no end time.
        var end = _eventMasterModel
            .GetEventSectionMastersByEventCode(eventCode)
            ?.Where(static section => section.IsChallenge)
            .Max(static section => (DateTime?)section.EndAtDateTime);
        Show(eventPickUpMaster, eventMaster.Name, end, () => OnClickPickUpButton(eventMaster).Forget());
        // A layer map is badged by the code of its quest category, the other listed kinds by the
        // event code. A kind that isn't listed gets no badge type and an empty code.
        var (badge, code) = eventMaster.Kind switch
        {
            EventKind.adventure => (BadgeType.Event_EXChalengeQuest, eventCode),
            EventKind.scenario => (BadgeType.Event_NotReceivedReward, eventCode),
            EventKind.allOutBattle => (BadgeType.AllOutBattle_NotReceivedReward, eventCode),
            EventKind.layerMap => (BadgeType.Quest_Category_Event, CategoryOf(eventCode)),
            _ => (BadgeType.None, ""),
        };
        View.Badge.Initialize(badge, code);
    }

    string CategoryOf(string eventCode) =>
        _eventMasterModel
            .GetEventContentsMaster(eventCode, EventContentsMaster.KIND.MapEventQuestCategory, EventContentsMaster.KIND.QuestCategory)
            ?.KindCode
        ?? "";

    async Task OnClickPickUpButton(EventMaster eventMaster)
    {
        if (!_eventEntranceModel.IsOpen(eventMaster))
        {
            TellClosed();
            return;
        }
        await _eventEntranceModel.Greet(eventMaster, View.ChangeButtonSE, Gone);
        await _eventEntranceModel.Open(_sceneManager, eventMaster);
    }

    void TellClosed() => ShowSimpleMessage("確認", DefineValue.END_EVENT_DIALOG_MESSAGE).Forget();
}
