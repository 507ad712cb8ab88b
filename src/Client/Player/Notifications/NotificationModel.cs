namespace Tarvo.Model;

/// <summary>The content of all screens' badges. Every count in a server response is written here.</summary>
public sealed class NotificationModel : BaseModel
{
    readonly ReactiveProperty<int> _presentBoxReceivableCount = new(0);
    readonly ReactiveProperty<int> _achievementRewardReceivableCount = new(0);
    readonly ReactiveProperty<bool> _battlePassAchieve = new(false);
    readonly ReactiveProperty<int> _eventBattlePassRewardReceivableCount = new(0);
    readonly ReactiveProperty<int> _collectionAchieve = new(0);
    readonly ReactiveProperty<bool> _panelMissionAchieve = new(false);
    readonly ReactiveProperty<IReadOnlyList<int>?> _unreadNoticeIds = new(null);

    /// <summary>The number of presents in the box.</summary>
    public int PresentCount => _presentBoxReceivableCount.Value;

    /// <summary>The number of unclaimed mission rewards.</summary>
    public int AchievementCount => _achievementRewardReceivableCount.Value;
    public bool BattlePassAchieve => _battlePassAchieve.Value;
    public int EventBattlePassCount => _eventBattlePassRewardReceivableCount.Value;

    /// <summary>The number of unclaimed rewards in the seal album.</summary>
    public int CollectionAchieve => _collectionAchieve.Value;
    public bool PanelMissionAchieved => _panelMissionAchieve.Value;

    /// <summary>Null until the server has listed its notices. Each change makes a new list.</summary>
    public IReadOnlyList<int>? UnreadNoticeIds => _unreadNoticeIds.Value;

    /// <summary>The notices that the server listed last.</summary>
    public IReadOnlyList<int>? NewCmsIds { get; private set; }

    /// <summary>Whether the counts have been set for the home screen.</summary>
    public bool Initialized { get; set; }

    public Observable<int> PresentCountObservable => _presentBoxReceivableCount;
    public Observable<int> AchievementCountObservable => _achievementRewardReceivableCount;
    public Observable<bool> BattlePassAchievementObservable => _battlePassAchieve;
    public Observable<int> EventBattlePassCountObservable => _eventBattlePassRewardReceivableCount;
    public Observable<int> CollectionAchievementObservable => _collectionAchieve;
    public Observable<bool> PanelMissionAchievementObservable => _panelMissionAchieve;
    public Observable<IReadOnlyList<int>?> UnreadNoticeIdsObservable => _unreadNoticeIds;

    public void Initialize(
        int achieveCount,
        int presentCount,
        IReadOnlyList<int> newCmsIds,
        int collectionAchieve,
        bool isPanelMissionAchieved
    )
    {
        SetMissionRewardReceivableCount(achieveCount);
        SetPresentBoxCount(presentCount);
        SetCollectionRewardReceivableCount(collectionAchieve);
        SetPanelMissionAchieve(isPanelMissionAchieved);
        SetNewCmsIds(newCmsIds);
        Initialized = true;
    }

    public void ResetInitializedFlag() => Initialized = false;

    public void SetPresentBoxCount(int count) => _presentBoxReceivableCount.Value = count;

    public void SetMissionRewardReceivableCount(int count) => _achievementRewardReceivableCount.Value = count;

    public void SetBattlePassAchieve(bool isAchieved) => _battlePassAchieve.Value = isAchieved;

    public void SetEventBattlePassRewardReceivableCount(int count) => _eventBattlePassRewardReceivableCount.Value = count;

    public void SetCollectionRewardReceivableCount(int count) => _collectionAchieve.Value = count;

    public void SetPanelMissionAchieve(bool isAchieved) => _panelMissionAchieve.Value = isAchieved;

    public void SetUnreadNoticeIds(IReadOnlyList<int> unreadNoticeIds) => _unreadNoticeIds.Value = unreadNoticeIds;

    public void SetNewCmsIds(IReadOnlyList<int> new_ids) => NewCmsIds = new_ids;
}
