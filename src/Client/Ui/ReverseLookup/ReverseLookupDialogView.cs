/*
 * Lays out a card for the target above a list of places that the caller supplies, and fills the
 * card on request. The item and the seal each have their own picture and their own row of content
 * in the same spot, and Choose leaves one of the two sets active. SetItemInfo and SetSealInfo call
 * it first, so either may be called again on a view that is already in use. Taps go out as
 * observables; nothing is decided here.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The item or seal, the amounts that the player has and needs, and below that the places.</summary>
public sealed class ReverseLookupDialogView : DialogView
{
    const float Width = 1120;
    const float Height = 920;

    readonly Label _name = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Label _nameVersionText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Image _image = new() { TakesHits = false };
    readonly SealIconView _sealIcon = new();
    readonly SealIconLimitBreakView _limitbreakContent = new(36);
    readonly Label _currentQuantity = Ui.Text(Type.Number, "", TextAlign.MiddleLeft);
    readonly Label _requireAmount = Ui.Text(Type.Number, "", TextAlign.MiddleLeft);
    readonly SceneObject _requireAmountParent;
    readonly SceneObject _itemContent;
    readonly SceneObject _sealContent;
    readonly CustomButton _close = new OutsideButton();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _detailButton = Ui.Secondary("くわしく");
    readonly CustomButton _sealPreviewButton = Ui.Secondary("ながめる");

    public ReverseLookupDialogView(Component places)
    {
        this.Put(_close.Named("Outside"));

        _requireAmountParent = Amount("必要数", _requireAmount, 360);
        _itemContent = new SceneObject("Item").Put(Amount("所持数", _currentQuantity, 0), _requireAmountParent);
        _sealContent = new SceneObject("Seal").Put(
            _limitbreakContent.Spot(0, 8, 180, 40),
            _sealPreviewButton.Spot(360, 0, 190, 64),
            _detailButton.Spot(566, 0, 190, 64)
        );
        // Both rows take the same rectangle, which works because Choose activates just one of
        // them.
        foreach (var content in (SceneObject[])[_itemContent, _sealContent])
            content.Place.Pin(0, 1).At(200, -100).Sized(760, 64);
        var card = Ui.Card(
            _image.Spot(24, 20, 144, 144),
            _sealIcon.Spot(21, 17, SealIconView.Size, SealIconView.Size),
            _nameVersionText.Spot(200, 14, 760, 32),
            _name.Spot(200, 44, 760, 48),
            _itemContent,
            _sealContent
        );
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var panel = Ui.Dialog("入手できる場所", Width, Height, Ui.Buttons(_closeButton));
        // The card ends at 64 + 184 = 248, so a top of 276 leaves a gap of 28. The width is 1120 -
        // 128 = 992, and the height is what remains of 920 after the top, the margins and the
        // button row: 572 - ButtonRow.Height. Change the card's height and this line together.
        places.InTray(0, 8).Spot(64, 276, Width - 128, Height - 276 - 48 - ButtonRow.Height - 24);
        Body(panel.Put(card.Spot(64, 64, Width - 128, 184), places));
    }

    /// <summary>
    /// Builds a caption with its number beside it. The number starts at 146 in each line, past the
    /// caption's 130, and x sets the line's place in the row: 0 for the owned amount, 360 for the
    /// needed one.
    /// </summary>
    static SceneObject Amount(string name, Label amount, float x)
    {
        var line = new SceneObject(name).Put(
            Ui.Text(Type.Small with { Color = Palette.Quiet }, name, TextAlign.MiddleLeft).Spot(0, 0, 130, 56),
            amount.Spot(146, 0, 170, 56)
        );
        line.Place.Pin(0, 1).At(x, 0).Sized(280, 56);
        return line;
    }

    /// <summary>A tap outside the dialog.</summary>
    public Observable<Unit> CloseObservable => _close.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;
    public Observable<Unit> SealPreviewButtonObservable => _sealPreviewButton.Clicked;

    public void CallInitAnimation() => InitAnimation();

    /// <param name="item">Null if the player has none of it.</param>
    /// <param name="requireAmount">-1 for none.</param>
    public void SetItemInfo(ItemDTO? item, ItemMaster? master, int requireAmount)
    {
        Choose(isSeal: false);
        (_name.Text, _nameVersionText.Text) = (master?.Name ?? "", "");
        (_currentQuantity.Text, _requireAmount.Text) = ($"{item?.Quantity ?? 0:N0}", $"{requireAmount:N0}");
        // The colour warns of a shortage: 4 owned of 10 needed gives coral, 10 of 10 gives plum.
        // With -1 for no need, even 0 owned isn't less, so it stays plum.
        _currentQuantity.Color = (item?.Quantity ?? 0) < requireAmount ? Palette.CoralDeep : Palette.Plum;
        // Hides the caption together with the number, so the "-1" written above isn't seen. A need
        // of 0 is still shown.
        _requireAmountParent.Active = requireAmount != -1;
        if (master is not null)
            SetImage(_image, master.AssetName).Forget();
    }

    /// <param name="seal">Null if the player doesn't have it. It is then shown in grey.</param>
    /// <param name="isPreviewHidden">Whether to hide the button that leads to the seal's preview.</param>
    public void SetSealInfo(SealDTO? seal, SealMaster? master, bool isPreviewHidden)
    {
        // Also hides the item's picture and amounts, which may be left from an earlier target.
        Choose(isSeal: true);
        _name.Text = master?.Name ?? "";
        _nameVersionText.Text = master is { SecondName.Length: > 0 } ? $"【{master.SecondName}】" : "";
        if (seal is not null)
            _sealIcon.SetData(seal, false, false, false).Forget();
        else
            _sealIcon.SetData(master, true).Forget();
        // Limit breaks belong to an owned seal, so the row is hidden when there is none.
        _limitbreakContent.Object.Active = seal is not null;
        _limitbreakContent.Initialize(seal);
        // The preview needs an owned seal as well as the caller's consent; the details button
        // stays in both cases.
        _sealPreviewButton.Object.Active = seal is not null && !isPreviewHidden;
    }

    void Choose(bool isSeal)
    {
        (_itemContent.Active, _image.Object.Active) = (!isSeal, !isSeal);
        (_sealContent.Active, _sealIcon.Object.Active) = (isSeal, isSeal);
    }
}
