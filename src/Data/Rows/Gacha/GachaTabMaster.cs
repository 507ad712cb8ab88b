namespace Tarvo.Data.Master;

/// <summary>A tab of the gacha screen.</summary>
public sealed class GachaTabMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
}
