using Mirel.Engine;
using Tarvo.Data.Master;
using Tarvo.Presenter;

namespace Tarvo.View.Gacha;

public sealed class ExchangeItemListItemView : ExchangeListItemView
{
    readonly Label _itemNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _sealAnotherNameText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly SceneObject _itemIconParent = new("Item");
    readonly SceneObject _sealedIconParent = new("Seal");

    public ExchangeItemListItemView(ItemIconPresenter itemIcon, SealIconPresenter sealIcon)
    {
        itemIcon.Place.LocalScale = new(IconSize / ItemIconView.Size, IconSize / ItemIconView.Size, 1);
        sealIcon.Place.LocalScale = new(IconSize / SealIconView.Size, IconSize / SealIconView.Size, 1);
        foreach (var parent in (SceneObject[])[_itemIconParent, _sealedIconParent])
            parent.Place.Pin(0, .5f).At(24, 0).Sized(IconSize, IconSize);
        Contents.Put(
            _itemIconParent.Put(itemIcon),
            _sealedIconParent.Put(sealIcon),
            _sealAnotherNameText.Spot(172, 24, 440, 34),
            _itemNameText.Spot(172, 54, 440, 50)
        );
    }

    public void Initialize(GachaCeilingItemMaster offer, ItemMaster itemMaster, int inventoryPoint, int exchangeCount)
    {
        SetOffer(offer, inventoryPoint, exchangeCount);
        Show(itemMaster.Name, "", isSeal: false);
    }

    public void Initialize(GachaCeilingItemMaster offer, SealMaster sealMaster, int inventoryPoint, int exchangeCount)
    {
        SetOffer(offer, inventoryPoint, exchangeCount);
        Show(sealMaster.Name, sealMaster.SecondName, isSeal: true);
    }

    void Show(string name, string anotherName, bool isSeal)
    {
        (_itemNameText.Text, _sealAnotherNameText.Text) = (name, anotherName);
        (_itemIconParent.Active, _sealedIconParent.Active) = (!isSeal, isSeal);
    }
}
