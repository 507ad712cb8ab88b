using System.Numerics;
using Tarvo.Data.Container;
using Tarvo.Shared;
using static Tarvo.Data.Enum.Shared.ContentButtonEnum;

namespace Tarvo.View;

/// <summary>The button of a feature, and the card with its group of buttons, if any.</summary>
public sealed class MenuSubButtonView : BaseView
{
    const float Gap = 16;

    /// <summary>How far the button's badge sticks out.</summary>
    const float BadgeRoom = 36;

    readonly CustomButton _button = new() { SeTypeValue = CustomButton.SE_TYPE.DECIDE };
    Card? _childCard;
    bool _opensUpward;

    public MenuSubButtonView(MAIN_BUTTON_KIND buttonKind)
    {
        var (name, sign, act) = ContentButtonShareAssets.MainButtonLook((int)buttonKind);
        Ui.Dress(_button, act, name, sign).Named($"{buttonKind}Button").Object.Add(this);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void Initialize(bool isEnable, bool isHome) => _button.Interactable = isEnable || isHome;

    /// <summary>Adds a group of buttons, which opens above or beside the button. The group then plays the sounds, not the button.</summary>
    /// <param name="layer">The group's parent, in front of all buttons.</param>
    public void CreateChildButtons(IReadOnlyList<Component> buttons, SceneObject layer, bool opensUpward)
    {
        (_opensUpward, _button.SEMute) = (opensUpward, true);
        var column = Ui.Column().Gap(Gap);
        column.Place.Stretch(Gap, Gap, Gap, Gap);
        foreach (var button in buttons)
            column.Put(button);
        _childCard = Ui.Card(column)
            .Sized(MenuSubButtonChildView.Width + 2 * Gap, buttons.Count * (MenuSubButtonChildView.Height + Gap) + Gap)
            .Hidden();
        _childCard.Place.Pivot = opensUpward ? new(0, 0) : new(0, .5f);
        layer.Put(_childCard);
    }

    /// <summary>Opens the group, or closes it.</summary>
    /// <param name="isQuiet">Whether to play no sound, since the cause already has one.</param>
    /// <returns>Whether it is open now.</returns>
    public bool ChildButtonAnimation(bool isQuiet = false)
    {
        if (_childCard is not { } card)
            return false;
        var isShown = card.Object.Active = !card.Object.ActiveSelf;
        // A double click must open the group and leave it open.
        Stage.Current.Input.RenewFront();
        if (!isQuiet)
            this.PlaySound(isShown ? "decide" : "cancel").Forget();
        if (!isShown)
            return false;
        PutAtButton(card);
        card.PressOn();
        return true;
    }

    /// <summary>Keeps the group at its button, since the window may be resized while it is open.</summary>
    protected override void OnAfterFrame()
    {
        if (_childCard is { IsLive: true } card)
            PutAtButton(card);
    }

    void PutAtButton(Card card)
    {
        var box = Place.Box;
        var corner = Place.ToWorld(_opensUpward ? new(box.Min.X, box.Max.Y + BadgeRoom) : new(box.Max.X + BadgeRoom, box.Center.Y));
        if (Vector2.DistanceSquared(card.Place.ToWorld(default), corner) > 1)
            card.Place.Position = new(corner, 0);
    }
}
