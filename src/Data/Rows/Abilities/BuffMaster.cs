namespace Tarvo.Data.Master;

/// <summary>
/// A buff's name, icon and texts. The list of buffs in battle replaces general words in them by the actual element or condition.
/// </summary>
public sealed class BuffMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Kind { get; init; }
    public bool Buff { get; init; }
    public string IconName { get; init; } = "";
    public string Description { get; init; } = "";
}
