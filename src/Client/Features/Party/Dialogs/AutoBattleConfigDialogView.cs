/*
 * Shows a stepper for the number of battles, with the cost of one battle and the stamina before
 * and after. Initialize must run first, because it stores the cost and stamina that SetBattleNum
 * calculates with. The stepper only reports changes; the presenter answers each by calling
 * SetBattleNum, which updates the remaining stamina.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The number of automatic battles, and the stamina that is left after them.</summary>
public sealed class AutoBattleConfigDialogView : DialogView
{
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly QuantityStepper _stepper = Ui.Stepper();
    readonly Label _costText = Ui.Text(Type.Number);
    readonly Label _staminaText = Ui.Text(Type.Number);
    readonly Label _afterText = Ui.Text(Type.Number);
    readonly Label _attentionText = Ui.Text(Type.Warning);
    int _cost;
    int _currentAp;

    public AutoBattleConfigDialogView() =>
        Body(
            Ui.Dialog(
                "くりかえしバトル",
                960,
                Ui.Text(Type.Heading, "戦う回数"),
                _stepper,
                Ui.Card()
                    .Holding(
                        Ui.Column(
                            Ui.Field("1回の消費", Ui.Row(Ui.Item(Good.Berry, 44), _costText)),
                            Ui.Field("スタミナ", Ui.BeforeAfter(_staminaText, _afterText))
                        )
                    ),
                _attentionText.Hidden(),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );

    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<int> ChangeValueObservable => _stepper.Changed;

    /// <param name="limitNum">How often the quest can still be tried today; null if there is no limit.</param>
    public void Initialize(int cost, int currentAp, int initNum, int? limitNum)
    {
        (_cost, _currentAp) = (cost, currentAp);
        (_costText.Text, _staminaText.Text) = ($"{cost}", $"{currentAp}");
        // The smaller of what the stamina pays for and what the limit allows: stamina 90 at cost
        // 20 pays for 4, and a limit of 2 makes it 2. A cost of 0 gives 0, which avoids a division
        // by zero.
        var most = Math.Min(cost == 0 ? 0 : currentAp / cost, limitNum ?? int.MaxValue);
        _stepper.SetRange(1, most);
        // With no affordable or permitted battle, the player can only cancel.
        _decideButton.Interactable = most >= 1;
        SetBattleNum(initNum);
    }

    public void SetAttention(string text) => _attentionText.Hidden(text.Length == 0).Text = text;

    /// <summary>
    /// With stamina 90, cost 20 and 3 battles, the label shows 30.
    /// </summary>
    public void SetBattleNum(int num) => (_stepper.Value, _afterText.Text) = (num, $"{_currentAp - _cost * num}");
}
