using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

static class ButtonLocks
{
    const string LockName = "Button lock";

    /// <summary>
    /// Disables a button and puts a lock on it, or enables it again. A locked button still reports taps, as not interactable.
    /// </summary>
    public static void Lock(this CustomButton button, bool isLock = true)
    {
        (button.Interactable, button.NotInteractableSETypeValue) = (!isLock, CustomButton.SE_TYPE.LOCK);
        button.Object.FindDeep(LockName)?.Destroy();
        if (isLock)
            button.Put(Ui.Glyph(Sign.Lock, 40).Floating().Placed(static p => p.Pin(1, 1).At(10, 14)).Named(LockName));
    }
}
