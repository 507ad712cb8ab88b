using Mirel.Engine;
using Tarvo.Data.DTO;

namespace Tarvo.View.Shared;

/// <summary>The player's units below or beside each other.</summary>
public sealed class ListView(ObjectTemplate baseItem, bool horizontal = false) : RowListView(baseItem, 16, horizontal)
{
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
