using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>How an all-out battle stood when the player gave it up.</summary>
public sealed class GiveUpResultDialogData : DialogData
{
    public AllOutBattleDTO? AllOutBattle { get; private set; }

    public void SetAllOutBattleDTO(AllOutBattleDTO allOutBattle) => AllOutBattle = allOutBattle;
}
