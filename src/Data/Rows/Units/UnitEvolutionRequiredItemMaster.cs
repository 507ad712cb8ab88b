namespace Tarvo.Data.Master;

/// <summary>An item that an evolution step costs.</summary>
public sealed class UnitEvolutionRequiredItemMaster : ItemAmountMaster
{
    public string UnitEvolutionStatusCode { get; init; } = "";
}
