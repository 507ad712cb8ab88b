/*
 * Offers a stepper for the number of skips, with the quest's name and today's best score around
 * it. Initialize fills in the values, and the three observables report the changed count and the
 * two buttons; the presenter stores the count and turns the clicks into answers.
 */
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The number of skips, and the score of each.</summary>
public sealed class SkipConfigForAllOutBattleDialogView : DialogView
{
    readonly Label _questNameText = Ui.Text(Type.Question);
    readonly Label _maxScoreText = Ui.Text(Type.Number with { Size = 40 });
    readonly QuantityStepper _stepper = Ui.Stepper();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _skipButton = Ui.Primary("スキップする");

    public SkipConfigForAllOutBattleDialogView() =>
        Body(
            Ui.Dialog(
                "最大スコアでスキップ",
                1000,
                Ui.Column(_questNameText, Ui.Text(Type.Caption, "挑戦回数を使って、本日の最大スコアを累計スコアに加えます")).Gap(8),
                _stepper,
                Ui.Card().Holding(Ui.Field("本日の最大スコア", _maxScoreText)),
                Ui.Buttons(_cancelButton, _skipButton)
            )
        );

    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    public Observable<int> ChangeValueObservable => _stepper.Changed;

    /// <summary>
    /// The score is grouped by thousands, so 1234567 reads 1,234,567. The stepper receives the
    /// highest count it may offer, which the presenter keeps at 1 or more.
    /// </summary>
    public void Initialize(string questName, int maxSkipCount, long maxScore)
    {
        (_questNameText.Text, _maxScoreText.Text) = (questName, $"{maxScore:N0}");
        _stepper.Offer(maxSkipCount);
    }
}
