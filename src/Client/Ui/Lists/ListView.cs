using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>The player's units below or beside each other, or a note if none matches the filter.</summary>
public sealed class ListView : RowListView
{
    const string NotFound = "ユニットが見つかりません";

    readonly Component _empty;

    public ListView(ObjectTemplate baseItem, bool horizontal = false, int columns = 1)
        : base(baseItem, 16, horizontal)
    {
        _infiniteScroll.Columns = columns;
        // A single row has no room for the mascot.
        _empty = horizontal
            ? Ui.Text(Type.Body with { Color = Palette.Quiet }, NotFound).Placed(static p => p.Stretch())
            : Ui.Empty(NotFound);
        this.Put(_empty.Hidden());
    }

    public void UpdateItemData(IReadOnlyList<UnitDTO> units, int selectIndex, bool updateScroll)
    {
        _empty.Object.Active = units.Count == 0;
        _infiniteScroll.SetSelectedIndex(selectIndex);
        _infiniteScroll.UpdateItemData(units, updateScroll);
        _infiniteScroll.UpdateContentSize();
        MoveAt(selectIndex);
    }

    /// <param name="index">Negative for none, which shows the start of the list.</param>
    public void MoveAt(int index) => _infiniteScroll.MoveAt(Math.Max(0, index));

    public void SaveScrollPos() => _infiniteScroll.SaveCurrentMovePos();

    public void MoveLastScrollPos() => _infiniteScroll.MoveLastPos();
}
