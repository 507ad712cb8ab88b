using R3;

namespace Mirel.Engine;

/// <summary>A control that is clicked.</summary>
public class Button : Control, IPointerClick
{
    readonly Signal _clicked = new();

    public Observable<Unit> Clicked => _clicked;

    /// <summary>The same as a tap, from code: the back key presses "close".</summary>
    public void Click()
    {
        if (IsLive && IsInteractable)
            _clicked.Send();
    }

    public virtual void OnPointerClick(PointerEvent e) => Click();
}
