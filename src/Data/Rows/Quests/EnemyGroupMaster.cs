/*
 * Holds only the code that identifies a formation; member rows refer to it through EnemyGroupCode.
 */
namespace Tarvo.Data.Master;

/// <summary>An enemy formation.</summary>
public sealed class EnemyGroupMaster : Record
{
    public string Code { get; init; } = "";
}
