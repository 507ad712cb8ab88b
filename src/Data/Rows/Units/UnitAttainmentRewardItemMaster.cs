namespace Tarvo.Data.Master;

/// <summary>An item that an attainment step grants.</summary>
public sealed class UnitAttainmentRewardItemMaster : ItemAmountMaster
{
    public string UnitAttainmentStatusCode { get; init; } = "";
}
