using Mirel.Engine;
using R3;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>The party that earns perks above, everybody who could join it below.</summary>
public sealed class PerkGrantMainView : BaseView
{
    const int Places = 5;

    readonly CustomButton _confirmButton = Ui.Primary("決定", size: 46);
    readonly CustomButton _removeButton = Ui.Quiet("はずす", size: 26);

    public PerkGrantMainView()
    {
        Place.Stretch();
        var row = Ui.Row([.. Units.Select(static unit => unit.Object)]).Named("Party");
        row.Spacing = 24;
        var filterSort = new FilterSortPresenter();
        filterSort.Place.Sized(FilterSortView.Width, FilterSortView.Height);
        var list = new ListView(ObjectTemplate.Of<SelectUnitIconPresenter>(), horizontal: true);
        // Stars hang below the icons.
        list.GetInfiniteScroll().ScrollItemOffset = new(0, 12);
        list.Object.Add(new SelectUnitListPresenter(list, filterSort));
        this.Put(
            row.OnScreen(32, 164, 1856, PerkUnitView.Height),
            Ui.Panel(
                    null,
                    filterSort.Spot(44, 40, FilterSortView.Width, FilterSortView.Height),
                    _removeButton.Spot(1250, 40, 208, 64),
                    list.Spot(44, 132, 1440, 190),
                    _confirmButton.Spot(1520, 130, 290, 140)
                )
                .OnScreen(32, 640, 1856, 380, LayoutAlign.LowerCenter)
        );
    }

    public PerkUnitView[] Units { get; } = [.. Enumerable.Range(0, Places).Select(static _ => new PerkUnitView())];

    public Observable<Unit> ConfirmButtonObservable => _confirmButton.Clicked;
    public Observable<Unit> RemoveButtonObservable => _removeButton.Clicked;

    public void SetRemovable(bool isRemovable) => _removeButton.Interactable = isRemovable;
}
