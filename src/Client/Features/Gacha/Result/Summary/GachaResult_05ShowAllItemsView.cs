/*
 * Fits icons of different native sizes into a grid of equal cells. Each icon gets a frame that the
 * grid lays out, and is scaled inside it. The panel covers the right part of the screen and plays
 * its entrance when it turns from hidden to visible.
 */
using Tarvo.Presenter;

namespace Tarvo.View.Gacha;

/// <summary>A panel of icons next to the list of picks.</summary>
public sealed class GachaResult_05ShowAllItemsView : BaseView
{
    const float IconSize = 112;
    const int Columns = 5;

    readonly GridGroup _itemsRoot = Ui.Grid(Columns, IconSize, IconSize, 0);
    readonly Panel _sheet;

    public GachaResult_05ShowAllItemsView()
    {
        (_itemsRoot.Spacing, _itemsRoot.Align) = (new(36, 14), LayoutAlign.MiddleCenter);
        _sheet = Ui.Panel("獲得アイテム一覧").Holding(_itemsRoot, new Padding(40, 40, 56, 32));
        Place.Stretch();
        this.Put(_sheet.OnScreen(1048, 190, 840, 600, LayoutAlign.MiddleCenter));
    }

    /// <summary>
    /// Passing the cell size gives a scale of 1; this icon is resized instead of scaled.
    /// </summary>
    public ItemIconPresenter CreateItem() => Create<ItemIconPresenter>(IconSize).Sized(IconSize, IconSize);

    public SealIconPresenter CreateSeal() => Create<SealIconPresenter>(SealIconView.Size);

    public UnitIconPresenter CreateUnit() => Create<UnitIconPresenter>(UnitIconView.Size);

    public void SetVisible(bool isVisible)
    {
        // The test comes before the assignment, so repeated calls do not replay the entrance.
        if (isVisible && !_sheet.Object.ActiveSelf)
            _sheet.PressOn(.15f);
        _sheet.Object.Active = isVisible;
    }

    /// <summary>The grid sizes a frame, so that the icon keeps its own size and is only scaled.</summary>
    T Create<T>(float ownSize)
        where T : Component, new()
    {
        var frame = new SceneObject("Frame");
        _itemsRoot.Put(frame);
        var icon = ObjectTemplate.Of<T>().Copy<T>(frame);
        // An icon with a native size of 224 would be scaled by 112 / 224 = .5.
        icon.Place.LocalScale = new(IconSize / ownSize, IconSize / ownSize, 1);
        return icon;
    }
}
