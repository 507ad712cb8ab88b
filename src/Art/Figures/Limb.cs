namespace Tarvo.Art;

/// <summary>What a live figure can move.</summary>
public enum Limb
{
    Head,
    Hair,
    LeftArm,
    RightArm,
    Weapon,
    Carried,
    LeftLeg,
    RightLeg,
    LeftWing,
    RightWing,
    Cape,
    Tail,
    Lid,
    Spark,
}

/// <summary>Where a limb turns, and what carries it.</summary>
sealed record Hinge(Limb Limb, SKPoint At, Hinge? Carrier);
