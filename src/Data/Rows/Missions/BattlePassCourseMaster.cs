/*
 * Describes a free or paid course of a battle pass, pointing to its pass and its reward group by
 * code.
 */
namespace Tarvo.Data.Master;

public sealed class BattlePassCourseMaster : Record
{
    public string Code { get; init; } = "";
    public string BattlePassCode { get; init; } = "";
    public string Name { get; init; } = "";
    public bool IsPaid { get; init; }
    public string BattlePassRewardItemGroupCode { get; init; } = "";
    public int SortOrder { get; init; }
}
