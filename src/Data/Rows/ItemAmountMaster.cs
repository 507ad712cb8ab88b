namespace Tarvo.Data.Master;

/// <summary>An amount of one item that a step costs or grants. The derived rows name the step.</summary>
public abstract class ItemAmountMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
