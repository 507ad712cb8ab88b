namespace Tarvo.Art;

/// <summary>The parts that a live figure can move.</summary>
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

/// <summary>The joint of a limb, and the limb that carries it.</summary>
sealed record Hinge(Limb Limb, SKPoint At, Hinge? Carrier);
