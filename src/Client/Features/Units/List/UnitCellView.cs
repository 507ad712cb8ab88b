using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;

namespace Tarvo.View.UnitList;

/// <summary>A portrait in the grid; below it the stars, and the figure by which the grid is sorted.</summary>
public sealed class UnitCellView : UnitIconView
{
    public const float Width = 108;
    public const float Height = 160;

    readonly Sticker _favoriteMark = Ui.Glyph(Sign.Heart, 26, Palette.Coral);
    readonly Label _valueText = Ui.Text(Type.Note with { Color = Palette.Plum });

    public UnitCellView()
    {
        this.Put(_favoriteMark.Spot(Width - 32, Width - 32, 26, 26).Hidden(), _valueText.Spot(0, Height - 26, Width, 26)).Sized(Width, Height);
        Frame.Place.Stretch(0, Height - Width, 0, 0);
    }

    protected override void UpdateContent(UnitDTO unit)
    {
        Frame.StarCount = unit.AttainmentCount;
        _favoriteMark.Object.Active = unit.IsFavorite;
    }

    public void ShowValue(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        var (label, value) = SelectUnitIconView.ValueOf(sortKind, unit);
        _valueText.Text = label + value;
    }
}
