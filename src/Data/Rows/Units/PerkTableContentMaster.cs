/*
 * Names one passive ability in the ContentMasters list of a PerkTableMaster.
 */
namespace Tarvo.Data.Master;

public sealed class PerkTableContentMaster : Record
{
    public int SortOrder { get; init; }
    public string PassiveAbilityCode { get; init; } = "";
}
