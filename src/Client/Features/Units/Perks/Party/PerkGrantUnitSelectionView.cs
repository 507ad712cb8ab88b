/*
 * Lays out the filter bar and the unit list on the left and the remove and confirm buttons on the
 * right, and passes clicks on as observables. The panel starts hidden and appears through
 * SetActive; it holds no party state itself.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.PerkGrant;
using Tarvo.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>The panel with all units that can join the perk party.</summary>
public sealed class PerkGrantUnitSelectionView : BaseView
{
    /// <summary>The bar has no search field here.</summary>
    const float FilterWidth = 560;

    readonly CustomButton _confirmButton = Ui.Primary("決定", size: 46);
    readonly CustomButton _removeButton = Ui.Quiet("外す", size: 26);
    readonly Panel _panel;

    public PerkGrantUnitSelectionView()
    {
        var filterSort = new FilterSortPresenter();
        // The list takes the same filter presenter that is placed above it. With a second
        // instance, the visible bar would not be the one that the list works with.
        var list = new PerkSelectUnitListPresenter(filterSort);
        _panel = Ui.Panel()
            .Holding(
                Ui.Row(
                    Ui.Column(filterSort.Sized(FilterWidth, FilterSortView.Height), list.Sized(1440, 168))
                        .Gap(16)
                        .Aligned(LayoutAlign.MiddleLeft),
                    Ui.Spacer(),
                    Ui.Column(_removeButton.Sized(280, 64), _confirmButton.Sized(280, 132)).Gap(24)
                ),
                new Padding(44, 48, 32, 24)
            );
        this.Put(_panel.Placed(static p => p.Stretch()).Hidden());
    }

    public Observable<Unit> ConfirmButtonObservable => _confirmButton.Clicked;
    public Observable<Unit> RemoveButtonObservable => _removeButton.Clicked;

    public void SetActive(bool isActive)
    {
        // The panel becomes active before PressOn runs on it; hiding it needs no PressOn.
        _panel.Object.Active = isActive;
        if (isActive)
            _panel.PressOn();
    }

    /// <summary>Sets whether there is a unit to remove from the selected slot.</summary>
    public void SetButtonInteractable(bool isInteractable) => _removeButton.Interactable = isInteractable;
}
