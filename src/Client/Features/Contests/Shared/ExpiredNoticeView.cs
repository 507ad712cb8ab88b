using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Replaces the opponent once a contest is over and only its results are left to see.</summary>
public sealed class ExpiredNoticeView : BaseView
{
    public const string Message = "開催期間が終了しました";

    public ExpiredNoticeView()
    {
        var lines = Ui.Column(
            Ui.Glyph(Sign.Flag, 72, Palette.Coral),
            Ui.Text(Type.Question, Message),
            Ui.Text(Type.Caption, "おつかれさまでした。\nランキングと報酬は、まだ見られます。")
        );
        this.Put(Ui.Panel().Holding(lines).Placed(static p => p.Stretch())).OnScreen(660, 560, 620, 320, LayoutAlign.MiddleCenter);
    }
}
