using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>A card with a caption, room for one item, and its name.</summary>
public sealed class ProfileConfigParentItemView : BaseView
{
    const float ItemHeight = 138;
    const float NameHeight = 40;
    const float Gap = 10;

    readonly CanvasGroup _itemsParent = new() { BlocksHits = false };
    readonly SceneObject _items = new("Items");
    readonly Label _nameText = Ui.Text(Type.Heading);
    readonly Label _placeholder = Ui.Text(Type.Question with { Color = Palette.Haze }, "なし");

    /// <param name="items">One for each kind; they take no clicks here.</param>
    public ProfileConfigParentItemView(string caption, IEnumerable<Component> items)
    {
        _itemsParent.Sized(420, ItemHeight).Put(_placeholder.Sized(420, ItemHeight), _items);
        foreach (var item in items)
            _items.Put(item);
        var column = Ui.Column(Ui.Text(Type.Caption, caption), _itemsParent, _nameText.FillAcross().High(NameHeight)).Gap(Gap);
        Ui.Card().Holding(column, new Padding(16, 16, 16, 16)).With(this);
    }

    /// <param name="name">Null for a unit, whose icon also fills the space of the name.</param>
    public void SetItem(bool hasItem, string? name)
    {
        (_placeholder.Object.Active, _nameText.Text, _nameText.Object.Active) = (!hasItem, name ?? "", name is not null);
        var height = name is null ? ItemHeight + Gap + NameHeight : ItemHeight;
        _itemsParent.Sized(420, height);
        _items.Place.LocalScale = new(height / ItemHeight, height / ItemHeight, 1);
    }
}
