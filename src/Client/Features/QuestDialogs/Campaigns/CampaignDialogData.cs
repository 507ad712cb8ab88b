/*
 * Carries the campaigns to list, and whether their buttons are disabled, to the campaign dialog.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class CampaignDialogData : DialogData
{
    public IReadOnlyList<CampaignMaster> CampaignMasters { get; set; } = [];
    public bool DisableButton { get; set; }
}
