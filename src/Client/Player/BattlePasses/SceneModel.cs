/*
 * Holds what the battle pass screen shows: a pass selected by code, with its master and sorted
 * course masters looked up once per selection. The player's progress and purchases are instead
 * read from BattlePassModel on each access, so they follow server updates. Enter and the back
 * navigation's Restore both end in SetBattlePass, which also resets the animation state. Gauges
 * report their own start and stop, and skipping can be on only while at least one of them runs.
 */
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.BattlePass;

/// <summary>The pass that the screen shows, and whether any of its gauges is running.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly BattlePassMasterModel _masterModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    /// <summary>
    /// A set rather than a counter, so a gauge that reports the same state twice doesn't upset the
    /// result.
    /// </summary>
    readonly HashSet<object> _runningGauges = [];

    public string BattlePassCode { get; private set; } = "";
    public BattlePassMaster? BattlePassMaster { get; private set; }
    public IReadOnlyList<BattlePassCourseMaster> BattlePassCourseMasters { get; private set; } = [];
    public bool IsEventBattlePass { get; private set; }
    public bool PlayingLevelUpAnimation => _runningGauges.Count > 0;
    public bool SkipLevelUpAnimation { get; private set; }

    public IReadOnlyList<BattlePassLevelMaster> LevelMasters =>
        _masterModel.GetBattlePassLevelMastersByLevelGroupCode(BattlePassMaster?.BattlePassLevelGroupCode) ?? [];

    /// <summary>Null until the player has made progress in the pass.</summary>
    public BattlePassDTO? Progress => _battlePassModel.GetBattlePass(BattlePassCode);
    public int Level => Progress?.Level ?? 0;
    /// <summary>
    /// DefaultIfEmpty supplies 0 when there are no level rows, where Max alone would throw.
    /// </summary>
    public int TopLevel => LevelMasters.Select(static row => row.Level).DefaultIfEmpty().Max();

    public bool HasPaidCourse => BattlePassCourseMasters.Any(static course => course.IsPaid);

    /// <summary>Whether there is a paid course that the player doesn't have yet.</summary>
    public bool CanBuyCourse => HasPaidCourse && !_battlePassModel.IsPaid(BattlePassCode);

    public MissionEnum.CATEGORY_KIND MissionKind =>
        IsEventBattlePass ? MissionEnum.CATEGORY_KIND.EventBattlePass : MissionEnum.CATEGORY_KIND.BattlePass;

    /// <param name="battlePassCode">Empty for the current normal pass.</param>
    public void Enter(string battlePassCode)
    {
        var code = battlePassCode.Length > 0 ? battlePassCode : _battlePassModel.GetCurrentBattlePassCode(isEvent: false) ?? "";
        // The kind comes from the master data, so a code without a master counts as a normal pass.
        SetBattlePass(code, _masterModel.GetBattlePassMaster(code)?.Kind == BattlePassMaster.BattlePassKindEnum.Event);
    }

    public void SetBattlePass(string battlePassCode, bool isEvent)
    {
        (BattlePassCode, IsEventBattlePass) = (battlePassCode, isEvent);
        BattlePassMaster = _masterModel.GetBattlePassMaster(battlePassCode);
        BattlePassCourseMasters =
        [
            .. (_masterModel.GetBattlePassCourseMastersByBattlePassCode(battlePassCode) ?? []).OrderBy(static row => row.SortOrder),
        ];
        // A gauge of the previous pass that never reports its stop would otherwise keep
        // PlayingLevelUpAnimation true.
        _runningGauges.Clear();
        SkipLevelUpAnimation = false;
    }

    public string GetBattlePassTitle() => BattlePassMaster?.Title ?? "";

    public IReadOnlyList<BattlePassRewardItemMaster> RewardsOf(BattlePassCourseMaster course) =>
        _masterModel.GetBattlePassRewardItemMastersByItemGroupCode(course.BattlePassRewardItemGroupCode) ?? [];

    /// <summary>Skipping ends together with the last running gauge.</summary>
    public void SetPlayingLevelUpAnimation(object gauge, bool playing)
    {
        _ = playing ? _runningGauges.Add(gauge) : _runningGauges.Remove(gauge);
        // Has to follow the change to the set. With two gauges running and skipping on, the first
        // stop leaves one and keeps the flag; the second leaves none and clears it.
        SkipLevelUpAnimation &= PlayingLevelUpAnimation;
    }

    /// <summary>
    /// A request made while no gauge runs is dropped, so it can't carry over to the next animation.
    /// </summary>
    public void SetSkipLevelUpAnimation(bool skip) => SkipLevelUpAnimation = skip && PlayingLevelUpAnimation;

    PrevSceneRequiredData IBackData.Record() => new() { BattlePassMaster = BattlePassMaster, IsEventBattlePass = IsEventBattlePass };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.BattlePassMaster is not { } master)
            return false;
        // Only the code is taken from the recorded master, which is looked up again; the event
        // flag is used as recorded.
        SetBattlePass(master.Code, data.IsEventBattlePass);
        return true;
    }
}
