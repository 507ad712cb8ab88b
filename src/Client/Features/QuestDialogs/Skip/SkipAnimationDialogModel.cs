using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP.Model;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>A small figure that does something while the player waits: for a skipped quest, or for a place that opens.</summary>
public sealed class SkipAnimationDialogModel : DialogModel
{
    /// <summary>Who moves, and how; without a motion the figure attacks.</summary>
    public sealed record MotionData
    {
        public string AssetPath { get; init; } = "";
        public string MotionName { get; init; } = "";
        public bool ChangeParentPos { get; init; }
        public Vector3 ParentPos { get; init; }
        public bool IsAreaLiberation { get; init; }
    }

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SkipAnimationDialogPresenter>();

    public BattleFinishDTO? Result { get; private set; }
    public AllOutBattleSkipDTO? ResultForAllOutBattle { get; private set; }
    public bool IsAllOutBattle { get; private set; }

    /// <summary>Nothing follows the motion.</summary>
    public bool IsSHowMotionOnly { get; private set; }

    /// <summary>None for the player's favourite.</summary>
    public MotionData? PresetMotionData { get; private set; }
    public QuestMaster? SkippedQuestMaster { get; private set; }

    public void SetResult(BattleFinishDTO result) => (Result, IsAllOutBattle) = (result, false);

    public void SetResultForAllOutBattle(AllOutBattleSkipDTO result) => (ResultForAllOutBattle, IsAllOutBattle) = (result, true);

    public void SetPresetMotionData(MotionData motionData, bool isShowMotionOnly = true) =>
        (PresetMotionData, IsSHowMotionOnly) = (motionData, isShowMotionOnly);

    public void SetSkippedQuestMaster(QuestMaster? master) => SkippedQuestMaster = master;

    public void ResetSkippedQuestMaster() => SkippedQuestMaster = null;

    public void ResetMotionData() => PresetMotionData = null;

    public void ResetIsShowMotionOnlyFlag() => IsSHowMotionOnly = false;
}
