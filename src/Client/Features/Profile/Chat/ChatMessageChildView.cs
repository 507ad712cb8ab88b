/*
 * Places the parts of one chat row by calculation. Initialize sets the portrait, rank, name, title
 * and time, then either SetMessage or SetStamp shows its own part and hides the other. Positions
 * are counted from the sender's side, and Spot mirrors them for the player's own messages. A row
 * is reused for other messages, so these methods set visibility and position on each call.
 */
using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>A message, on the right if it is the player's own. Texts by players are never parsed as markup.</summary>
public sealed class ChatMessageChildView : BaseView
{
    const float Width = 1030;
    const float Height = 172;
    const float Portrait = 116;
    /// <summary>
    /// 148, where the name and the bubble start. The portrait ends at 8 + 116 = 124.
    /// </summary>
    const float Margin = Portrait + 32;
    const float Widest = 872;
    const float TitleWidth = 326;
    const float TimeWidth = 160;
    const float StampSize = 124;

    readonly Label _playerNameText = new("", Type.Small) { Markup = false };
    readonly Label _timeText = new("", Type.Note) { Markup = false };
    readonly Card _messageParent = new() { TakesHits = false };
    readonly Label _messageText = new("", Type.Body with { Size = 26, LineSpacing = 6, Align = TextAlign.MiddleLeft }) { Markup = false };
    readonly Image _stamp = new() { TakesHits = false };
    readonly SceneObject _icon;
    readonly SceneObject _rank;
    readonly SceneObject _title;
    /// <summary>
    /// The last stamp image requested, so that the same one isn't loaded again.
    /// </summary>
    string _stampAsset = "";

    public ChatMessageChildView(SceneObject icon, SceneObject rank, SceneObject title)
    {
        (_icon, _rank, _title) = (icon, rank, title);
        _rank.Place.LocalScale = new Vector3(.54f);
        _messageText.Place.Stretch(28, 8, 28, 8);
        _messageParent.Put(_messageText);
        this.Sized(Width, Height).Put(_icon, _rank, _title, _playerNameText, _timeText, _messageParent, _stamp);
    }

    public void Initialize(string userName, string time, bool hasTitle, bool mine)
    {
        (_playerNameText.Text, _timeText.Text) = (userName, time);
        _timeText.Align = mine ? TextAlign.MiddleRight : TextAlign.MiddleLeft;
        _title.Active = hasTitle;
        // The cap keeps the line inside the row: at 340 the title starts at 148 + 340 + 16 = 504,
        // the time at 846, and it ends at 1006 of 1030.
        var nameWidth = Math.Min(_playerNameText.Measure(userName).X + 8, 340);
        var afterName = Margin + nameWidth + 16;
        // In the player's own row, x becomes 1030 - 8 - 116 = 906.
        Spot(_icon, mine, 8, 16, Portrait, Portrait);
        Spot(_rank, mine, Portrait - 62, 58, 120, 120);
        Spot(_playerNameText, mine, Margin, 10, nameWidth, 36);
        Spot(_title, mine, afterName, 0, TitleWidth, 56);
        Spot(_timeText, mine, afterName + (hasTitle ? TitleWidth + 16 : 0), 12, TimeWidth, 34);
    }

    public void SetMessage(string message, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (true, false);
        (_messageText.Text, _messageParent.Tint) = (message, mine ? Palette.Mint.Light(.65f) : null);
        // The text has insets of 28 on both sides, so 64 covers those 56 and leaves 8 to spare. A
        // text 300 wide gets a bubble of 364.
        var width = Math.Clamp(_messageText.Measure(message).X + 64, 120, Widest);
        // Measured again with the inner width, because a text wider than the bubble wraps. The
        // result stays between 64 and 172 - 66 = 106, so the bubble ends at 170 at most, within
        // the row.
        var height = Math.Clamp(_messageText.Measure(message, width - 56).Y + 24, 64, Height - 66);
        Spot(_messageParent, mine, Margin, 64, width, height);
    }

    /// <param name="assetName">Empty for an unknown stamp.</param>
    public void SetStamp(string assetName, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (false, assetName.Length > 0);
        Spot(_stamp, mine, Margin, 54, StampSize, StampSize);
        // An empty name keeps the old image and its name, so the row can show that stamp again
        // without loading it.
        if (_stampAsset == assetName || assetName.Length == 0)
            return;
        _stampAsset = assetName;
        SetImage(_stamp, assetName).Forget();
    }

    /// <summary>Places an object. X is the distance from the sender's side of the row.</summary>
    static void Spot(SceneObject part, bool mine, float x, float y, float width, float height) =>
        part.Spot(mine ? Width - x - width : x, y, width, height);
}
