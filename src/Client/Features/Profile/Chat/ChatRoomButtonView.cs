/*
 * Draws a room button as a card of 320 by 88 that is clickable as a whole and shows the current
 * room by its Chosen state.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A room's name, with a coloured edge for the player's current room.</summary>
public sealed class ChatRoomButtonView : BaseView
{
    readonly Card _card = new();
    /// <summary>
    /// Markup is off, so a room name appears exactly as it is written.
    /// </summary>
    readonly Label _roomNameText = new("", Type.Heading) { Markup = false };
    readonly CustomButton _button;

    public ChatRoomButtonView()
    {
        _roomNameText.Place.Stretch(20, 8, 20, 8);
        _button = Ui.Touchable(_card.With(this).Sized(320, 88).Put(_roomNameText));
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void SetName(string name) => _roomNameText.Text = name;

    public void SetSeleced(bool select) => _card.Chosen = select;
}
