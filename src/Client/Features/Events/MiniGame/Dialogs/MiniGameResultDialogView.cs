/*
 * Lays out the result dialog and passes its button clicks on to the presenter.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class MiniGameResultDialogView : DialogView
{
    readonly CustomButton _nextButton = Ui.Secondary("次へ");
    readonly CustomButton _retryButton = Ui.Primary("もう一度", Sign.Again);

    /// <summary>
    /// Property initializers run before the constructor body, so ScoreResult already exists here
    /// although it is declared below.
    /// </summary>
    public MiniGameResultDialogView() => Body(Ui.Dialog("結果", 1040, ScoreResult, Ui.Buttons(_nextButton, _retryButton)));

    public ScoreResultView ScoreResult { get; } = new();
    public Observable<Unit> NextButtonObservable => _nextButton.Clicked;
    public Observable<Unit> RetryButtonObservable => _retryButton.Clicked;

    public void OnClickNextButton() => PressQuietly(_nextButton);
}
