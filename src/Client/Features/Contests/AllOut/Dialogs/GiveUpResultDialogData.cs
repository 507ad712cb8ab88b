using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The state of an all-out battle when the player gave up.</summary>
public sealed class GiveUpResultDialogData : DialogData
{
    public AllOutBattleDTO? AllOutBattle { get; private set; }

    public void SetAllOutBattleDTO(AllOutBattleDTO allOutBattle) => AllOutBattle = allOutBattle;
}
