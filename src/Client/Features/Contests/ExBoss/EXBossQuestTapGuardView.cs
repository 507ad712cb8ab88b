using SkiaSharp;

namespace Tarvo.View;

/// <summary>Takes the taps on all that lies beneath it.</summary>
public sealed class EXBossQuestTapGuardView : BaseView
{
    public EXBossQuestTapGuardView() => this.With(new Image { Color = SKColors.Transparent }).Place.Stretch();
}
