/*
 * Carries reward items and two heading texts to a dialog; whatever the opener leaves unset is
 * empty, not null.
 */
using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>Items only.</summary>
public sealed class OnlyItemRewardDialogData : DialogData
{
    public IReadOnlyList<ItemDTO> RewardItems { get; set; } = [];
    public string Title { get; set; } = "";
    public string SubTitle { get; set; } = "";
}
