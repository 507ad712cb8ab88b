using Mirel.Engine;
using Tarvo.Data.DTO;

namespace Tarvo.View.Shared;

/// <summary>The player's units below or beside each other.</summary>
public sealed class ListView : RowListView
{
    public ListView(ObjectTemplate baseItem, bool horizontal = false, int columns = 1)
        : base(baseItem, 16, horizontal) => _infiniteScroll.Columns = columns;

    public void UpdateItemData(IReadOnlyList<UnitDTO> units, int selectIndex, bool updateScroll)
    {
        _infiniteScroll.SetSelectedIndex(selectIndex);
        _infiniteScroll.UpdateItemData(units, updateScroll);
        _infiniteScroll.UpdateContentSize();
        MoveAt(selectIndex);
    }

    /// <param name="index">Below 0 for none: the list shows its start.</param>
    public void MoveAt(int index) => _infiniteScroll.MoveAt(Math.Max(0, index));

    public void SaveScrollPos() => _infiniteScroll.SaveCurrentMovePos();

    public void MoveLastScrollPos() => _infiniteScroll.MoveLastPos();
}
