using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.Battle;

/// <summary>
/// The rules for a type of quest: towers, tournaments, all-out battles, damage challenges. The server finds every implementation, and calls
/// it for the quests of its type.
/// </summary>
interface IContest
{
    QuestEnum.TYPE Type { get; }

    /// <summary>Whether the battle costs no attempt. Winning it brings nothing, and doesn't count as a clear.</summary>
    bool IsPractice(Call call, QuestMaster quest) => false;

    /// <summary>Called before a battle. Refuses players who may not fight here now, and may change what the battle starts with.</summary>
    void Enter(Call call, QuestMaster quest, BattlePlan plan);

    /// <summary>Called when the battle is over, however it went.</summary>
    void Leave(Call call, QuestMaster quest, BattleOutcome outcome);
}
