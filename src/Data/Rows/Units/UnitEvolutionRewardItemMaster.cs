namespace Tarvo.Data.Master;

/// <summary>An item that an evolution step grants.</summary>
public sealed class UnitEvolutionRewardItemMaster : ItemAmountMaster
{
    public string UnitEvolutionStatusCode { get; init; } = "";
}
