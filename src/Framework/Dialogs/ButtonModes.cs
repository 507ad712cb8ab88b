/*
 * Tests flags by overlap: YES | NO counts as both, CLOSE_FROM_OUTSIDE as neither.
 */
namespace Mirel.MVRP.Data;

public static class ButtonModes
{
    public static bool IsAdmit(this DialogData.ButtonMode button) => (button & DialogData.ButtonMode.BUNDLE_ADMIT) != 0;

    public static bool IsDeny(this DialogData.ButtonMode button) => (button & DialogData.ButtonMode.BUNDLE_DENY) != 0;
}
