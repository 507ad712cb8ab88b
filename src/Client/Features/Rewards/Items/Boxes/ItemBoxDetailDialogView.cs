/*
 * Shows a box with its name, number and description above a scrolling list of its possible
 * contents. The presenter puts the icon in once, then calls Initialize for the box and SetContents
 * for the list. The list's height depends on the number of contents, so that short lists leave no
 * empty space.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxDetailDialogView : DialogView
{
    public const float IconSize = 150;
    const float RowGap = 24;

    /// <summary>Up to this many rows are fully visible. With more, the last one is cut off, to show that the list scrolls.</summary>
    const int MostRows = 3;
    const string _normalDescriptionText = "このなかからひとつ選べます。";
    const string _randomDescriptionText = "このなかからどれかが出てきます。";

    readonly LayoutElement _icon = RewardLayout.IconRoom(IconSize);
    readonly Label _itemName = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Label _itemQuantity = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _description = Ui.Text(Type.Description);
    readonly Label _detailDescriptionText = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public ItemBoxDetailDialogView()
    {
        // Replaces the button's usual sound with the one for closing.
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var words = Ui.Column(Ui.Row(_itemName.Grow(), _itemQuantity), _description.FillAcross());
        Body(
            Ui.Dialog("中身", 960, Ui.Row(_icon, words.Grow()).Gap(28), _detailDescriptionText, _infiniteScroll, Ui.Buttons(_closeButton))
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutIcon(SceneObject icon) => _icon.Put(icon);

    public void Initialize(ItemDTO item, bool isRandomBox)
    {
        // Tells the player whether the content is chosen or drawn, which the list itself doesn't
        // show.
        _detailDescriptionText.Text = isRandomBox ? _randomDescriptionText : _normalDescriptionText;
        (_itemName.Text, _description.Text) = (item.ItemMaster.Name, item.ItemMaster.Description);
        _itemQuantity.Text = $"{item.Quantity:N0}個";
    }

    public void SetContents(IReadOnlyList<ItemBoxRewardItemViewData> contents)
    {
        // Three contents give 3 rows, but four give only 2.6, which makes the list lower than for
        // three.
        var rows = contents.Count > MostRows ? MostRows - .4f : contents.Count;
        // Each row counts with its gap, and another 24 is added once for the whole list.
        _infiniteScroll.Room(800, rows * (ItemBoxMiniItemView.Height + RowGap) + 24);
        // Tells the list which cell to make for a row, before the data arrives.
        _infiniteScroll.Fill(ObjectTemplate.Of<ItemBoxMiniItemPresenter>());
        _infiniteScroll.UpdateItemData(contents);
    }
}
