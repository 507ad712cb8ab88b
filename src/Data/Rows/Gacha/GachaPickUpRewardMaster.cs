namespace Tarvo.Data.Master;

/// <summary>A featured reward of a gacha.</summary>
public sealed class GachaPickUpRewardMaster : ItemAmountMaster
{
    public long Id { get; init; }
    public string GachaItemCode { get; init; } = "";
}
