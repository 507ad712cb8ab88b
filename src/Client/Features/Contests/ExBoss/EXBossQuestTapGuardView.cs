using SkiaSharp;

namespace Tarvo.View;

/// <summary>Blocks taps on everything beneath it.</summary>
public sealed class EXBossQuestTapGuardView : BaseView
{
    public EXBossQuestTapGuardView() => this.With(new Image { Color = SKColors.Transparent }).Place.Stretch();
}
