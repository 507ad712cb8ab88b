using Mirel.Engine;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.View;

/// <summary>The player's seals on the left, the chosen one on the right with what makes it grow.</summary>
public sealed class SealReinforceMainView : BaseView
{
    const float Top = 136;
    const float Height = 916;
    const float ListWidth = 968;
    const float InfoWidth = 868;
    const float Margin = 32;

    public SealReinforceMainView()
    {
        Place.Stretch();
        this.Put(
            List().OnScreen(24, Top, ListWidth, Height),
            Ui.Panel(null, new SealReinforcePresenter().Spot(Margin, Margin, SealReinforceView.Width, SealReinforceView.Height))
                .OnScreen(1920 - 24 - InfoWidth, Top, InfoWidth, Height, LayoutAlign.UpperRight),
            new SealReinforceHeaderPresenter().OnScreen(
                1920 - 32 - SealReinforceHeaderView.Width,
                34,
                SealReinforceHeaderView.Width,
                60,
                LayoutAlign.UpperRight
            )
        );
    }

    static Panel List()
    {
        var filterSort = new FilterSortPresenter();
        var list = new SealListPresenter();
        list.Object.Add(new SealReinforceSealListPresenter(list, filterSort));
        return Ui.Panel(null, filterSort.Spot(68, 38, FilterSortView.Width, FilterSortView.Height), list.Spot(28, 120, 888, 764));
    }
}
