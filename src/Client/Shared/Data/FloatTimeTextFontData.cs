using Tarvo.Data.Enum;

namespace Tarvo.Data;

/// <summary>The text style of time won or lost in the mini game.</summary>
public sealed record FloatTimeTextFontData(MiniGameEnum.FLOAT_TEXT_FONT_TYPE FloatTextFontType, TextStyle Style);
