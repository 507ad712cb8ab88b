/*
 * Carries one status bonus as a kind and a value, tied to a level within the group that BondMaster
 * names in BondStatusGroupCode.
 */
namespace Tarvo.Data.Master;

/// <summary>The bonus of a bond level.</summary>
public sealed class BondStatusMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
    public StatusType.BOND_STATUS Kind { get; init; }
    public int KindValue { get; init; }

    public string kindCode { get; init; } = "";
}
