using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxDetailDialogView : DialogView
{
    public const float IconSize = 150;
    const string _normalDescriptionText = "このなかから ひとつ えらべます。";
    const string _randomDescriptionText = "このなかから どれかが 出てきます。";

    readonly SceneObject _icon = new("Icon");
    readonly Label _itemName = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Label _itemQuantity = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Body with { Size = 25, LineSpacing = 10 }, "", TextAlign.TopLeft);
    readonly Label _detailDescriptionText = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public ItemBoxDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _icon.Place.Pin(0, 1).Sized(IconSize, IconSize).At(60, -64);
        _infiniteScroll.Place.Stretch(60, 180, 76, 290);
        Body(
            Ui.Dialog("なかみ", 960, 960, Ui.Buttons(_closeButton))
                .Put(
                    _icon,
                    _itemName.Spot(236, 56, 480, 52),
                    _itemQuantity.Spot(724, 56, 180, 52),
                    _description.Spot(236, 112, 668, 110),
                    _detailDescriptionText.Spot(60, 232, 840, 44),
                    _infiniteScroll
                )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutIcon(SceneObject icon) => _icon.Put(icon);

    public void Initialize(ItemDTO item, bool isRandomBox)
    {
        _detailDescriptionText.Text = isRandomBox ? _randomDescriptionText : _normalDescriptionText;
        (_itemName.Text, _description.Text) = (item.ItemMaster.Name, item.ItemMaster.Description);
        _itemQuantity.Text = $"{item.Quantity:N0}個";
        _infiniteScroll.Fill(ObjectTemplate.Of<ItemBoxMiniItemPresenter>());
    }

    public void SetContents(IReadOnlyList<ItemBoxRewardItemViewData> contents) => _infiniteScroll.UpdateItemData(contents);
}
