/*
 * Lays out the strip for choosing a unit: a filter bar and a horizontal list on the left, with the
 * buttons around them. The constructor creates the list and its presenter itself and gives that
 * presenter the same filter bar that is on display, so the two work together.
 * UnitSelectionPresenter subscribes to the button observables and reports selections back through
 * OnSelectUnit and SetButtonInteractable.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>The units for the selected place. They replace the screen's footer.</summary>
public sealed class UnitSelectionView : BaseView
{
    const float Width = 1856;
    const float Height = 260;
    const float BarWidth = 456;
    const float BarScale = .84f;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly CustomButton _confirmButton = Ui.Primary("決定", size: 46);
    readonly CustomButton _removeButton = Ui.Quiet("外す", size: 26);
    readonly CustomButton _unitSceneButton = Ui.Secondary("ユニット強化", Sign.Unit, 26);
    readonly Image _filterImage = new() { TakesHits = false };

    public UnitSelectionView()
    {
        var filterSort = new FilterSortPresenter();
        filterSort.UpdateSearchBarVisible(false);
        // The wrapper holds the bar's place in the panel, while the scale applies to the filter
        // inside it. The filter is laid out at its full size and then shrunk to .84 from its right
        // edge.
        var bar = new SceneObject("Bar").Put(filterSort);
        filterSort.Place.Pin(1, .5f).At(0, 0).Sized(FilterSortView.Width, FilterSortView.Height).LocalScale = new(BarScale);
        bar.Place.AnchorMin = bar.Place.AnchorMax = bar.Place.Pivot = new(0, 1);
        bar.Place.At(176, -14).Sized(BarWidth, FilterSortView.Height);

        var list = new ListView(ObjectTemplate.Of<SelectUnitIconPresenter>(), horizontal: true);
        // Leave space for the stars below the icons, and for the rim of the first one.
        list.GetInfiniteScroll().ScrollItemOffset = new(8, 12);
        // The presenter needs both the finished list and the filter, so it is attached after they
        // are built.
        list.Object.Add(new SelectUnitListPresenter(list, filterSort));
        var panel = Ui.Panel(
            null,
            _filterImage.Spot(40, 25, 120, 42),
            bar,
            _removeButton.Spot(1300, 20, 208, 52),
            list.Spot(32, 76, 1472, 172),
            _unitSceneButton.Spot(1540, 24, 280, 68),
            _confirmButton.Spot(1540, 116, 280, 116)
        );
        panel.Place.Stretch();
        this.Put(panel).OnScreen(32, 808, Width, Height, LayoutAlign.LowerCenter);
    }

    public Observable<Unit> OnConfirmButtonObservable => _confirmButton.Clicked;
    public Observable<Unit> OnRemoveButtonObservable => _removeButton.Clicked;
    public Observable<Unit> OnUnitSceneButtonObservable => _unitSceneButton.Clicked;

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>
    /// The second argument is the row value from 0 to 2 that UnitSelectionPresenter works out, not
    /// the place from 0 to 3. The flag says whether the place already holds a unit.
    /// </summary>
    public void OnSelectUnit(bool active, int positionIndex)
    {
        SetButtonInteractable(active);
        _filterImage.Sprite = _unitShareAssets.GetSortPositionImage(positionIndex);
    }

    /// <summary>
    /// Separate from OnSelectUnit, because a squad can change while the selected place and its row
    /// image stay the same.
    /// </summary>
    public void SetButtonInteractable(bool active) => _removeButton.Interactable = active;
}
