/*
 * Shows progress as a pair of numbers and a bar. A subclass passes the token from SetCancelToken
 * to RunGauge, and SkipAnimation cancels that token.
 */
namespace Tarvo.View;

/// <summary>A battle pass's gauge with its numbers. A new animation, a skip or the view's end stops the current animation.</summary>
public abstract class ExpGaugeView : BaseView
{
    const float ExpBarAnimationDuration = .5f;

    protected readonly Label _progressText = Ui.Text(Type.Number, "", TextAlign.MiddleRight);
    protected readonly Gauge _gauge = Ui.Gauge();
    CancellationTokenSource? _running;

    public void SkipAnimation() => _running?.Cancel();

    protected CancellationToken SetCancelToken() => Tasks.Renew(ref _running, Gone).Token;

    /// <summary>
    /// A need of 0 gives an empty bar instead of a division by zero; 50 of 200 gives 0.25.
    /// </summary>
    protected void ShowProgress(int exp, int need) =>
        (_progressText.Text, _gauge.Value) = ($"{exp:N0} / {need:N0}", need > 0 ? (float)exp / need : 0);

    protected Task RunGauge(float from, float to, Ease ease, CancellationToken token)
    {
        _gauge.Value = from;
        return Play(_gauge.RunTo(to, ExpBarAnimationDuration).Ease(ease), token);
    }

    protected static async Task Play(Tween tween, CancellationToken token)
    {
        try
        {
            await tween.ToTask().WaitAsync(token);
        }
        finally
        {
            // Cancelling the token ends only the wait, so without this the tween could go on
            // moving the gauge.
            tween.Kill();
        }
    }
}
