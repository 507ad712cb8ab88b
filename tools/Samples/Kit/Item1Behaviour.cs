/*
 * Draws one row of the recycling list and the items lent to it while it is open. UpdateItem binds
 * the cell to a row's data, the buttons change that data, and Resize animates its size while the
 * list lays itself out again. Sub-items are borrowed from the list only once the opening has
 * finished, and given back as soon as the closing starts.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Shared;
using Item1Data = Tarvo.Kit.InfiniteScrollSceneControl.Item1Data;

namespace Tarvo.Kit;

/// <summary>A row of the sample list. It opens to show what it holds, and closes the others.</summary>
sealed class Item1Behaviour : Component, IScrollItem
{
    public const float DefaultSize = 100;
    /// <summary>
    /// A fixed open height, whatever the number of items. The column's insets of 16 and 104 leave
    /// 280, and three items of 72 need 216 plus their gaps.
    /// </summary>
    const float MaxSize = 400;
    const float Seconds = .15f;

    readonly Label _text = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus, Act.Quiet, 64);
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus, Act.Quiet, 64);
    readonly VerticalGroup _subItemParent = Ui.Column();
    readonly List<SceneObject> _subItems = [];
    /// <summary>
    /// Null until Initialize runs, so that must come before a click or an open row.
    /// </summary>
    InfiniteScroll _list = null!;
    Action<Item1Data> _hideOthers = static _ => { };
    Item1Data? _data;
    Tween? _resizing;

    public Item1Behaviour()
    {
        this.With(new Card()).Sized(816, DefaultSize);
        _subItemParent.Place.Stretch(32, 16, 32, 104);
        this.Put(
            _text.Spot(32, 18, 500, 64),
            _plusButton.Placed(p => p.Pin(1, 1).At(-18, -18)),
            _minusButton.Placed(p => p.Pin(1, 1).At(-18, -18)).Hidden(),
            _subItemParent
        );
        _plusButton.Clicked.Subscribe(_ => Plus());
        _minusButton.Clicked.Subscribe(_ => Minus());
    }

    public void Initialize(InfiniteScroll list, Action<Item1Data> hideOthers) => (_list, _hideOthers) = (list, hideOthers);

    public void UpdateItem(object itemData, int index)
    {
        var data = (Item1Data)itemData;
        // A different object means the cell is being reused. The running resize is completed while
        // _data is still the old row, so whatever it still creates is released by the next call.
        // Only then is the new row bound. For the same data only the height changes.
        if (data != _data)
        {
            _resizing?.Complete();
            RemoveSubItems();
            _data = data;
            _text.Text = data.Name;
            ShowButtons();
            if (data.IsOpen)
                CreateSubItems();
        }
        Place.SizeDelta = Place.SizeDelta with { Y = data.Size };
    }

    void ShowButtons()
    {
        (_plusButton.Interactable, _minusButton.Interactable) = (true, true);
        (_plusButton.Object.Active, _minusButton.Object.Active) = (!_data!.IsOpen, _data.IsOpen);
    }

    void Plus()
    {
        // The pattern skips cells without this component or without data. Open neighbours return
        // their sub-items here, before this row borrows any.
        foreach (var row in _list.ScrollItemObjects)
            if (row.Get<Item1Behaviour>() is { _data.IsOpen: true } other && other != this)
                other.Minus();
        _hideOthers(_data!);
        // Blocks a second click during the animation; ShowButtons makes both buttons usable again
        // at the end.
        _plusButton.Interactable = false;
        _data!.IsOpen = true;
        Resize(MaxSize, CreateSubItems);
    }

    void Minus()
    {
        RemoveSubItems();
        _minusButton.Interactable = false;
        _data!.IsOpen = false;
        Resize(DefaultSize, static () => { });
    }

    void Resize(float size, Action then)
    {
        // The row is captured, so the animation keeps writing to the data it began with even if
        // the cell is given another row.
        var data = _data!;
        _resizing?.Kill();
        _resizing = Tweens
            .To(() => data.Size, v => data.Size = v, size, Seconds)
            .With(Object)
            .OnStep(_list.UpdateScroll)
            .OnComplete(() =>
            {
                // Skips the follow-up step when the cell has moved on, or the old row's items
                // would appear in the new one.
                if (data == _data)
                    then();
                ShowButtons();
                _list.UpdateScroll();
            });
    }

    void CreateSubItems()
    {
        var items = _data!.Item2Datas;
        _subItems.AddRange(_list.GetSubObjects(items.Count));
        for (var i = 0; i < items.Count; i++)
        {
            _subItems[i].SetParent(_subItemParent);
            _subItems[i].Active = true;
            _subItems[i].Get<Item2Behaviour>()!.Show(items[i].Name);
        }
    }

    void RemoveSubItems()
    {
        foreach (var item in _subItems)
            item.Active = false;
        // Release before clearing: the same list object is handed over, and once emptied it would
        // return nothing.
        _list.ReleaseSubObjects(_subItems);
        _subItems.Clear();
    }
}

/// <summary>An item in a row of the sample list.</summary>
sealed class Item2Behaviour : Component
{
    readonly Label _text = Ui.Text(Type.Small);

    public Item2Behaviour()
    {
        _text.Place.Stretch();
        this.With(new Card { Tint = Art.Palette.Mint.Light(.7f) }).Put(_text).Sized(720, 72);
    }

    public void Show(string name) => _text.Text = name;
}
