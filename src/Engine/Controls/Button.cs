using R3;

namespace Mirel.Engine;

public class Button : Control, IPointerClick
{
    readonly Signal _clicked = new();

    public Observable<Unit> Clicked => _clicked;

    /// <summary>Clicks from code, as the back key does with "close".</summary>
    public void Click()
    {
        if (IsLive && IsInteractable)
            _clicked.Send();
    }

    public virtual void OnPointerClick(PointerEvent e) => Click();
}
