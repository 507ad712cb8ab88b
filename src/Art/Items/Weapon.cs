namespace Tarvo.Art;

/// <summary>The five ways of fighting, each with its own weapon.</summary>
public enum Weapon
{
    Hammer,
    Sword,
    Spear,
    Staff,
    Mirror,
}
