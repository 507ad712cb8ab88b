/*
 * Puts a sign and a signed number side by side; each call to Show adds another pair, so a view is
 * filled once.
 */
using Tarvo.Art;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>A clock or a shield with a number.</summary>
public sealed class FloatEffectView : BaseView
{
    public void ShowTimer(FLOAT_TEXT_FONT_TYPE type, float time) =>
        Show(Sign.Clock, MiniGameShareAssets.GetFloatTimeFont(type), $"{(type == FLOAT_TEXT_FONT_TYPE.SUBTRACT ? "" : "+")}{(int)time}");

    /// <summary>
    /// The format writes 2 as "+2", -1 as "-1" and 0 as "+0".
    /// </summary>
    public void ShowShield(int addCount) => Show(Sign.Shield, Type.Great with { Size = 72 }, $"{addCount:+0;-0}");

    void Show(string sign, TextStyle style, string text) =>
        this.Put(Ui.Glyph(sign, 72).Around(-64, 0, 72, 72), Ui.Text(style, text).Around(44, 0, 140, 90));
}
