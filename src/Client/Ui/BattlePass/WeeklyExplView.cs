using Tarvo.Art;

namespace Tarvo.View;

public sealed class WeeklyExplView : ExpGaugeView
{
    int _maxExp;
    int _wanted;

    public WeeklyExplView()
    {
        _gauge.Hue = Palette.Gold;
        Ui.Column(Ui.Text(Type.Caption, "今週の経験値"), _gauge.FillAcross().High(24), _progressText).Gap(6).Object.Add(this);
    }

    public void InitializeWeeklyExpGauge(int exp, int maxExp) => ShowProgress(_wanted = exp, _maxExp = maxExp);

    /// <summary>Only the gauge moves; the numbers change when it has arrived.</summary>
    public async Task UpdateWeeklyExpGauge(int nowExp)
    {
        _wanted = nowExp;
        await RunGauge(_gauge.Value, (float)nowExp / Math.Max(1, _maxExp), Ease.OutQuad, SetCancelToken()).OrCancelled();
        if (!IsGone && _wanted == nowExp)
            ShowProgress(nowExp, _maxExp);
    }
}
