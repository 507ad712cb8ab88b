using Tarvo.Presenter;

namespace Tarvo.View.Gacha;

/// <summary>An item with its name, or a seal with its two.</summary>
public sealed class ExchangeItemListItemView : ExchangeListItemView
{
    readonly Label _itemNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _sealAnotherNameText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly SceneObject _itemIconParent;
    readonly SceneObject _sealedIconParent;

    public ExchangeItemListItemView(ItemIconPresenter itemIcon, SealIconPresenter sealIcon) =>
        Show(
            [_itemIconParent = Framed(itemIcon, ItemIconView.Size), _sealedIconParent = Framed(sealIcon, SealIconView.Size)],
            _sealAnotherNameText,
            _itemNameText
        );

    public void Initialize(GachaCeilingItemMaster offer, ItemMaster itemMaster, int inventoryPoint, int exchangeCount)
    {
        SetOffer(offer, inventoryPoint, exchangeCount);
        SetNames(Or(itemMaster.Name, "ItemName"), "", isSeal: false);
    }

    public void Initialize(GachaCeilingItemMaster offer, SealMaster sealMaster, int inventoryPoint, int exchangeCount)
    {
        // Say that it is only the seal: it has the name of its unit, which may be on offer as well.
        SetOffer(offer, inventoryPoint, exchangeCount, "※シールだけです。所持済みなら強化素材になります");
        SetNames(Or(sealMaster.Name, "SealName"), sealMaster.SecondName, isSeal: true);
    }

    void SetNames(string name, string anotherName, bool isSeal)
    {
        (_itemNameText.Text, _sealAnotherNameText.Text) = (name, anotherName);
        (_itemIconParent.Active, _sealedIconParent.Active, _sealAnotherNameText.Object.Active) = (!isSeal, isSeal, anotherName.Length > 0);
    }
}
