namespace Tarvo.Art;

public enum StillKind
{
    /// <summary>A seal glows on the gate of a sand castle.</summary>
    SandCastle,

    /// <summary>ハルノ and her guest read under an old tree that has one flower.</summary>
    Blossom,

    /// <summary>ハルノ sticks a seal on her guest's chest.</summary>
    FirstSeal,
}
