namespace Tarvo.Data.Master;

/// <summary>An item that a draw grants besides its result.</summary>
public sealed class GachaButtonRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaButtonCode { get; init; } = "";
}
