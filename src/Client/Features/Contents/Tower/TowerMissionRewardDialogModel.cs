using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>Shows the missions of the selected tower's floors.</summary>
public sealed class TowerMissionRewardDialogModel : DialogModel;
