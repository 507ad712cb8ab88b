/*
 * Shows the week's experience against its limit. InitializeWeeklyExpGauge has to come first, since
 * it stores the limit that UpdateWeeklyExpGauge uses to work out where the bar should end.
 */
using Tarvo.Art;

namespace Tarvo.View;

public sealed class WeeklyExplView : ExpGaugeView
{
    readonly Label _caption = Ui.Text(Type.Caption);
    int _maxExp;
    int _wanted;

    public WeeklyExplView()
    {
        _gauge.Hue = Palette.Gold;
        Ui.Column(_caption, _gauge.FillAcross().High(24), _progressText).Gap(6).Object.Add(this);
    }

    public void InitializeWeeklyExpGauge(int exp, int maxExp)
    {
        _maxExp = maxExp;
        Show(_wanted = exp);
    }

    /// <summary>Animates only the gauge. The numbers change at the end.</summary>
    public async Task UpdateWeeklyExpGauge(int nowExp)
    {
        _wanted = nowExp;
        await RunGauge(_gauge.Value, (float)nowExp / Math.Max(1, _maxExp), Ease.OutQuad, SetCancelToken()).OrCancelled();
        // If a newer call has changed _wanted during the wait, this older run must not write its
        // outdated numbers.
        if (!IsGone && _wanted == nowExp)
            Show(nowExp);
    }

    /// <summary>Experience from missions beyond the limit is lost.</summary>
    void Show(int exp)
    {
        // A limit of 0 never counts as reached.
        _caption.Text = _maxExp > 0 && exp >= _maxExp ? "今週の上限です" : "今週の経験値";
        ShowProgress(exp, _maxExp);
    }
}
