/*
 * Fills the quest hub's row of featured buttons and decides where the button to ended events
 * leads. Initialize first collects the events that have an open Display section, then has the view
 * clear its row, and adds a button with a matching presenter for each pick-up in its period. The
 * view places the buttons last, since their positions depend on how many there are.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.QuestList;
using PICK_UP_KIND = Tarvo.Data.Enum.Shared.QuestEnum.PICK_UP_KIND;

namespace Tarvo.Presenter.QuestList;

/// <summary>Shows what the server features at the moment, and leads to ended events whose results are still available.</summary>
public sealed class PickUpContentsPresenter(PickUpContentsView view) : BasePresenter
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    int _pickUpMapButtonCount;

    public void Initialize()
    {
        var sections = _eventMasterModel.GetNowOpenEventSectionMasters();
        // Sections whose event has no master drop out through OfType, and Distinct removes
        // repeated masters. How many remain decides both whether the button is visible and whether
        // a click needs a selection.
        EventMaster[] ended =
        [
            .. sections
                .Where(static section => section.Kind == (int)EventSectionMaster.KIND.Display)
                .Select(section => _eventMasterModel.GetEventMaster(section.EventCode))
                .OfType<EventMaster>()
                .Distinct(),
        ];
        view.BeforeEventButtonObservable.Subscribe(_ => OnClickBeforeEventButton(ended)).WhileEnabled(this);
        view.Initialize(isBeforeEvent: ended.Length > 0);
        // The view has just emptied its row, so the numbering of map buttons starts again as well.
        _pickUpMapButtonCount = 0;
        foreach (var pickUp in _questMasterModel.GetQuestPickUpMastersWithInPeriod().OrderBy(static row => row.Order))
            Add(pickUp, sections);
        view.CheckButtonCount();
    }

    void Add(QuestPickUpMaster pickUp, IReadOnlyList<EventSectionMaster> openSections)
    {
        switch (pickUp.Kind)
        {
            case PICK_UP_KIND.Regular:
                view.CreateButton<PickUpRegularPresenter>()?.Initialize(pickUp);
                break;
            case PICK_UP_KIND.Category:
                view.CreateButton<PickUpCategoryPresenter>()?.Initialize(pickUp);
                break;
            case PICK_UP_KIND.Event:
                // Without an open section for the pick-up's KindCode, the button still appears,
                // but with an empty event code.
                var eventCode = openSections.FirstOrDefault(section => section.EventCode == pickUp.KindCode)?.EventCode ?? "";
                view.CreateButton<EventQuestPresenter>()?.Initialize(pickUp, eventCode);
                break;
            default:
                // The first map counts up to 1, and 1 > 1 is false; the second gives 2 and gets
                // the other balloon. If the row is full, ?. skips the arguments too, so a map
                // without a button isn't counted.
                view.CreateButton<PickUpMapPresenter>()?.Initialize(pickUp, isPickUpMap2: ++_pickUpMapButtonCount > 1);
                break;
        }
    }

    void OnClickBeforeEventButton(EventMaster[] ended)
    {
        if (ended is not [var only])
        {
            ShowDialog(
                new EventSelectDialogData { EventMasters = ended, IsBeforeEvent = true },
                ObjectTemplate.Of<EventSelectDialogPresenter>()
            );
            return;
        }
        // The code is stored before the check, so it is recorded even when only the message
        // appears.
        _eventOpenSaveModel.AddEventCode(only.Code);
        if (_eventEntranceModel.IsOpen(only))
            _eventEntranceModel.Open(_sceneManager, only, showsTips: static screen => screen == SceneCodes.EventMap).Forget();
        else
            ShowSimpleMessage("確認", DefineValue.END_EVENT_DIALOG_MESSAGE).Forget();
    }
}
