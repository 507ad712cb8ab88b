namespace Tarvo.Data.Master;

/// <summary>An amount of one item, which a step costs or grants. The rows that derive from it say which step.</summary>
public abstract class ItemAmountMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
