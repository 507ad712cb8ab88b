/*
 * Wraps a single button whose name, sign and style are looked up by its kind, and gives its
 * presenter the clicks and the lock.
 */
using Tarvo.Data.Container;
using Tarvo.Shared;
using static Tarvo.Data.Enum.Shared.ContentButtonEnum;

namespace Tarvo.View;

/// <summary>A button in the group of a main button.</summary>
public sealed class MenuSubButtonChildView : BaseView
{
    /// <summary>
    /// MenuSubButtonView sizes its card from these two: with two children, 340 + 32 = 372 wide and
    /// 2 * (84 + 16) + 16 = 216 high.
    /// </summary>
    public const float Width = 340;
    public const float Height = 84;

    readonly CustomButton _button = new() { SeTypeValue = CustomButton.SE_TYPE.DECIDE };

    public MenuSubButtonChildView(CHILD_BUTTON_KIND kind)
    {
        var (name, sign, act) = ContentButtonShareAssets.SubButtonLook((int)kind);
        Ui.Dress(_button, act, name, sign).Sized(Width, Height).Named($"{kind}Button").Object.Add(this);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void Initialize(bool isEnable, bool isHome) => _button.Interactable = isEnable || isHome;
}
