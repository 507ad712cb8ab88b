using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Rewards in exchange for duplicates, or for points of a gacha that has ended.</summary>
public sealed class ExchangeRewardDialogData : DialogData
{
    public IReadOnlyList<CeilingPointRewardData> PointRewardItems { get; set; } = [];
    public IReadOnlyList<RewardItem2DTO> ExchangeRewardItems { get; set; } = [];
    public string Title { get; set; } = "";
    public string SubTitle { get; set; } = "";

    public sealed class CeilingPointRewardData
    {
        public required ItemDTO Item { get; set; }
        public int Point { get; set; }
    }
}
