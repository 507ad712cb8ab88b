/*
 * Puts the list of journeys and the director for its animations on one layer, and prepares the
 * shared models when the screen starts. Loading isn't awaited, so the rest of the setup runs on
 * while the journeys arrive. Leaving the screen clears the model's Initialized flag, so the next
 * visit counts as not loaded until its own load ends.
 */
using Mirel.MVRP;
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.Model.Journey;

namespace Tarvo.Presenter.Journey;

/// <summary>The screen of journeys. While it is open, every change to them reschedules their notifications.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly JourneyDirectionModel _directionModel;

    [Inject]
    readonly DirectorModel _directorModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly LocalNotificationUpdateModel _notificationModel;

    readonly DirectorPresenter _director = new();

    public ScenePresenter() => Ui.Layer("Journey", new JourneyListPresenter(), _director).Add(this);

    protected override void OnStarted()
    {
        _sharedSceneModel.ShowHeader(true);
        // Subscribed before the load below, so that changes it brings are noticed too.
        _journeyModel.ServerChangedObservable.Subscribe(_ => _notificationModel.OnNextUpdateJourneyNotice()).AddTo(this);
        _model.Initialize().Forget();
        // The director model is shared, so templates left in its list must go before this screen
        // adds its own.
        _directorModel.DirectionPrefabs.Clear();
        // Templates are added in the order of the enum's values, and PlayDirection below receives
        // such a value as its number. Keep the two in line.
        _directorModel.DirectionPrefabs.AddRange(Enum.GetValues<JourneyEnum.DIRECTION_ENUM>().Select(JourneyDirectionPresenter.TemplateOf));
        _directionModel.SetPlayDirectionAction(direction => _director.PlayDirection((int)direction));
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList, SceneCodes.Journey);
        _filterSortModel.SetSortKind(FilterSortEnum.SORT_KIND.PerkLevel);
        _unitListModel.Initialize(SceneCodes.Journey);
    }

    protected override void OnDestroyed() => _model.ResetInitializedFlag();
}
