/*
 * Builds the dialog that shows the old and new stamina side by side above an OK button. The layout
 * is made once in the constructor, and the numbers stay empty until Initialize fills them.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The stamina before and after.</summary>
public sealed class RecoveryCompleteDialogView : DialogView
{
    /// <summary>
    /// Smaller and in a quieter colour than the new value, so that the eye goes to the result.
    /// </summary>
    readonly Label _beforeStamina = Ui.Text(Type.Heading with { Size = 56, Color = Palette.Quiet }, "", TextAlign.MiddleRight);
    readonly Label _currentStamina = Ui.Text(Type.Heading with { Size = 72, Color = Palette.MintDeep }, "", TextAlign.MiddleLeft);
    readonly CustomButton _decideButton = Ui.Primary("OK");

    public RecoveryCompleteDialogView() =>
        Body(
            Ui.Dialog(
                "回復しました",
                900,
                Ui.Row(
                        Ui.Item(Good.Berry, 120),
                        Ui.Column(Ui.Text(Type.Caption, "スタミナ"), Ui.BeforeAfter(_beforeStamina, _currentStamina)).Gap(0)
                    )
                    .Gap(40),
                Ui.Buttons(_decideButton)
            )
        );

    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public void Initialize(int beforeStamina, int currentStamina) =>
        (_beforeStamina.Text, _currentStamina.Text) = ($"{beforeStamina}", $"{currentStamina}");
}
