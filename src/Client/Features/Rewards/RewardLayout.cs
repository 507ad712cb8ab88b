using Tarvo.Presenter;

namespace Tarvo.View.Shared;

/// <summary>Layout methods that all rewards share.</summary>
static class RewardLayout
{
    /// <summary>Makes a unit's frame as large as items and seals, whose pictures include a margin.</summary>
    public static UnitIconPresenter ShownAt(this UnitIconPresenter icon, float size) => icon.Sized(size * .86f, size * .86f);

    /// <summary>Places a row across the width of its panel, this far below the upper edge.</summary>
    public static SceneObject Over(this SceneObject row, float y, float height = 84)
    {
        var place = row.Place;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (place.SizeDelta, place.AnchoredPosition) = (new(0, height), new(0, -y));
        return row;
    }

    /// <summary>Scales an icon from its own size to another. Resize items instead, so that their amounts stay readable.</summary>
    public static T Shown<T>(this T icon, float own, float size)
        where T : Component
    {
        icon.Place.LocalScale = new(size / own, size / own, 1);
        return icon;
    }

    /// <summary>Gives a list, or a place for icons, its size in a row or a column.</summary>
    public static T Room<T>(this T part, float width, float height)
        where T : Component => part.Sized(width, height).Wide(width).High(height);

    /// <summary>Creates a place of this size for icons that are <see cref="Shown"/> at it.</summary>
    public static LayoutElement IconRoom(float size) => new LayoutElement().Named("Icon").Room(size, size);

    /// <summary>Sent on taps outside the dialog. Call it before the dialog gets its body, which then covers it.</summary>
    public static Observable<Unit> TapsOutside(this DialogView dialog)
    {
        var outside = new OutsideButton();
        dialog.Put(outside.Named("Outside"));
        return outside.Clicked;
    }

    /// <summary>For dialogs that open over others: darkens those, so that the two don't look like one sheet.</summary>
    public static void DarkenBelow(this DialogView dialog)
    {
        var shade = Ui.Shade();
        shade.Place.Stretch();
        dialog.Put(shade);
    }
}
