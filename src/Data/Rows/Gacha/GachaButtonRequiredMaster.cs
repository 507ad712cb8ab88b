/*
 * Holds one item cost of a gacha button, linked by GachaButtonCode.
 */
namespace Tarvo.Data.Master;

public sealed class GachaButtonRequiredMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaButtonCode { get; init; } = "";
    public int Priority { get; init; }
}
