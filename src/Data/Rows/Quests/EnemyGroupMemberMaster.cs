/*
 * Places one enemy unit in a formation by joining a group code, a unit code and a position index.
 */
namespace Tarvo.Data.Master;

/// <summary>An enemy in a formation.</summary>
public sealed class EnemyGroupMemberMaster : Record
{
    public string Code { get; init; } = "";
    public string EnemyGroupCode { get; init; } = "";
    public string EnemyUnitCode { get; init; } = "";
    public int PositionIndex { get; init; }
}
