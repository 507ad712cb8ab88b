using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows the buttons that the master data puts on the home screen for a limited time.</summary>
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

    /// <summary>Whether the button is available now. A missing date has the earliest time, and sets no limit.</summary>
    public static bool IsInPeriod(HomeButtonMaster master) =>
        !(
            ServerTime.Now < master.BeginningAtDateTime
            || (master.EndAtDateTime > DateTime.MinValue && master.EndAtDateTime < ServerTime.Now)
        );

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>Loads one template after the other, to keep the order of the master data.</summary>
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
