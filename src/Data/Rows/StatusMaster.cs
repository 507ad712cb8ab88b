namespace Tarvo.Data.Master;

/// <summary>The stats that one step of a unit, a seal or a piece of equipment has.</summary>
public abstract class StatusMaster : Record
{
    public string Code { get; init; } = "";
    public int Hp { get; init; }
    public int Mp { get; init; }
    public int Offense { get; init; }
    public int DefenseRatio { get; init; }
    public int Intellect { get; init; }
    public int Agility { get; init; }
    public int CriticalRatio { get; init; }
    public int CriticalDamageRatio { get; init; }
}
