using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class PickUpDetailCellView : BaseScrollItemView
{
    const float IconSize = 124;

    readonly Label _nickNameText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _nameText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly SceneObject _unitIconParent = new("Unit");
    readonly SceneObject _sealIconParent = new("Seal");
    readonly CustomButton _unitDetailButton = Ui.Secondary("ユニット", size: 26);
    readonly CustomButton _sealDetailButton = Ui.Secondary("シール", size: 26);

    public PickUpDetailCellView(UnitIconPresenter unitIcon, SealIconPresenter sealIcon)
    {
        Fit(_unitIconParent, unitIcon, UnitIconView.Size);
        Fit(_sealIconParent, sealIcon, SealIconView.Size);
        var icons = Ui.Row(_unitIconParent, _sealIconParent);
        icons.Align = LayoutAlign.MiddleLeft;
        var buttons = Ui.Column(_unitDetailButton.Sized(180, 56), _sealDetailButton.Sized(180, 56));
        buttons.Spacing = 20;
        var card = Ui.Card(
            icons.Spot(24, 16, 280, IconSize),
            _nickNameText.Spot(320, 28, 420, 40),
            _nameText.Spot(320, 72, 420, 52),
            buttons.Spot(760, 12, 190, 132)
        );
        card.Place.Stretch();
        this.Put(card).Sized(968, 156);
    }

    static void Fit(SceneObject parent, Component icon, float size)
    {
        parent.Place.Sized(IconSize, IconSize);
        icon.Place.LocalScale = new(IconSize / size, IconSize / size, 1);
        parent.Put(icon);
    }

    public Observable<Unit> OnUnitDetailButtonObservable => _unitDetailButton.Clicked;
    public Observable<Unit> OnSealDetailButtonObservable => _sealDetailButton.Clicked;

    /// <summary>A unit that comes with a seal is shown with the seal's name.</summary>
    public void UpdateItem(UnitMaster? unitMaster, SealMaster? sealMaster)
    {
        _unitIconParent.Active = _unitDetailButton.Object.Active = unitMaster is not null;
        _sealIconParent.Active = _sealDetailButton.Object.Active = sealMaster is not null;
        var x = unitMaster is null || sealMaster is null ? 176 : 320;
        _nameText.Text = sealMaster?.Name ?? unitMaster?.Name ?? "";
        _nickNameText.Text = sealMaster?.SecondName ?? unitMaster?.NameVersion ?? "";
        _nickNameText.Spot(x, 28, 740 - x, 40);
        _nameText.Spot(x, _nickNameText.Text.Length > 0 ? 72 : 50, 740 - x, 52);
    }
}
