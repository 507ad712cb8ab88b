namespace Tarvo.Model;

/// <summary>Counts the battle passes' unclaimed rewards, for the badges.</summary>
partial class BattlePassModel
{
    [Inject]
    readonly NotificationModel _notificationModel;

    readonly ReactiveProperty<int> _missionRewardReceivableCount = new(0);
    readonly ReactiveProperty<int> _eventMissionRewardReceivableCount = new(0);

    /// <summary>The number of unclaimed mission rewards on the normal pass.</summary>
    public int MissionRewardReceivableCount => _missionRewardReceivableCount.Value;
    public Observable<int> MissionRewardReceivableCountObservable => _missionRewardReceivableCount;

    /// <summary>The number of unclaimed mission rewards on an event's pass.</summary>
    public int EventMissionRewardReceivableCount => _eventMissionRewardReceivableCount.Value;
    public Observable<int> EventMissionRewardReceivableCountObservable => _eventMissionRewardReceivableCount;

    /// <summary>Counts 0 for a finished pass, where missions bring nothing more.</summary>
    public void SetMissionRewardReceivableCount(int count, bool isEvent)
    {
        var target = isEvent ? _eventMissionRewardReceivableCount : _missionRewardReceivableCount;
        target.Value = PassOf(isEvent) is { } pass && IsAtTop(pass) ? 0 : count;
    }

    public void SetBadge(bool isEvent)
    {
        var pass = PassOf(isEvent);
        var ready = pass?.BattlePassCourses.Sum(course => pass.Level - course.ReceivedLevel) ?? 0;
        if (isEvent)
            _notificationModel.SetEventBattlePassRewardReceivableCount(ready);
        else
            _notificationModel.SetBattlePassAchieve(ready > 0 || !(pass is not null && IsAtTop(pass)) && MissionRewardReceivableCount > 0);
    }

    BattlePassDTO? PassOf(bool isEvent) => BattlePasses.FirstOrDefault(pass => pass.BattlePassMaster?.Kind == KindOf(isEvent));

    bool IsAtTop(BattlePassDTO pass) =>
        _battlePassMasterModel.GetBattlePassLevelMastersByLevelGroupCode(pass.BattlePassMaster?.BattlePassLevelGroupCode)
            is { Count: > 0 } levels
        && pass.Level == levels.Max(level => level.Level);
}
