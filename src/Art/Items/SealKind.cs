namespace Tarvo.Art;

/// <summary>What a seal does; its outline tells it: a burst, a shield, a flower, a gem.</summary>
public enum SealKind
{
    Attack,
    Defence,
    Recovery,
    Special,
}
