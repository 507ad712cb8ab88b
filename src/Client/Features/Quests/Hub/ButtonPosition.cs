using System.Numerics;

namespace Tarvo.View.QuestList;

/// <summary>The layout of a featured button and its labels, in one place of the row.</summary>
/// <param name="ButtonRotate">In degrees, like the balloon's.</param>
/// <param name="RemainTimePosition">From the picture's lower left corner.</param>
/// <param name="BadgePosition">From its upper right corner.</param>
/// <param name="BalloonPosition">From its upper left corner.</param>
public sealed record ButtonPosition(
    ButtonPosition.PositionKind Kind,
    ButtonPosition.ButtonQuantity Quantity,
    int ButtonRotate,
    Vector2 RemainTimePosition,
    Vector2 BadgePosition,
    Vector2 BalloonPosition,
    int BalloonRotate
)
{
    public enum PositionKind
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public enum ButtonQuantity
    {
        One = 0,
        Two = 1,
        Three = 2,
    }
}
