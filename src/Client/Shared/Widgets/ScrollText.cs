using System.Numerics;

namespace Tarvo.Shared;

/// <summary>A text that scrolls through its box if it is too long for it. A <see cref="ScrollTextController"/> keeps it moving.</summary>
public sealed class ScrollText : Component
{
    public enum ScrollType
    {
        /// <summary>At a fixed speed, in units per second.</summary>
        Speed,

        /// <summary>At a fixed duration of each pass, in seconds.</summary>
        Time,
    }

    /// <summary>The text fades where it continues beyond its box, so that no letter is cut in two.</summary>
    const float SoftEdge = 32;

    readonly Label _scrollLabel;
    readonly Label _addLabel;
    readonly SceneObject _mask = new("Mask");
    readonly ClipBox _edges = new();
    readonly ReactiveProperty<string> _text = new("");
    readonly ReactiveProperty<string> _addText = new("");
    CancellationTokenSource? _cancellationTokenSource;
    float _scrollWidth,
        _scrollWidthExtend,
        _timeToSpeed;
    bool _waiting;

    /// <param name="style">The style of a single line. The added text comes after the box through which the other one scrolls.</param>
    public ScrollText(TextStyle style)
    {
        style = style with { Wrap = false, Shrink = false, Align = TextAlign.MiddleLeft };
        (_scrollLabel, _addLabel) = (new Label("", style), new Label("", style));
        _mask.Add(_edges);
        (_mask.Place.AnchorMin, _mask.Place.AnchorMax, _mask.Place.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, .5f));
        foreach (var label in (Label[])[_scrollLabel, _addLabel])
            (label.Place.AnchorMin, label.Place.AnchorMax, label.Place.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, .5f));
        this.Put(_mask.Put(_scrollLabel.Named("Text")), _addLabel.Named("AddText"));
    }

    public ScrollType Type { get; init; }
    public float ScrollSpeed { get; init; } = 60;
    public float ScrollTime { get; init; } = 2;

    /// <summary>Seconds of rest before and after each pass.</summary>
    public float WaitTime { get; init; } = 2;

    /// <summary>Moves the end of a pass; 0 or less.</summary>
    public float MaskAdjustValue { get; init; }

    public bool IsEndScroll { get; private set; }
    public Observable<string> TextObservable => _text;
    public Observable<string> AddTextObservable => _addText;

    public void UpdateText(string text, string addText = "")
    {
        (_scrollLabel.Text, _addLabel.Text) = (text, addText);
        ResetTextScroll();
    }

    /// <summary>Starts over with the next frame, when the sizes are known.</summary>
    public void ResetTextScroll() => Reset().Forget();

    async Task Reset()
    {
        await Wait.NextFrame(Gone);
        var (whole, added) = (Place.Size.X, _addLabel.PreferredWidth);
        _scrollLabel.Place.AnchoredPosition = Vector2.Zero;
        _scrollLabel.Place.SizeDelta = new Vector2(_scrollLabel.PreferredWidth, 0);
        _mask.Place.SizeDelta = new Vector2(whole - added, 0);
        (_addLabel.Place.SizeDelta, _addLabel.Place.AnchoredPosition) = (
            new(added, 0),
            new(Math.Min(whole - added, _scrollLabel.PreferredWidth), 0)
        );
        _scrollWidth = _scrollLabel.PreferredWidth - (whole - added) + MaskAdjustValue;
        _scrollWidthExtend = _scrollWidth > 0 ? _scrollWidth - MaskAdjustValue : 0;
        _timeToSpeed = _scrollWidthExtend / ScrollTime;
        IsEndScroll = false;
        SoftenEdges();
        Rest(isEnd: false).Forget();
    }

    void SoftenEdges()
    {
        var passed = -_scrollLabel.Place.AnchoredPosition.X;
        _edges.FadeLeft = Math.Clamp(passed, 0, SoftEdge);
        _edges.FadeRight = Math.Clamp(_scrollWidthExtend - passed, 0, SoftEdge);
    }

    async Task Rest(bool isEnd)
    {
        _waiting = true;
        await Wait.Delay(WaitTime * 1000, token: Tasks.Renew(ref _cancellationTokenSource, Gone).Token);
        (_waiting, IsEndScroll) = (false, isEnd);
    }

    internal void UpdateScrollText()
    {
        (_text.Value, _addText.Value) = (_scrollLabel.Text, _addLabel.Text);
        if (_scrollWidth <= 0)
            // Short texts rest like the others. Otherwise a list of them would measure them all in every other frame.
            IsEndScroll = !_waiting;
        else if (_waiting || IsEndScroll)
            return;
        else if (-_scrollLabel.Place.AnchoredPosition.X >= _scrollWidthExtend)
            Rest(isEnd: true).Forget();
        else
        {
            _scrollLabel.Place.AnchoredPosition -= new Vector2((Type == ScrollType.Time ? _timeToSpeed : ScrollSpeed) * Time.Delta, 0);
            SoftenEdges();
        }
    }
}
