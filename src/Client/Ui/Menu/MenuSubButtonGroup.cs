/*
 * Shows a card of extra buttons next to a parent button. CreateChildButton adds a button and
 * enlarges the group; SetChildActive shows or hides it and, on opening, moves it to the parent's
 * current place. The group starts hidden.
 */
using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Buttons that come out of another one, above or beside it.</summary>
public sealed class MenuSubButtonGroup : BaseView
{
    const float Width = 372;
    const float ButtonHeight = 84;
    const float Gap = 16;

    /// <summary>The parent's badge stands out this far.</summary>
    const float BadgeRoom = 36;

    readonly CustomButton _parent;
    readonly bool _opensUpward;
    readonly VerticalGroup _childButtonParent = Ui.Column().Gap(Gap);

    public MenuSubButtonGroup(CustomButton parent, bool opensUpward)
    {
        (_parent, _opensUpward) = (parent, opensUpward);
        // The group plays the sound for opening and closing, so the parent's own would be a second
        // one.
        parent.SEMute = true;
        var card = Ui.Card(_childButtonParent);
        _childButtonParent.Place.Stretch(Gap, Gap, Gap, Gap);
        card.Place.Stretch();
        this.Put(card).Hidden();
        Place.Pivot = opensUpward ? new(0, 0) : new(0, .5f);
    }

    public bool IsChildActive => Object.ActiveSelf;

    public CustomButton CreateChildButton(string label, string sign)
    {
        var button = Ui.Secondary(label, sign).Sized(Width - 2 * Gap, ButtonHeight);
        _childButtonParent.Put(button);
        // Counts the button just added: two buttons give 2 * (84 + 16) + 16 = 216.
        Place.Size = new(Width, _childButtonParent.Object.Children.Count * (ButtonHeight + Gap) + Gap);
        return button;
    }

    public void SetChildActive(bool isActive)
    {
        Object.Active = isActive;
        _parent.PlaySound(isActive ? "decide" : "cancel").Forget();
        if (!isActive)
            return;
        var (place, box) = (_parent.Place, _parent.Place.Box);
        // Takes the parent's upper left corner, or the middle of its right edge, and moves 36
        // away. This matches the pivot set in the constructor. A box from (0, 0) to (280, 84)
        // gives (0, 120) upward and (316, 42) sideways, before the conversion to world space.
        var corner = place.ToWorld(_opensUpward ? new(box.Min.X, box.Max.Y + BadgeRoom) : new(box.Max.X + BadgeRoom, box.Center.Y));
        Place.Position = new(corner, 0);
        this.PressOn();
    }
}
