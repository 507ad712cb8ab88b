using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;

namespace Tarvo.View.UnitList;

/// <summary>A portrait in the grid, with the stars below it and the figure by which the grid is sorted.</summary>
public sealed class UnitCellView : UnitIconView
{
    public const float Width = 164;
    public const float Height = 188;

    readonly Sticker _favoriteMark = Ui.Glyph(Sign.Heart, 30, Palette.Coral);

    public UnitCellView()
    {
        this.Put(_favoriteMark.Spot(122, 8, 30, 30).Hidden()).Sized(Width, Height);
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
        Frame.LabelText = label + value;
    }
}
