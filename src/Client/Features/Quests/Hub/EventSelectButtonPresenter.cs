/*
 * Fills one event button with logo and badge, and passes its taps on to the dialog that lists it.
 * The constructor makes the view and joins its object, but logo and badge come only with
 * Initialize.
 */
using Tarvo.Model.Master;
using Tarvo.View.QuestList;

namespace Tarvo.Presenter.QuestList;

/// <summary>An event to choose. A damage challenge has the logo of its quest, and no badge.</summary>
public sealed class EventSelectButtonPresenter : BasePresenter
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly EventSelectButtonView _view = new();

    public EventSelectButtonPresenter() => _view.Object.Add(this);

    public Observable<Unit> ButtonOnClickObservable => _view.ButtonObservable;

    public void Initialize(EventMaster eventMaster, BadgePresenter.BadgeType badgeType)
    {
        Object.Name = eventMaster.Code;
        if (eventMaster.Kind == EventMaster.EVENT_TYPE.damage)
        {
            // The logo is found by way of the event's quest content, that quest group and its
            // first quest. If there is no quest or its LogoName is null, the event's own logo is
            // used: a null at any step falls through to the ?? at the end.
            var groupCode = _eventMasterModel.GetEventContentsMaster(eventMaster.Code, EventContentsMaster.KIND.Quest)?.KindCode;
            _view.Initialize(
                _questMasterModel.GetQuestMastersByGroupCode(groupCode).FirstOrDefault()?.LogoName ?? eventMaster.LogoAssetName
            );
            return;
        }
        _view.Initialize(eventMaster.LogoAssetName);
        _view.Badge.Initialize(badgeType, eventMaster.Code);
    }
}
