using System.Numerics;
using Mirel.Engine;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>What somebody said: the player's own words stand on the right. Nothing that others write is read as mark-up.</summary>
public sealed class ChatMessageChildView : BaseView
{
    const float Width = 1040;
    const float Height = 168;
    const float Portrait = 116;
    const float Margin = Portrait + 28;
    const float Widest = 880;

    readonly Label _playerNameText = new("", Type.Small) { Markup = false };
    readonly Label _timeText = new("", Type.Note) { Markup = false };
    readonly Card _messageParent = new() { TakesHits = false };
    readonly Label _messageText = new("", Type.Body with { Size = 26, LineSpacing = 6, Align = TextAlign.MiddleLeft }) { Markup = false };
    readonly Image _stamp = new() { TakesHits = false };
    readonly TitleItemView _title = new();
    readonly PlayerIconPresenter _icon;
    readonly CollectorRankIconPresenter _rank;
    string _stampAsset = "";

    public ChatMessageChildView(PlayerIconPresenter icon, CollectorRankIconPresenter rank)
    {
        (_icon, _rank) = (icon, rank);
        _rank.Place.LocalScale = new Vector3(.42f);
        _messageText.Place.Stretch(28, 8, 28, 8);
        _messageParent.Put(_messageText);
        this.Sized(Width, Height).Put(_icon, _rank, _title, _playerNameText, _timeText, _messageParent, _stamp);
    }

    /// <param name="title">The picture of the sender's title; none when empty.</param>
    public void Initialize(string userName, string time, string title, bool mine)
    {
        (_playerNameText.Text, _timeText.Text) = (userName, time);
        var nameWidth = Math.Min(_playerNameText.Measure(userName).X + 8, 340);
        _icon.Spot(mine ? Width - Portrait - 8 : 8, 16, Portrait, Portrait);
        _rank.Spot(mine ? Width - Portrait - 60 : Portrait - 62, 58, 120, 120);
        _playerNameText.Spot(mine ? Width - Margin - nameWidth : Margin, 10, nameWidth, 36);
        var titleWidth = title.Length > 0 ? 326 : 0;
        _title.SetTitleImage(title);
        _title.Spot(mine ? Width - Margin - nameWidth - 16 - titleWidth : Margin + nameWidth + 16, 0, titleWidth, 56);
        var beside = nameWidth + titleWidth + (title.Length > 0 ? 32 : 16);
        _timeText.Spot(mine ? Width - Margin - beside - 160 : Margin + beside, 12, 160, 34);
        _timeText.Align = mine ? TextAlign.MiddleRight : TextAlign.MiddleLeft;
    }

    public void SetMessage(string message, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (true, false);
        _messageText.Text = message;
        var width = Math.Clamp(_messageText.Measure(message).X + 64, 120, Widest);
        var height = Math.Clamp(_messageText.Measure(message, width - 56).Y + 24, 64, Height - 60);
        _messageParent.Spot(mine ? Width - Margin - width : Margin, 58, width, height);
    }

    public void SetStamp(string assetName, bool mine)
    {
        (_messageParent.Object.Active, _stamp.Object.Active) = (false, true);
        _stamp.Spot(mine ? Width - Margin - 120 : Margin, 52, 120, 120);
        if (_stampAsset == assetName)
            return;
        _stampAsset = assetName;
        SetImage(_stamp, assetName).Forget();
    }
}
