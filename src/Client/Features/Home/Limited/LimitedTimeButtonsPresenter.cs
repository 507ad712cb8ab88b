using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.Home;

/// <summary>The buttons that a table puts on the home screen for a while.</summary>
public sealed class LimitedTimeButtonsPresenter : BasePresenter
{
    [Inject]
    readonly HomeMasterModel _homeMasterModel;

    readonly HorizontalGroup _row = Ui.Row().Fit();

    public LimitedTimeButtonsPresenter() => _row.Object.Add(this);

    protected override void OnEnabled()
    {
        Object.DestroyChildren();
        foreach (var master in _homeMasterModel.HomeButtonMasters.Where(IsShown))
            ObjectTemplate.Of<FortuneSlipButtonPresenter>().Copy<FortuneSlipButtonPresenter>(Object).Initialize(master);
    }

    /// <summary>From its first to its last moment; for ever without dates.</summary>
    static bool IsShown(HomeButtonMaster master) =>
        master.PositionKind != HomeButtonMaster.HOME_BUTTON_POSITION_ENUM.None
        && !(master.BeginningAtDateTime is { } beginning && ServerTime.Now < beginning)
        && !(master.EndAtDateTime is { } end && end < ServerTime.Now);
}
