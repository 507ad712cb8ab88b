namespace Tarvo.Art;

/// <summary>The five ways of fighting, each with a weapon of its own.</summary>
public enum Weapon
{
    Hammer,
    Sword,
    Spear,
    Staff,
    Mirror,
}
