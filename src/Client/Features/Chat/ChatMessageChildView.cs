/*
 * Shows one row of a chat, with the icon, name and time and below them either a text or a stamp.
 * The constructor puts in all parts, Initialize fills and places the upper ones, and SetMessage or
 * SetStamp then shows one part and hides the other. Each call places its own parts by the flag
 * mine, so both calls for a row must get the same value.
 */
using Mirel.Engine;
using Tarvo.Presenter;

namespace Tarvo.View.Shared;

/// <summary>What somebody said: the player's own words stand on the right. Nothing that others write is read as mark-up.</summary>
public sealed class ChatMessageChildView : BaseView
{
    const float Width = 1040;
    const float Height = 152;
    const float Portrait = 116;
    const float Margin = Portrait + 28;
    /// <summary>
    /// From Margin, 144, the widest card ends at 1024 and stays within the row.
    /// </summary>
    const float Widest = 880;

    readonly Label _playerNameText = new("", Type.Small) { Markup = false };
    readonly Label _timeText = new("", Type.Note) { Markup = false };
    readonly Card _messageParent = new() { TakesHits = false };
    readonly Label _messageText = new("", Type.Body with { Size = 26, LineSpacing = 6, Align = TextAlign.MiddleLeft }) { Markup = false };
    readonly Image _stamp = new() { TakesHits = false };
    readonly PlayerIconPresenter _icon;
    /// <summary>
    /// The stamp that was last asked for, so that a reused row doesn't load it again.
    /// </summary>
    string _stampAsset = "";

    public ChatMessageChildView(PlayerIconPresenter icon)
    {
        _icon = icon;
        _messageText.Place.Stretch(28, 8, 28, 8);
        _messageParent.Put(_messageText);
        this.Sized(Width, Height).Put(_icon, _playerNameText, _timeText, _messageParent, _stamp);
    }

    public void Initialize(string userName, string time, bool mine)
    {
        (_playerNameText.Text, _timeText.Text) = (userName, time);
        // A long name is held to 520, so that the time beside it stays in the row.
        var nameWidth = Math.Min(_playerNameText.Measure(userName).X + 8, 520);
        _icon.Spot(mine ? Width - Portrait - 8 : 8, 16, Portrait, Portrait);
        _playerNameText.Spot(mine ? Width - Margin - nameWidth : Margin, 4, nameWidth, 36);
        _timeText.Spot(mine ? Width - Margin - nameWidth - 176 : Margin + nameWidth + 16, 6, 160, 34);
        _timeText.Align = mine ? TextAlign.MiddleRight : TextAlign.MiddleLeft;
    }

    public void SetMessage(string message, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (true, false);
        _messageText.Text = message;
        // The card takes 28 of padding on both sides and 8 to spare. A text 1000 wide gets a card
        // of 880 and wraps at 824.
        var width = Math.Clamp(_messageText.Measure(message).X + 64, 120, Widest);
        // At most 108, which ends at 150 in a row of 152.
        var height = Math.Clamp(_messageText.Measure(message, width - 56).Y + 24, 64, Height - 44);
        _messageParent.Spot(mine ? Width - Margin - width : Margin, 42, width, height);
    }

    public void SetStamp(string assetName, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (false, true);
        _stamp.Spot(mine ? Width - Margin - 114 : Margin, 38, 114, 114);
        // The stamp is placed before this check, because the same picture may have to change
        // sides.
        if (_stampAsset == assetName)
            return;
        _stampAsset = assetName;
        SetImage(_stamp, assetName).Forget();
    }
}
