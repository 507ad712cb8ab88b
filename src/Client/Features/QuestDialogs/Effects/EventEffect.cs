namespace Tarvo.Model.Dialog;

/// <summary>A unit or a seal and what it adds in an event; the player's own record when it counts as it is now.</summary>
public sealed record EventEffect(float Value)
{
    public UnitMaster? UnitMaster { get; init; }
    public UnitDTO? Unit { get; init; }
    public SealMaster? SealMaster { get; init; }
    public SealDTO? Seal { get; init; }
}
