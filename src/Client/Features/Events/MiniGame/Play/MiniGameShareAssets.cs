/*
 * Maps the kinds of time text and the colour types of scores to text styles and colours. A score's
 * font size grows with the numeric value of its colour type, so reordering that enum changes the
 * sizes.
 */
using SkiaSharp;
using Tarvo.Art;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>The styles of points and seconds.</summary>
static class MiniGameShareAssets
{
    static readonly FloatTimeTextFontData[] _floatTimeTextFontDataList =
    [
        new(FLOAT_TEXT_FONT_TYPE.ADD, Type.Great with { Size = 72, Color = Palette.Mint }),
        new(FLOAT_TEXT_FONT_TYPE.SUBTRACT, Type.Great with { Size = 72, Color = Palette.Coral }),
    ];

    /// <summary>
    /// First throws if no entry matches, so a type needs its entry in the list before it is used
    /// here.
    /// </summary>
    public static TextStyle GetFloatTimeFont(FLOAT_TEXT_FONT_TYPE type) =>
        _floatTimeTextFontDataList.First(data => data.FloatTextFontType == type).Style;

    /// <summary>The more a hit is worth, the larger its text.</summary>
    public static TextStyle GetScoreFontPresets(SCORE_COLOR_TYPE colorType) =>
        Type.Great with
        {
            Size = 52 + 10 * (int)colorType,
            Color = GetScoreEffectColor(colorType).Light(.2f),
        };

    public static SKColor GetScoreEffectColor(SCORE_COLOR_TYPE colorType) =>
        colorType switch
        {
            SCORE_COLOR_TYPE.BLUE => Element.Blue.Hue(),
            SCORE_COLOR_TYPE.YELLOW => Palette.Gold,
            SCORE_COLOR_TYPE.RED => Palette.Coral,
            _ => SKColors.White,
        };

    /// <summary>
    /// Only white is weakened, to a quarter; the other colours come at full strength.
    /// </summary>
    public static SKColor GetHandBackgroundEffectColor(SCORE_COLOR_TYPE colorType) =>
        GetScoreEffectColor(colorType).Fade(colorType == SCORE_COLOR_TYPE.WHITE ? .25f : 1);
}
