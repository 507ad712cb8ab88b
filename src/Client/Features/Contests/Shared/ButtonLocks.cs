using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

static class ButtonLocks
{
    const string LockName = "Button lock";

    /// <summary>Shuts a button and hangs a lock on it, or opens it again. Taps on a locked one are still reported, as made in vain.</summary>
    public static void Lock(this CustomButton button, bool isLock = true)
    {
        (button.Interactable, button.NotInteractableSETypeValue) = (!isLock, CustomButton.SE_TYPE.LOCK);
        button.Object.FindDeep(LockName)?.Destroy();
        if (isLock)
            button.Put(Ui.Glyph(Sign.Lock, 40).Floating().Placed(static p => p.Pin(1, 1).At(10, 14)).Named(LockName));
    }
}
