using Mirel.Engine;
using Tarvo.Data.DTO;

namespace Tarvo.View.Shared;

/// <summary>The player's units below each other.</summary>
public sealed class ListView(ObjectTemplate baseItem) : RowListView(baseItem, 16)
{
    public void UpdateItemData(IReadOnlyList<UnitDTO> units, int selectIndex, bool updateScroll)
    {
        _infiniteScroll.SetSelectedIndex(selectIndex);
        _infiniteScroll.UpdateItemData(units, updateScroll);
        _infiniteScroll.UpdateContentSize();
        MoveAt(selectIndex);
    }

    public void MoveAt(int index) => _infiniteScroll.MoveAt(index);

    public void SaveScrollPos() => _infiniteScroll.SaveCurrentMovePos();

    public void MoveLastScrollPos() => _infiniteScroll.MoveLastPos();
}
