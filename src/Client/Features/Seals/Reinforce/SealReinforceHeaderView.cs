/*
 * Puts the deck button at the left and an amount chip at the right of one row.
 * SealReinforceHeaderPresenter calls Initialize for each refresh.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The amount of the item that levels cost, and a button to the saved decks.</summary>
public sealed class SealReinforceHeaderView : BaseView
{
    public const float Width = 560;
    const float ChipWidth = 280;

    readonly AmountChip _levelUpItemCount = new(ChipWidth);
    readonly CustomButton _deckButton = Ui.Secondary("デッキ一覧", Art.Sign.Seal, 26);

    public SealReinforceHeaderView()
    {
        // The chip only displays here, so its plus is hidden and its button takes no presses.
        _levelUpItemCount.Plus.Object.Active = false;
        _levelUpItemCount.Button.Interactable = false;
        _levelUpItemCount.Button.Feedback = null;
        this.Put(_deckButton.Spot(0, 0, 248, 60), _levelUpItemCount.Spot(Width - ChipWidth, 0, ChipWidth, 60)).Sized(Width, 60);
    }

    public Observable<Unit> DeckButtonObservable => _deckButton.Clicked;

    public void Initialize(ItemDTO? item)
    {
        // Without an item, the chip keeps its previous amount and icon.
        if (item is null)
            return;
        _levelUpItemCount.Amount.Text = $"{item.Quantity}";
        SetImage(_levelUpItemCount.Icon, item.ItemMaster.AssetName, cancellation: Gone).Forget();
    }
}
