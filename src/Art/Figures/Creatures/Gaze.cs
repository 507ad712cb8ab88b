namespace Tarvo.Art;

/// <summary>The eyes of a creature at rest.</summary>
enum Gaze
{
    Beady,
    Goggling,
    Glaring,
    Furious,
    Raging,
    Burning,
    Scowling,
    Weary,
    Hollow,
    Tearful,
    Dizzy,
    Asleep,
    Sly,
    Frightened,
}
