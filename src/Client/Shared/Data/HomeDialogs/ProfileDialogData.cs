/*
 * Tells the profile dialog whether the profile is the player's own.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class ProfileDialogData : DialogData
{
    public bool IsMyProfile { get; set; }
}
