/*
 * Grades that select a hue and foil colours; UR takes the default arms.
 */
namespace Tarvo.Art;

public enum Rarity
{
    R,
    SR,
    SSR,
    UR,
}
