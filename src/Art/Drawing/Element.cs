/*
 * Values that select a hue and a finale; None takes the default arms.
 */
namespace Tarvo.Art;

public enum Element
{
    None,
    Red,
    Blue,
    Green,
    Yellow,
    Purple,
    Black,
    White,
}
