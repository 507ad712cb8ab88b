/*
 * Lays out the gem question once in its constructor and afterwards changes only the texts, a
 * colour and the icon. Initialize sets all of them for one request, and UpdateContent can be
 * called alone whenever the balance changes. Button presses leave as observables, so what they
 * lead to is decided by the subscriber.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Shows what the gems are for, how many are needed, and how many the player has.</summary>
public sealed class GemConsumeConfirmDialogView : DialogView
{
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Label _messageText = Ui.Text(Type.Question);
    readonly Label _requireQuantityText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _currentAmountText = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("使う");
    readonly CustomButton _closeButton = Ui.CloseMark();

    public GemConsumeConfirmDialogView()
    {
        var amounts = Ui.Column(Ui.Field("所持数", _currentAmountText).FillAcross(), Ui.Field("使う", _requireQuantityText).FillAcross());
        Body(
            Ui.Dialog(
                "ジェムの使用",
                960,
                _messageText.Wide(760),
                Ui.Card().Holding(Ui.Row(_iconImage.Wide(120).High(120), amounts.Gap(12).Grow()).Gap(32)).Wide(712),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );
    }

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(int currentAMount, int requireQuantity, string message, ItemMaster? gemItemMaster)
    {
        UpdateContent(currentAMount, requireQuantity);
        _messageText.Text = message;
        // Without an item there is no asset name to load, so the icon is switched off. Otherwise
        // the image loads in the background, and the texts don't wait for it.
        _iconImage.Object.Active = gemItemMaster is not null;
        if (gemItemMaster is not null)
            SetImage(_iconImage, gemItemMaster.AssetName).Forget();
    }

    /// <summary>
    /// Sets both amounts and the colour on each call, so the warning goes away once the balance has
    /// risen. N0 groups the digits by the current culture, for example 12000 as "12,000".
    /// </summary>
    public void UpdateContent(int currentAMount, int requireQuantity)
    {
        (_currentAmountText.Text, _requireQuantityText.Text) = ($"{currentAMount:N0}", $"{requireQuantity:N0}");
        // Only a balance strictly below the requirement is marked: 49 of 50 is CoralDeep, 50 of 50
        // is Plum. The presenter accepts a balance by the same limit.
        _currentAmountText.Color = currentAMount < requireQuantity ? Palette.CoralDeep : Palette.Plum;
    }
}
