using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>A list of the units for a selected place. Tapping the unit that is already there removes it.</summary>
public abstract class ToggleListPresenter(ListView view, FilterSortPresenter filterSortPresenter) : ListPresenter(view, filterSortPresenter)
{
    const int BlockedFrames = 3;

    bool _isBlockClick;

    protected override Task Initialize()
    {
        _isBlockClick = false;
        return base.Initialize();
    }

    /// <summary>Called when the player taps a unit that can't be selected.</summary>
    protected virtual void OnClickDisabledIcon(UnitDTO unit) { }

    protected override void OnClickIcon((UnitDTO? Unit, bool IsDisabled) iconClickData)
    {
        if (_isBlockClick || iconClickData.Unit is not { } unit)
            return;
        BlockClickIcon().Forget();
        if (iconClickData.IsDisabled)
        {
            OnClickDisabledIcon(unit);
            return;
        }
        if (_unitListModel.SelectedUnit?.UnitMaster.Code == unit.UnitMaster.Code)
        {
            MarkAsSeen(unit);
            _unitListModel.SelectedUnit = null;
        }
        else
            base.OnClickIcon(iconClickData);
        _view.UpdateScroll();
        // The list may have moved: a double click must neither undo the selection nor select another unit.
        Stage.Current.Input.RenewFront();
    }

    /// <summary>Blocks further taps for a moment, so that two fingers at once select one unit.</summary>
    async Task BlockClickIcon()
    {
        _isBlockClick = true;
        await Wait.Frames(BlockedFrames, Gone);
        _isBlockClick = false;
    }
}
