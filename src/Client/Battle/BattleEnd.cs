using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Model.Battle;

/// <summary>How a battle ended, for the content that it belongs to.</summary>
/// <param name="IsRetry">The player goes back to the party to try again.</param>
/// <param name="IsFirstClear">The quest was won for the first time.</param>
public sealed record BattleEnd(QuestMaster Quest, QuestCategoryMaster? Category, BattleFinishDTO Finish, bool IsRetry, bool IsFirstClear)
{
    public bool IsWon => Finish.Battle.Result == BattleResultDTO.RESULT.won;
}
