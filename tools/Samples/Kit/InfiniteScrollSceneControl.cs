/*
 * Shows a recycling list of two rows that open and close. The row data, not the cells, holds size
 * and open state, so a row keeps them when its cell is reused. The cells animate that data and
 * call back here to close the others.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;

namespace Tarvo.Kit;

/// <summary>Shows what a recycling list can do: rows with their own sizes that open and close, and borrowed objects inside them.</summary>
sealed class InfiniteScrollSceneControl : Component
{
    public sealed record Item2Data(string Name);

    public sealed class Item1Data(string name, params Item2Data[] items) : IScrollSize
    {
        public string Name => name;
        public IReadOnlyList<Item2Data> Item2Datas => items;
        public float Size { get; set; } = Item1Behaviour.DefaultSize;
        public bool IsOpen { get; set; }
        /// <summary>
        /// The list reads the height from here, so it follows each value that a running resize
        /// writes to Size.
        /// </summary>
        public float ScrollSize => Size;
    }

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(space: 12);
    readonly Item1Data[] _datas =
    [
        new("Item1", new("Item1-1"), new("Item1-2"), new("Item1-3")),
        new("Item2", new("Item2-1"), new("Item2-2")),
    ];

    public InfiniteScrollSceneControl()
    {
        Place.Stretch();
        this.Put(Ui.Desk(), Ui.Panel("リスト", _infiniteScroll.Spot(48, 60, 816, 780)).Sized(930, 900));
    }

    protected override void OnStarted()
    {
        // Cells get the list and the callback first, and the lendable sub-objects are registered
        // before the data arrives, because an open row borrows them. Three are enough: the longest
        // row has three, and one row is open at a time.
        _infiniteScroll.Fill(ObjectTemplate.Of<Item1Behaviour>(), cell =>
            cell.Get<Item1Behaviour>()!.Initialize(_infiniteScroll, HideOthers)
        );
        _infiniteScroll.SetSubObject(ObjectTemplate.Of<Item2Behaviour>(), 3);
        _infiniteScroll.UpdateItemData(_datas);
    }

    void HideOthers(Item1Data ignoreData)
    {
        // Works on the data, so it also closes rows that no cell shows. Rows are compared by
        // reference.
        foreach (var data in _datas)
            if (data != ignoreData)
                (data.IsOpen, data.Size) = (false, Item1Behaviour.DefaultSize);
    }
}
