namespace Tarvo.Data.Master;

/// <summary>The experience required for a level.</summary>
public sealed class BattlePassLevelMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
    public int Exp { get; init; }
}
