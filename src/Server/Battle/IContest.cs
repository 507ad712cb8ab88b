using Tarvo.Server.Api;

namespace Tarvo.Server.Battle;

/// <summary>
/// Quests with rules of their own: towers, tournaments, all-out battles, damage challenges. The server finds every class of this
/// kind and asks it about the quests of its type.
/// </summary>
interface IContest
{
    QuestEnum.TYPE Type { get; }

    /// <summary>A battle that costs no try: winning it brings nothing, and doesn't count as a clear.</summary>
    bool IsPractice(Call call, QuestMaster quest) => false;

    /// <summary>Refuses who may not fight here now; may change what the battle begins with.</summary>
    void Enter(Call call, QuestMaster quest, BattlePlan plan);

    /// <summary>The battle is over, however it went.</summary>
    void Leave(Call call, QuestMaster quest, BattleOutcome outcome);
}
