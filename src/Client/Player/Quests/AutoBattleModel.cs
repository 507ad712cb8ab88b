namespace Tarvo.Model;

/// <summary>How many times to repeat a quest automatically, and the count so far.</summary>
public sealed class AutoBattleModel
{
    readonly ReactiveProperty<bool> _isAutoBattle = new(false);

    public int AutoBattleNum { get; private set; }

    /// <summary>Includes the current battle.</summary>
    public int CurrentAutoBattleNum { get; private set; }

    /// <summary>Whether to go on until a battle is lost, as in towers.</summary>
    public bool IsNoLimit { get; private set; }

    /// <summary>Tower, or hard for every other quest.</summary>
    public QuestEnum.TYPE CurrentQuestCategory { get; private set; }

    public bool IsAutoBattle => _isAutoBattle.Value;
    public Observable<bool> IsAutoBattleObservable => _isAutoBattle;

    public void Initialize(bool isAutoBattle, bool isNoLimit, QuestEnum.TYPE currentQuestCategory)
    {
        SetIsAutoBattle(isAutoBattle);
        (IsNoLimit, CurrentQuestCategory) = (isNoLimit, currentQuestCategory);
        AutoBattleNum = CurrentAutoBattleNum = isAutoBattle ? 1 : 0;
    }

    public void SetIsAutoBattle(bool isAutoBattle) => _isAutoBattle.Value = isAutoBattle;

    public void SetAutoBattleNum(int num) => AutoBattleNum = num;

    public void SetCurrentAutoBattleNum(int num) => CurrentAutoBattleNum = num;

    public bool IsAutoBattleAgain() => IsAutoBattle && (IsNoLimit || CurrentAutoBattleNum < AutoBattleNum);
}
