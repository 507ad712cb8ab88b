namespace Tarvo.Model.Dialog;

/// <summary>The event bonus of a unit or a seal. It has the player's own record if the bonus is for its current state.</summary>
public sealed record EventEffect(float Value)
{
    public UnitMaster? UnitMaster { get; init; }
    public UnitDTO? Unit { get; init; }
    public SealMaster? SealMaster { get; init; }
    public SealDTO? Seal { get; init; }
}
