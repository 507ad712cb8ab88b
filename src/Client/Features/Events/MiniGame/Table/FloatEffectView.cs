using Mirel.Engine;
using Tarvo.Art;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>Seconds or shields that a head has given, or the shield that a miss has taken.</summary>
public sealed class FloatEffectView : BaseView
{
    FloatEffectView(string sign, TextStyle style, string text) =>
        this.Put(Ui.Glyph(sign, 72).Around(-64, 0, 72, 72), Ui.Text(style, text).Around(44, 0, 140, 90));

    public static FloatEffectView ForTimerEffect(FLOAT_TEXT_FONT_TYPE type, float time) =>
        new(Sign.Clock, MiniGameShareAssets.GetFloatTimeFont(type), $"{(type == FLOAT_TEXT_FONT_TYPE.SUBTRACT ? "" : "+")}{(int)time}");

    public static FloatEffectView ForShieldEffect(int addCount) => new(Sign.Shield, Type.Great with { Size = 72 }, $"{addCount:+0;-0}");
}
