/*
 * Lays out the dialog that reports a finished exchange: the item's icon, its name and an OK
 * button. OK, the cancel button and the back key all end in OnClickCloseButton, so the owner has
 * one way of closing to handle.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class ExchangeItemResultDialogView : DialogView
{
    readonly Label _nameText = Ui.Text(Type.Question);
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly CustomButton _cancelButton = new OutsideButton();

    public ExchangeItemResultDialogView(ItemIconPresenter icon)
    {
        icon.Place.Sized(180, 180);
        this.Put(_cancelButton);
        Body(Ui.Dialog("交換しました", 820, icon.Object, _nameText.Sized(700, 60).Object, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked.Merge(_cancelButton.Clicked);

    /// <summary>Works like a tap on the button, but without its sound.</summary>
    public override Task OnBackKey(Action action)
    {
        // Doesn't run the given action; closing is left to whoever listens to OnClickCloseButton.
        PressQuietly(_closeButton);
        return Task.CompletedTask;
    }

    public void SetName(string name) => _nameText.Text = name;
}
