using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The stamina before and now.</summary>
public sealed class RecoveryCompleteDialogView : DialogView
{
    readonly Label _beforeStamina = Ui.Text(Type.Heading with { Size = 56, Color = Palette.Quiet }, "", TextAlign.MiddleRight);
    readonly Label _currentStamina = Ui.Text(Type.Heading with { Size = 72, Color = Palette.MintDeep }, "", TextAlign.MiddleLeft);
    readonly CustomButton _decideButton = Ui.Primary("OK");

    public RecoveryCompleteDialogView() =>
        Body(
            Ui.Dialog("回復しました", 900, 520, Ui.Buttons(_decideButton))
                .Put(
                    Ui.Text(Type.Small, "スタミナ").Spot(250, 76, 400, 44),
                    _beforeStamina.Spot(120, 140, 250, 100),
                    Ui.Glyph(Sign.Next, 48, Palette.Quiet).Spot(426, 166, 48, 48),
                    _currentStamina.Spot(530, 140, 250, 100)
                )
        );

    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public void Initialize(int beforeStamina, int currentStamina) =>
        (_beforeStamina.Text, _currentStamina.Text) = ($"{beforeStamina}", $"{currentStamina}");
}
