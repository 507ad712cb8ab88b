using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

public sealed class PerkReDrawDialogData : DialogData
{
    public required PerkLevelDTO PerkGrantLevelData { get; set; }
}
