using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>Points, whose size and colour depend on their value.</summary>
public sealed class FloatScoreTextView : BaseView
{
    public void Initialize(long score, SCORE_COLOR_TYPE colorType) =>
        this.Put(Ui.Text(MiniGameShareAssets.GetScoreFontPresets(colorType), $"+{score:N0}").Sized(340, 100));
}
