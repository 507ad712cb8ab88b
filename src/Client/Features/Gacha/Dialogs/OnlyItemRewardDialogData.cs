using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class OnlyItemRewardDialogData : DialogData
{
    public IReadOnlyList<ItemDTO> RewardItems { get; set; } = [];
    public string Title { get; set; } = "";
    public string SubTitle { get; set; } = "";
}
