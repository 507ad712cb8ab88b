using System.Numerics;
using Tarvo.Interface;

namespace Tarvo.Core.Component;

/// <summary>
/// A list of any length that recycles a handful of cells: one that scrolls out of view reappears at the other end with another item. Item k
/// is always on cell k mod N.
/// </summary>
public partial class InfiniteScroll : Mirel.Engine.Component
{
    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>A cell: its object, and the component that shows items.</summary>
    public sealed class ScrollItem(SceneObject itemObj)
    {
        readonly IScrollItem _item = itemObj.GetInChildren<IScrollItem>(inactive: true)
            ?? throw new ArgumentException($"{itemObj.Name} has nothing that shows an item.", nameof(itemObj));

        public SceneObject ItemObject => itemObj;

        public Vector2 AnchoredPosition
        {
            get => itemObj.Place.AnchoredPosition;
            set => itemObj.Place.AnchoredPosition = value;
        }

        public void Show() => itemObj.Active = true;

        public void Hide() => itemObj.Active = false;

        public void UpdateItem(object itemData, int index) => _item.UpdateItem(itemData, index);
    }

    readonly List<object> _itemData = [];
    readonly List<ScrollItem> _scrollItems = [];
    readonly SerialDisposable _listening = new();
    ObjectTemplate? _cell;
    Action<SceneObject>? _setUp;
    float _lastPos;

    public ScrollView? ScrollRect { get; set; }

    /// <summary>The parent of the cells and the pooled objects.</summary>
    public SceneObject? ScrollContent { get; set; }

    /// <summary>Shifts every cell along the list, and sets its position across it.</summary>
    public Vector2 ScrollItemOffset { get; set; }

    /// <summary>Between two cells.</summary>
    public float Space { get; set; }

    public Direction ScrollDirection { get; set; } = Direction.Vertical;

    /// <summary>The number of cells side by side, across the list.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>Both values are added to the content's length.</summary>
    public Vector2 ContentMargin { get; set; }

    public Vector2 ParentSize { get; private set; }
    public Vector2 ScrollItemSize { get; private set; }
    public int SelectedIndex { get; private set; }
    public List<SceneObject> ScrollItemObjects => _scrollItems.ConvertAll(static i => i.ItemObject);

    bool IsHorizontal => ScrollDirection == Direction.Horizontal;

    float Along(Vector2 v) => IsHorizontal ? v.X : v.Y;

    float Across(Vector2 v) => IsHorizontal ? v.Y : v.X;

    bool HasOwnSizes => _itemData.Count > 0 && _itemData[0] is IScrollSize;

    Place View => (ScrollRect!.Viewport ?? ScrollRect.Object).Place;

    // --- set-up

    /// <summary>Removes all cells. Can be called again.</summary>
    public void Initialize()
    {
        _listening.Disposable = ScrollRect?.Moved.Subscribe(_ => UpdateScroll());
        foreach (var item in _scrollItems)
            item.ItemObject.Destroy();
        _scrollItems.Clear();
        ParentSize = Place.SizeDelta;
    }

    protected override void OnEnabled()
    {
        Stage.Current.Screen.Resized += Grow;
        Grow();
    }

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= Grow;

    protected override void OnDestroyed() => _listening.Dispose();

    /// <summary>Returns how many cells of this size cover the view, including one at each end.</summary>
    public int GetScrollItemCount(Place itemRect)
    {
        SetScrollItemSize(itemRect);
        return CountCells();
    }

    int CountCells()
    {
        var step = Space + Along(ScrollItemSize);
        if (step > 0)
            return ((int)MathF.Floor(Along(ScrollRect!.Place.Size) / step) + 2) * Columns;
        Log.Error($"{Object.Name}: cells without extent can't fill a list.");
        return 1;
    }

    public void SetScrollItemSize(Place itemRect) => ScrollItemSize = itemRect.Size;

    public void AddScrollItem(SceneObject item, int index)
    {
        var place = item.Place;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (AtStart(place.AnchorMin), AtStart(place.AnchorMax), AtStart(place.Pivot));
        var start = (Along(ScrollItemSize) + Space) * (index / Columns);
        place.AnchoredPosition = IsHorizontal ? new(ContentMargin.X + start, 0) : new(0, ContentMargin.X - start);
        item.Active = false;
        _scrollItems.Add(new ScrollItem(item));
    }

    /// <summary>Moves an anchor to the edge at which the list begins, or to its corner if there are columns.</summary>
    Vector2 AtStart(Vector2 anchor) =>
        Columns > 1 ? new(0, 1)
        : IsHorizontal ? anchor with { X = 0 }
        : anchor with { Y = 1 };

    public void AddScrollItems(IReadOnlyList<SceneObject> items)
    {
        for (var i = 0; i < items.Count; i++)
            AddScrollItem(items[i], i);
    }

    /// <summary>The usual set-up in one call: creates as many copies of a cell as the view needs, and more when the view grows.</summary>
    public void Fill(ObjectTemplate cell, Action<SceneObject>? setUp = null)
    {
        Initialize();
        var items = new List<SceneObject> { VInstantiate(cell, ScrollContent!) };
        Stage.Arrange(ScrollRect!.Object);
        for (var count = GetScrollItemCount(items[0].Place); items.Count < count; )
            items.Add(VInstantiate(cell, ScrollContent!));
        if (setUp is not null)
            items.ForEach(setUp);
        AddScrollItems(items);
        (_cell, _setUp) = (cell, setUp);
    }

    /// <summary>Adds cells if a larger window shows more items than there are cells.</summary>
    void Grow()
    {
        if (_cell is null || ScrollContent is null or { IsGone: true })
            return;
        var count = CountCells();
        if (count <= _scrollItems.Count)
            return;
        while (_scrollItems.Count < count)
        {
            var item = VInstantiate(_cell, ScrollContent);
            _setUp?.Invoke(item);
            AddScrollItem(item, _scrollItems.Count);
        }
        UpdateScroll();
    }

    // --- data and drawing

    /// <summary>Replaces the data and scrolls to the start.</summary>
    public void UpdateItemData(IEnumerable<object> itemData, bool updateScroll = true)
    {
        ScrollRect?.StopMovement();
        if (IsGone || ScrollContent is null or { IsGone: true })
            return;
        ReplaceData(itemData);
        var at = ScrollContent.Place.AnchoredPosition;
        ScrollContent.Place.AnchoredPosition = IsHorizontal ? at with { X = 0 } : at with { Y = 0 };
        if (updateScroll)
            UpdateScroll();
    }

    /// <summary>Replaces the data without scrolling. <see cref="UpdateScroll"/> shows it.</summary>
    public void ReplaceData(IEnumerable<object> itemData)
    {
        var data = itemData.ToArray();
        _itemData.Clear();
        _itemData.AddRange(data);
    }

    /// <summary>Updates every cell to the item that is visible at its place.</summary>
    public void UpdateScroll()
    {
        if (ScrollContent is null or { IsGone: true })
            return;
        UpdateContentSize();
        // Even if it is pulled beyond its start, the list begins with the first item.
        var scrolled = ScrollContent.Place.AnchoredPosition;
        var first = FirstIndexAt(Math.Max(0, IsHorizontal ? -scrolled.X : scrolled.Y));
        for (var i = 0; i < _scrollItems.Count; i++)
        {
            var index = first + i;
            var cell = _scrollItems[index % _scrollItems.Count];
            if (index >= _itemData.Count)
            {
                cell.Hide();
                continue;
            }
            cell.Show();
            var (at, across) = (GetPositionAt(index), index % Columns * (Across(ScrollItemSize) + Space));
            cell.AnchoredPosition = IsHorizontal ? new(at, ScrollItemOffset.Y - across) : new(ScrollItemOffset.X + across, at);
            cell.UpdateItem(_itemData[index], index);
        }
    }

    /// <summary>Returns the first item whose end, gap included, reaches the position.</summary>
    int FirstIndexAt(float position)
    {
        if (!HasOwnSizes)
        {
            var step = Along(ScrollItemSize) + Space;
            return step > 0 ? (int)MathF.Floor(position / step) * Columns : 0;
        }
        var n = 0;
        for (; n < _itemData.Count; n++)
            if ((position -= ((IScrollSize)_itemData[n]).ScrollSize + Space) <= 0)
                break;
        return n;
    }

    public void UpdateContentSize(Vector2 size = default) =>
        ScrollContent!.Place.SizeDelta = size == default ? GetContentSize(_itemData.Count) : size;

    public Vector2 GetContentSize(int dataCount)
    {
        var rows = (dataCount + Columns - 1) / Columns;
        var length = ContentMargin.X + ContentMargin.Y + Along(ScrollItemOffset) + GetSumScrollItemSize(rows * Columns) + Space * rows;
        var now = ScrollContent!.Place.SizeDelta;
        return IsHorizontal ? now with { X = length } : now with { Y = length };
    }

    /// <summary>Returns the length of all items before this one, without gaps.</summary>
    public float GetSumScrollItemSize(int index)
    {
        if (_itemData.Count == 0)
            return 0;
        if (!HasOwnSizes)
            return Along(ScrollItemSize) * (index / Columns);
        var sum = 0f;
        for (var i = 0; i < index && i < _itemData.Count; i++)
            sum += ((IScrollSize)_itemData[i]).ScrollSize;
        return sum;
    }

    float GetPositionAt(int index)
    {
        var start = GetSumScrollItemSize(index) + Space * (index / Columns) + Along(ScrollItemOffset);
        return IsHorizontal ? start : -start;
    }

    // --- selection and scrolling

    public void OnClickItem(int selectedIndex)
    {
        SelectedIndex = selectedIndex;
        UpdateScroll();
    }

    public void SetSelectedIndex(int index) => SelectedIndex = index;

    public float SaveCurrentMovePos() => _lastPos = ScrollRect is null ? 0 : Along(ScrollRect.NormalizedPosition);

    public void MoveLastPos() => MovePos(_lastPos);

    public void MovePos(float targetPos)
    {
        if (ScrollRect is not null)
        {
            var now = ScrollRect.NormalizedPosition;
            ScrollRect.NormalizedPosition = IsHorizontal ? now with { X = targetPos } : now with { Y = targetPos };
        }
        UpdateScroll();
    }

    /// <summary>Scrolls an item to the start of the view.</summary>
    public void MoveAt(int index) => MoveTo(index, 0);

    /// <summary>Scrolls an item towards the middle of a vertical view, or to the start of a horizontal one.</summary>
    public void MoveCenterAt(int index) => MoveTo(index, IsHorizontal || ScrollRect is null ? 0 : View.Size.Y / 2 + ScrollItemSize.Y / 2);

    void MoveTo(int index, float before)
    {
        if (ScrollContent is null || ScrollRect is null)
            return;
        var wanted = Math.Abs(GetPositionAt(index)) - Along(ScrollItemOffset) - before;
        var room = Along(ScrollContent.Place.Size) - Along(View.Size);
        var share = room > 0 ? Math.Clamp(wanted / room, 0, 1) : 0;
        MovePos(IsHorizontal ? share : 1 - share);
    }
}
