namespace Tarvo.Data.Master;

/// <summary>How a buff is shown. Its texts may hold placeholders that the battle's buff list fills in.</summary>
public sealed class BuffMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Kind { get; init; }
    public bool Buff { get; init; }
    public string IconName { get; init; } = "";
    public string Description { get; init; } = "";
}
