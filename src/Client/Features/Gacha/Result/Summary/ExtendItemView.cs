/*
 * Puts an icon and a label in one row; the label changes at once, while the returned task stands
 * for setting the picture.
 */
namespace Tarvo.View.Gacha;

/// <summary>A small picture with its amount next to it.</summary>
public sealed class ExtendItemView : BaseView
{
    readonly Image _itemIcon = new Image { TakesHits = false }.Sized(56, 56);
    readonly Label _itemCount = Ui.Text(Type.OnPicture with { Size = 30 });

    public ExtendItemView() => this.With(new HorizontalGroup { Spacing = 6, Align = LayoutAlign.MiddleCenter }).Put(_itemIcon, _itemCount);

    public Task SetItem(string assetName, int amount)
    {
        // N0 adds group separators, so 1200 reads ×1,200 in a Japanese culture.
        _itemCount.Text = $"×{amount:N0}";
        return SetImage(_itemIcon, assetName);
    }
}
