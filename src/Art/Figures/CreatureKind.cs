/*
 * Names the kinds of creature; a seed picks one by its position, so reordering changes existing
 * creatures.
 */
namespace Tarvo.Art;

public enum CreatureKind
{
    Slime,
    Bat,
    Golem,
    Ghost,
    Dragon,
    Mushroom,
    Chest,
    Crab,
    Owl,
    Jelly,
    Flower,
    Wisp,
}
