namespace Tarvo.Art;

public enum Land
{
    Meadow,
    Dusk,
    Night,
    Snow,
    Ember,
    Shore,
}
