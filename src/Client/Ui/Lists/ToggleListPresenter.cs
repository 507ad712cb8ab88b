using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>A list of the units that may stand in a selected place. Tapping the one that stands there sends it away.</summary>
public abstract class ToggleListPresenter(ListView view, FilterSortPresenter filterSortPresenter) : ListPresenter(view, filterSortPresenter)
{
    const int BlockedFrames = 3;

    bool _isBlockClick;

    protected override Task Initialize()
    {
        _isBlockClick = false;
        return base.Initialize();
    }

    /// <summary>A unit that can't be chosen was tapped.</summary>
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
        // The list may have moved: a double click neither takes the choice back nor chooses somebody else.
        Stage.Current.Input.RenewFront();
    }

    /// <summary>Two fingers at once choose one unit.</summary>
    async Task BlockClickIcon()
    {
        _isBlockClick = true;
        await Wait.Frames(BlockedFrames, Gone);
        _isBlockClick = false;
    }
}
