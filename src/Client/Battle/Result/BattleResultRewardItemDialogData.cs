using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The rewards of a battle. There is at least one result.</summary>
public sealed class BattleResultRewardItemDialogData : DialogData
{
    public required BattleFinishDTO.BattleUpdatePlayerDTOs ResponseData { get; set; }
    public QuestResultDTO QuestResult => ResponseData.QuestResults[0];
    public IReadOnlyList<RewardItem2DTO> ExchangeResults => ResponseData.PerkPointExchangeResult;
}
