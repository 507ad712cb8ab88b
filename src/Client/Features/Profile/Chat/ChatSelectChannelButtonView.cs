/*
 * Draws a channel as a clickable card with its name, a marker for the player's place and its
 * crowding. The presenter passes in the states, and the card turns them into colour, opacity and
 * whether it can be clicked.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A channel, how crowded it is, and whether the player is there.</summary>
public sealed class ChatSelectChannelButtonView : BaseView
{
    readonly Card _card = new();
    readonly CustomButton _button;
    readonly Label _channelNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _trafficTypeText = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly HorizontalGroup _usedImage = Ui.Row(Ui.Glyph(Sign.Pin, 26, Palette.Coral), Ui.Text(Type.Note, "いまここ")).Gap(6);

    public ChatSelectChannelButtonView()
    {
        _card.With(this).Sized(600, 96);
        // The columns run from 36 to 196, 200 to 360 and 400 to 564, which leaves 36 at both ends
        // of the 600.
        _card.Put(_channelNameText.Spot(36, 18, 160, 60), _usedImage.Spot(200, 18, 160, 60), _trafficTypeText.Spot(400, 18, 164, 60));
        _button = Ui.Touchable(_card);
    }

    public Observable<Unit> OnClickObservable => _button.Clicked;

    public void SetChannelName(string text) => _channelNameText.Text = text;

    public void SetTrafficType(string text, SKColor hue) => (_trafficTypeText.Text, _trafficTypeText.Color) = (text, hue);

    public void SetSelected(bool isSelected) => _card.Chosen = isSelected;

    public void IsUsedAndCanUse(bool isUsed, bool canUse)
    {
        _usedImage.Object.Active = isUsed;
        // The player's own channel can't be clicked but keeps its normal colours, since only a
        // full one is greyed out below.
        _button.Interactable = canUse && !isUsed;
        _card.Tint = canUse ? null : Palette.Haze.Light(.7f);
        _channelNameText.Alpha = canUse ? 1 : .5f;
    }
}
