using System.Numerics;
using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>A small figure that performs a motion, for a skipped quest or an area that opens.</summary>
public sealed class SkipAnimationDialogModel : DialogModel
{
    /// <summary>The figure and its motion. Without a motion, it attacks.</summary>
    public sealed record MotionData
    {
        public string AssetPath { get; init; } = "";
        public string MotionName { get; init; } = "";
        public bool ChangeParentPos { get; init; }
        public Vector3 ParentPos { get; init; }
        public bool IsAreaLiberation { get; init; }

        /// <summary>Empty for the background of the skipped quest.</summary>
        public string BgAssetName { get; init; } = "";
    }

    readonly Signal<string> _unitCode = new();
    readonly Signal<MotionData> _setSdData = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SkipAnimationDialogPresenter>();

    public BattleFinishDTO? Result { get; private set; }
    public AllOutBattleSkipDTO? ResultForAllOutBattle { get; private set; }
    public bool IsAllOutBattle { get; private set; }

    /// <summary>Whether no results follow the motion.</summary>
    public bool IsSHowMotionOnly { get; private set; }

    /// <summary>Null for the player's favourite unit.</summary>
    public MotionData? PresetMotionData { get; private set; }
    public QuestMaster? SkippedQuestMaster { get; private set; }

    /// <summary>Sends the unit to animate; <see cref="SetSdDataObservable"/> the caller's own figure. Neither repeats old values.</summary>
    public Observable<string> UnitCodeObservable => _unitCode;
    public Observable<MotionData> SetSdDataObservable => _setSdData;

    /// <summary>Sent when the motion is over.</summary>
    public Signal EndCommand { get; } = new();

    public void SetUnitCode(string code) => _unitCode.Send(code);

    public void SetMotionData(MotionData motionData) => _setSdData.Send(motionData);

    public void OnEnd() => EndCommand.Send();

    public void SetResult(BattleFinishDTO result) => (Result, IsAllOutBattle) = (result, false);

    public void SetResultForAllOutBattle(AllOutBattleSkipDTO result) => (ResultForAllOutBattle, IsAllOutBattle) = (result, true);

    public void SetPresetMotionData(MotionData motionData, bool isShowMotionOnly = true) =>
        (PresetMotionData, IsSHowMotionOnly) = (motionData, isShowMotionOnly);

    public void SetSkippedQuestMaster(QuestMaster? master) => SkippedQuestMaster = master;

    public void ResetSkippedQuestMaster() => SkippedQuestMaster = null;

    public void ResetMotionData() => PresetMotionData = null;

    public void ResetIsShowMotionOnlyFlag() => IsSHowMotionOnly = false;
}
