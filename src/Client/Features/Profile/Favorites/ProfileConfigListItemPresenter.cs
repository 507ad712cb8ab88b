/*
 * Shows one candidate in the recycling list. The constructor builds just the widget for the tab
 * and leaves the other two fields null, so the conditional calls below reach that one alone.
 * UpdateItem changes what the cell shows, and a tap reports the item it holds.
 */
using Tarvo.Interface;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>A unit, a title or a frame, depending on the tab.</summary>
public sealed class ProfileConfigListItemPresenter : BasePresenter, IScrollItem
{
    readonly UnitIconPresenter? _unit;
    readonly TitleItemPresenter? _title;
    readonly IconFramePresenter? _frame;

    public ProfileConfigListItemPresenter(Tab type)
    {
        Component widget = type switch
        {
            Tab.Unit => _unit = new(),
            Tab.Title => _title = new(),
            Tab.IconFrame => _frame = new(),
            _ => throw new ArgumentException($"Nonexistent type {type}"),
        };
        _unit?.SetIsShowDetailDialog(false);
        _title?.Initialize();
        _frame?.Initialize();
        var taps = _unit?.ClickIconObservable.AsUnitObservable()
            ?? _title?.ClickIconObservable.AsUnitObservable()
            ?? _frame!.ClickIconObservable.AsUnitObservable();
        // The item is read at the moment of the tap, so a reused cell reports what it shows now.
        OnClickIconObservable = taps.Select(_ => Item);
        var size = widget.Place.Size;
        // The cell takes the widget's size, and the widget stretches with it, so a size set on the
        // cell later reaches both.
        this.Sized(size.X, size.Y).Put(widget.Placed(static p => p.Stretch()));
    }

    public object? Item { get; private set; }
    public Observable<object?> OnClickIconObservable { get; }

    public void UpdateItem(object itemData, int index)
    {
        // Compares references: the same object isn't drawn again, but a fresh copy of a unit is.
        if (itemData == Item)
            return;
        Item = itemData;
        _unit?.SetIcon(itemData as UnitDTO);
        _title?.SetData(itemData as TitleDTO);
        _frame?.SetData(itemData as IconFrameDTO);
    }

    /// <summary>Marks the cell if it shows the selected item.</summary>
    public void OnSelectItem(object? selected)
    {
        _unit?.SetSelectUnit(selected as UnitDTO);
        _title?.SetSelectTitle(selected as TitleDTO);
        _frame?.SetSelectFrame(selected as IconFrameDTO);
    }
}
