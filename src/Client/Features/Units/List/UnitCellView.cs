using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.UnitList;

/// <summary>A portrait in the grid; below it, the stars and the value by which the grid is sorted.</summary>
public sealed class UnitCellView : UnitIconView
{
    public const float Width = 108;
    public const float Height = 160;

    readonly Sticker _favoriteMark = Ui.Glyph(Sign.Ribbon, 26, Palette.Coral);
    readonly Sticker _chosenPlate = new(
        "chosen-unit",
        static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Down(r, Palette.Coral, Palette.CoralDeep)),
        0
    );
    readonly Label _valueText = Ui.Text(Type.Note with { Color = Palette.Plum });

    public UnitCellView()
    {
        this.Put(_favoriteMark.Spot(Width - 32, Width - 32, 26, 26).Hidden(), _valueText.Spot(0, Height - 26, Width, 26))
            .Sized(Width, Height);
        _chosenPlate.Place.Stretch(-7, -3, -7, -8);
        this.Put(_chosenPlate.Hidden());
        _chosenPlate.Object.SetFirst();
        Frame.Place.Stretch(0, Height - Width, 0, 0);
        // A click on the stars or the value counts as a click on the portrait.
        Frame.Put(new Image { Color = SKColors.Transparent }.Placed(static p => p.Stretch(0, Width - Height, 0, 0)));
    }

    protected override void UpdateContent(UnitDTO unit)
    {
        Frame.StarCount = unit.AttainmentCount;
        _favoriteMark.Object.Active = unit.IsFavorite;
    }

    public void SetChosen(bool isChosen) =>
        (_chosenPlate.Object.Active, _valueText.Color) = (isChosen, isChosen ? Palette.White : Palette.Plum);

    public void ShowValue(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        // Other icons show the cost separately.
        var (label, value) =
            sortKind == FilterSortEnum.SORT_KIND.Cost ? ("", $"{unit.GetCost()}") : SelectUnitIconView.ValueOf(sortKind, unit);
        _valueText.Text = label + value;
    }
}
