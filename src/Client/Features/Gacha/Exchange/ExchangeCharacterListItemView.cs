using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.Gacha;

/// <summary>A unit's portrait, names, stars and icons, possibly with a seal.</summary>
public sealed class ExchangeCharacterListItemView : ExchangeListItemView
{
    readonly Label _unitAnotherNameText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _unitNameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Stars _stars = Ui.Stars(0, 3, 28);
    readonly ElementTypeIconView _attributeIcon = new();
    readonly UnitKindIconView _lineageIcon = new();
    readonly UnitPositionIconView _positionIcon = new();
    readonly Label _notHaveText = Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "未所持");
    readonly SceneObject _sealIconParent;

    public ExchangeCharacterListItemView(UnitIconPresenter unitIcon, SealIconPresenter sealIcon) =>
        Show(
            [Framed(unitIcon, UnitIconView.Size), _sealIconParent = Framed(sealIcon, SealIconView.Size)],
            _unitAnotherNameText,
            _unitNameText,
            Ui.Row(_stars, _attributeIcon.Sized(32, 32), _lineageIcon.Sized(32, 32), _positionIcon.Sized(32, 32), _notHaveText)
                .Gap(8)
                .Aligned(LayoutAlign.MiddleLeft)
        );

    public void Initialize(
        GachaCeilingItemMaster offer,
        UnitMaster unitMaster,
        SealMaster? sealMaster,
        int inventoryPoint,
        int exchangeCount,
        bool isOwned
    )
    {
        SetOffer(offer, inventoryPoint, exchangeCount, sealMaster is null ? "" : "※所持済みのものは強化素材になります");
        _sealIconParent.Active = sealMaster is not null;
        (_unitNameText.Text, _unitAnotherNameText.Text) = (Or(unitMaster.Name, "UnitName"), Or(unitMaster.NameVersion, "AnotherUnitName"));
        _stars.Count = unitMaster.Rarity;
        _attributeIcon.SetImage(unitMaster.ElementType);
        _lineageIcon.SetImage(unitMaster.Kind);
        _positionIcon.SetImage(unitMaster.PositionType);
        _notHaveText.Object.Active = !isOwned;
    }
}
