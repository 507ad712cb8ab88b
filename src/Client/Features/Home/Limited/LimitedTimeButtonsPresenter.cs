using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>The buttons that a table puts on the home screen for a while.</summary>
public sealed class LimitedTimeButtonsPresenter : BasePresenter
{
    [Inject]
    readonly HomeMasterModel _homeMasterModel;

    [Inject]
    readonly HomeButtonModels _homeButtonModels;

    readonly LimitedTimeButtonsView _view;

    public LimitedTimeButtonsPresenter(SceneObject leftArea)
    {
        _view = new(leftArea);
        _view.Object.Add(this);
    }

    /// <summary>From its first to its last moment; for ever without dates, which read as the earliest time.</summary>
    public static bool IsInPeriod(HomeButtonMaster master) =>
        !(
            ServerTime.Now < master.BeginningAtDateTime
            || (master.EndAtDateTime > DateTime.MinValue && master.EndAtDateTime < ServerTime.Now)
        );

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>In the table's order, whichever template comes first.</summary>
    async Task Initialize()
    {
        foreach (var master in _homeMasterModel.HomeButtonMasters.Where(IsInPeriod))
        {
            var button = (await _view.CreateButton(master))?.GetInChildren<IHomeButtonPresenter>();
            button?.SetButtonModels(_homeButtonModels);
            button?.Initialize(master);
        }
    }
}
