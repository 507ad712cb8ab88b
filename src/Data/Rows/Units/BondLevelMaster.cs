/*
 * Holds one level of the group that BondMaster names in BondLevelGroupCode.
 */
namespace Tarvo.Data.Master;

public sealed class BondLevelMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
}
