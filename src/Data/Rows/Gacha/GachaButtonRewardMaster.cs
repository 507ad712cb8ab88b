namespace Tarvo.Data.Master;

/// <summary>An additional item that a draw grants.</summary>
public sealed class GachaButtonRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaButtonCode { get; init; } = "";
}
