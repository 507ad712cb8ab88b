namespace Tarvo.Art;

/// <summary>The effect of a seal, shown by its outline: a burst, a shield, a flower or a gem.</summary>
public enum SealKind
{
    Attack,
    Defence,
    Recovery,
    Special,
}
