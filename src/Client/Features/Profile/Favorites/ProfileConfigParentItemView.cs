using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A card with a caption, room for one item, and its name.</summary>
public sealed class ProfileConfigParentItemView : BaseView
{
    readonly Label _nameText = Ui.Text(Type.Heading);
    readonly Label _placeholder = Ui.Text(Type.Question with { Color = Palette.Haze }, "なし");

    /// <param name="items">One for each kind; they take no clicks here.</param>
    public ProfileConfigParentItemView(string caption, IEnumerable<Component> items)
    {
        var itemsParent = new CanvasGroup { BlocksHits = false }
            .Sized(420, 138)
            .Put(_placeholder.Sized(420, 138));
        foreach (var item in items)
            itemsParent.Put(item);
        var column = Ui.Column(Ui.Text(Type.Caption, caption), itemsParent, _nameText.FillAcross().High(40)).Gap(10);
        Ui.Card().Holding(column, new Padding(16, 16, 16, 16)).With(this);
    }

    public void SetItem(bool hasItem, string name) => (_placeholder.Object.Active, _nameText.Text) = (!hasItem, name);
}
