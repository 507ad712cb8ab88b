using Tarvo.Model.Master;
using static Tarvo.Data.Master.BattlePassMaster;

namespace Tarvo.Model;

/// <summary>The player's progress in the battle passes, and the level up to which each course's rewards have been claimed.</summary>
public sealed partial class BattlePassModel : BaseModel
{
    /// <summary>The reason for a pass's last level change. The pass screen shows it, then resets it.</summary>
    public enum TRIGGER_KIND
    {
        None = 0,
        MissionComplete = 1,
        PurchaseLevel = 2,
    }

    [Inject]
    readonly BattlePassMasterModel _battlePassMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly RewardModel _rewardModel;

    readonly ReactiveProperty<TRIGGER_KIND> _levelUpTrigger = new(TRIGGER_KIND.None);
    readonly Signal _serverChanged = new();

    public IReadOnlyList<BattlePassDTO> BattlePasses { get; private set; } = [];

    /// <summary>The courses of all passes.</summary>
    public IReadOnlyList<BattlePassCourseDTO> BattlePassCourses { get; private set; } = [];

    public TRIGGER_KIND LevelUpTrigger => _levelUpTrigger.Value;
    public Observable<TRIGGER_KIND> LevelUpTriggerObservable => _levelUpTrigger;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetBattlePassAtLogin(IReadOnlyList<BattlePassDTO> battlePasses, IReadOnlyList<BattlePassCourseDTO> battlePassCourses)
    {
        UpdateBattlePasses(battlePasses);
        UpdateBattlePassCourses(battlePassCourses);
    }

    public void UpdateBattlePasses(IReadOnlyList<BattlePassDTO> battlePasses) => BattlePasses = battlePasses;

    public void UpdateBattlePassCourses(IReadOnlyList<BattlePassCourseDTO> battlePassCourses) => BattlePassCourses = battlePassCourses;

    public void SetBattlePassLevelUpTrigger(TRIGGER_KIND trigger) => _levelUpTrigger.Value = trigger;

    /// <param name="acceptEmpty">Whether an empty list means that there are no passes, rather than no changes.</param>
    public void SetBattlePasses(IReadOnlyList<BattlePassDTO> battlePasses, bool acceptEmpty)
    {
        SetMasters(battlePasses);
        UpdateData(battlePasses, acceptEmpty);
    }

    public void SetMasters(IReadOnlyList<BattlePassDTO> battlePasses)
    {
        foreach (var pass in battlePasses)
        {
            pass.SetMaster(_battlePassMasterModel.GetBattlePassMaster(pass.BattlePassCode));
            var masters = _battlePassMasterModel.GetBattlePassCourseMastersByBattlePassCode(pass.BattlePassCode) ?? [];
            foreach (var course in pass.BattlePassCourses)
                course.SetMaster(masters.FirstOrDefault(master => master.Code == course.BattlePassCourseCode));
        }
    }

    public void UpdateData(IReadOnlyList<BattlePassDTO> battlePasses, bool acceptEmpty)
    {
        if (battlePasses.Count == 0 && !acceptEmpty)
            return;
        BattlePasses = battlePasses;
        BattlePassCourses = [.. battlePasses.SelectMany(pass => pass.BattlePassCourses)];
        SetBadge(true);
        SetBadge(false);
        _serverChanged.Send();
    }

    public BattlePassDTO? GetBattlePass(string code) => BattlePasses.FirstOrDefault(pass => pass.BattlePassCode == code);

    public BattlePassCourseDTO? GetBattlePassCourse(string code) =>
        BattlePassCourses.FirstOrDefault(course => course.BattlePassCourseCode == code);

    /// <summary>The code of the current pass, whether or not the player has a record of it.</summary>
    public string? GetCurrentBattlePassCode(bool isEvent) =>
        _battlePassMasterModel.GetCurrentBattlePassMastersByKind(KindOf(isEvent))?.Code;

    /// <summary>The item that represents a pass's experience.</summary>
    public ItemMaster? GetBattlePassExpItemMaster(string battlePassCode) =>
        new[]
        {
            ItemMaster.ITEM_KIND.BattlePassExpDaily,
            ItemMaster.ITEM_KIND.BattlePassExpWeekly,
            ItemMaster.ITEM_KIND.BattlePassExpMonthly,
        }
            .SelectMany(_itemMasterModel.GetMastersByKind)
            .FirstOrDefault(item => item.KindCode == battlePassCode);

    /// <summary>Whether the player has bought a course of the pass.</summary>
    public bool IsPaid(string battlePassCode) =>
        BattlePassCourses.Any(course =>
            course.BattlePassCourseMaster is { IsPaid: true } master && master.BattlePassCode == battlePassCode
        );

    // --- calls

    /// <param name="missionCategoryKind">Selects the missions of the normal pass or of an event's.</param>
    /// <param name="setMasters">Whether the master tables are loaded.</param>
    public async Task GetBattlePassTopData(int missionCategoryKind, bool setMasters)
    {
        var answer = await new BattlePassProxy(this).GetBattlePassTopData(missionCategoryKind);
        if (setMasters)
            SetMasters(answer.BattlePasses);
        UpdateData(answer.BattlePasses, true);
        SetMissionRewardReceivableCount(
            answer.BattlePassTop.MissionRewardReceivableCount,
            missionCategoryKind == (int)MissionEnum.CATEGORY_KIND.EventBattlePass
        );
    }

    /// <summary>Claims every reward of the pass that is ready.</summary>
    public async Task<BattlePassDTOs> ReceiveRewards(string battlePassCode) =>
        Receive(await new BattlePassProxy(this).ReceiveRewards(battlePassCode));

    /// <summary>Buys levels for gems, up to the given one.</summary>
    public async Task PurchaseLevel(string battlePassCode, int level)
    {
        Receive(await new BattlePassProxy(this).PurchaseLevel(battlePassCode, level));
        SetBattlePassLevelUpTrigger(TRIGGER_KIND.PurchaseLevel);
    }

    BattlePassDTOs Receive(BattlePassDTOs answer)
    {
        _rewardModel.Receive(answer);
        SetBattlePasses(answer.BattlePasses, true);
        return answer;
    }

    static BattlePassKindEnum KindOf(bool isEvent) => isEvent ? BattlePassKindEnum.Event : BattlePassKindEnum.Normal;
}
