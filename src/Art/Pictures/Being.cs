namespace Tarvo.Art;

/// <summary>Who or what a picture shows.</summary>
public enum Being
{
    Person,
    Angel,
    Devil,
    Creature,
    Thing,
}
