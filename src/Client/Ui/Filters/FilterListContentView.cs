/*
 * Lays out a title, a line and a grid of five columns, and sets its own height from the number of
 * items. CreateFilterItems adds the items and measures again.
 */
namespace Tarvo.View;

/// <summary>A group of filter values with a title. It is as high as its rows.</summary>
public sealed class FilterListContentView : BaseView
{
    public const float Width = 1080;
    const int Columns = 5;
    const float LabelHeight = 48;
    const float UnderlineHeight = 12;
    const float CellHeight = 60;
    const float Gap = 14;

    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<FilterItemView>();

    readonly Label _label = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Image _underline = Ui.Rule(Width);
    /// <summary>
    /// Four gaps of 14 leave 1024 of the 1080, so each cell is 204.8 wide.
    /// </summary>
    readonly GridGroup _itemParent = Ui.Grid(Columns, (Width - Gap * (Columns - 1)) / Columns, CellHeight, Gap);

    public FilterListContentView()
    {
        this.Put(
            _label.Spot(0, 0, Width, LabelHeight),
            _underline.Spot(0, LabelHeight, Width, 3),
            _itemParent.Named("Items").Spot(0, LabelHeight + UnderlineHeight, Width, CellHeight)
        );
        SetContentHeight();
    }

    public void Initialize(string label) => _label.Text = label;

    public IReadOnlyList<SceneObject> CreateFilterItems(int count)
    {
        List<SceneObject> items = [];
        for (var i = 0; i < count; i++)
            items.Add(vInstantiate(_itemTemplate, _itemParent));
        // Has to follow the loop, because the height comes from the children that are there now.
        SetContentHeight();
        return items;
    }

    public void SetContentHeight()
    {
        // Rounds up: 7 items give (7 + 4) / 5 = 2 rows and a height of 60 + 74 * 2 = 208. Without
        // items only the 60 for title and line remain.
        var rows = (_itemParent.Object.Children.Count + Columns - 1) / Columns;
        Place.Sized(Width, LabelHeight + UnderlineHeight + (CellHeight + Gap) * rows);
    }
}
