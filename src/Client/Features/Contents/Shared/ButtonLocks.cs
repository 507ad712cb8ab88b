using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

static class ButtonLocks
{
    /// <summary>Shuts a button for good and hangs a lock on it. Taps are still reported, as made in vain.</summary>
    public static void Lock(this CustomButton button)
    {
        (button.Interactable, button.NotInteractableSETypeValue) = (false, CustomButton.SE_TYPE.LOCK);
        button.Put(Ui.Glyph(Sign.Lock, 40).Floating().Placed(static p => p.Pin(1, 1).At(10, 14)));
    }
}
