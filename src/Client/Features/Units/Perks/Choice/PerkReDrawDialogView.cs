/*
 * Shows the price of a redraw and what it leaves, all from the figures given to Initialize. The
 * presenter calls that again after a visit to the shop, so it sets every changing text, the colour
 * and the state of the button each time.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The cost of another draw, how many are left, and the gems before and after.</summary>
public sealed class PerkReDrawDialogView : DialogView
{
    [Inject]
    readonly TemplateColors _templateColors;

    readonly Label _descriptionText = Ui.Text(Type.Question);
    readonly Label _remainCountText = Ui.Text(Type.Heading);
    readonly Label _ownedText = Ui.Text(Type.Number);
    readonly Label _afterText = Ui.Text(Type.Number);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("再抽選する");

    public PerkReDrawDialogView() =>
        Body(
            Ui.Dialog(
                "天啓の再抽選",
                920,
                _descriptionText,
                _remainCountText,
                Ui.Card().Holding(Ui.Field("所持ジェム", Ui.Item(Good.Gem, 48), Ui.BeforeAfter(_ownedText, _afterText))),
                Ui.Text(Type.Warning, "いまの候補には戻れません。"),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );

    public Observable<Unit> OnClickCloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> OnClickCancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> OnClickDecideButtonObservable => _decideButton.Clicked;

    /// <param name="usedCount">How often the perks have already been redrawn.</param>
    public void Initialize(int usedCount, int remainItemQuantity, int maxRepickCount, int repickItemAmount)
    {
        // An amount of 0 means a free redraw and changes the question.
        _descriptionText.Text = repickItemAmount > 0 ? $"ジェムを{repickItemAmount:N0}個使って再抽選しますか？" : "無料で再抽選しますか？";
        // With 1 of 5 redraws used, this shows 4/5.
        _remainCountText.Text = $"残り回数（{maxRepickCount - usedCount}/{maxRepickCount}）";
        (_ownedText.Text, _afterText.Text) = ($"{remainItemQuantity:N0}", $"{remainItemQuantity - repickItemAmount:N0}");
        // Exactly enough gems leave 0 in the Attention colour; 300 gems against a price of 500
        // give -200 in the Warning colour.
        _afterText.Color = _templateColors.GetColor(remainItemQuantity < repickItemAmount ? "Warning" : "Attention");
        // Only the redraw limit disables the button. With too few gems it stays enabled, because
        // its tap leads to the offer of the shop.
        SetDecideButtonActive(usedCount < maxRepickCount);
    }

    public void SetDecideButtonActive(bool isActive) => _decideButton.Interactable = isActive;
}
