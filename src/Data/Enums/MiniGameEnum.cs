/*
 * Gives the mini game its phases and the variants of its feedback, such as text, sound and score
 * colour.
 */
namespace Tarvo.Data.Enum;

/// <summary>The sticker mini game.</summary>
public static class MiniGameEnum
{
    /// <summary>
    /// Numbered in the order of play, from PREPARE = 0 to RESULT = 4.
    /// </summary>
    public enum GAME_STATE
    {
        PREPARE = 0,
        COUNT_DOWN = 1,
        RUNNING = 2,
        TIME_UP = 3,
        RESULT = 4,
    }

    public enum SEAL_MISALIGNED
    {
        LEFT = 0,
        RIGHT = 1,
        CENTER = 2,
    }

    public enum FLOAT_TEXT_FONT_TYPE
    {
        ADD = 0,
        SUBTRACT = 1,
    }

    public enum HAND_SE_TYPE
    {
        NORMAL = 0,
        HEAD = 1,
        FAILED = 2,
    }

    public enum SCORE_COLOR_TYPE
    {
        WHITE = 0,
        BLUE = 1,
        YELLOW = 2,
        RED = 3,
    }
}
