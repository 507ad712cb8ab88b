using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Presenter;

namespace Tarvo.View.Gacha;

public sealed class ExchangeCharacterListItemView : ExchangeListItemView
{
    readonly Label _unitAnotherNameText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _unitNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Stars _stars = Ui.Stars(0, 3, 30);
    readonly Label _notHaveText = Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "未所持", TextAlign.MiddleLeft);
    readonly SceneObject _sealIconParent = new("Seal");

    public ExchangeCharacterListItemView(UnitIconPresenter unitIcon, SealIconPresenter sealIcon)
    {
        unitIcon.Place.LocalScale = new(IconSize / UnitIconView.Size, IconSize / UnitIconView.Size, 1);
        sealIcon.Place.LocalScale = new(IconSize / SealIconView.Size, IconSize / SealIconView.Size, 1);
        var unit = new SceneObject("Unit").Put(unitIcon);
        _sealIconParent.Put(sealIcon);
        unit.Place.Pin(0, .5f).At(24, 0).Sized(IconSize, IconSize);
        _sealIconParent.Place.Pin(0, .5f).At(160, 0).Sized(IconSize, IconSize);
        Contents.Put(
            unit,
            _sealIconParent,
            _unitAnotherNameText.Spot(300, 14, 320, 34),
            _unitNameText.Spot(300, 48, 320, 46),
            _stars.Spot(300, 100, 110, 32),
            _notHaveText.Spot(424, 98, 140, 36)
        );
    }

    public void Initialize(
        GachaCeilingItemMaster offer,
        UnitMaster unitMaster,
        SealMaster? sealMaster,
        int inventoryPoint,
        int exchangeCount,
        bool isOwned
    )
    {
        SetOffer(offer, inventoryPoint, exchangeCount);
        _sealIconParent.Active = sealMaster is not null;
        (_unitNameText.Text, _unitAnotherNameText.Text) = (unitMaster.Name, unitMaster.NameVersion);
        _stars.Count = unitMaster.Rarity;
        _notHaveText.Object.Active = !isOwned;
        // Without a seal the name moves up to the portrait.
        var x = sealMaster is null ? 172 : 300;
        _unitAnotherNameText.Spot(x, 14, 620 - x, 34);
        _unitNameText.Spot(x, 48, 620 - x, 46);
        _stars.Spot(x, 100, 110, 32);
        _notHaveText.Spot(x + 124, 98, 140, 36);
    }
}
