using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;

namespace Tarvo.Data;

public sealed class ProfileDialogData : DialogData
{
    public bool IsMyProfile { get; set; }
}
