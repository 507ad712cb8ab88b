using Tarvo.Data.Enum;

namespace Tarvo.Data;

/// <summary>How the mini game writes time won or lost.</summary>
public sealed record FloatTimeTextFontData(MiniGameEnum.FLOAT_TEXT_FONT_TYPE FloatTextFontType, TextStyle Style);
