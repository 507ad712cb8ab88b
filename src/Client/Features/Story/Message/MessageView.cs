/*
 * Types a message into one of four frames with a tween that raises the label's count of shown
 * letters. SetFrame must come before SetName and SetMessage, since both write to the current
 * frame. The tween's speed combines the playback speed with the boost after a tap, and its
 * completion sends OnEndTextAnimation in either case. Hiding the texts switches off the common
 * parent, which leaves the choice of frame untouched.
 */
using Tarvo.Art;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.View.Scenario;

/// <summary>Shows dialogue and narration letter by letter, in one of four frames.</summary>
public sealed class MessageView : BaseView
{
    /// <summary>Seconds per letter.</summary>
    const float _textAnimationSpeed = 0.08f;

    /// <summary>How much faster the rest of the text appears after a tap.</summary>
    const float _dashAnimationSpeed = 10;

    readonly TextBox _defaultFrame = Speech(Ui.Panel(), new Ribbon(""));
    readonly TextBox _narrationFrame = Narration();
    readonly TextBox _monologFrame = Speech(Ui.Card(), null);
    readonly TextBox _bigFontFrame = Exclamation();
    readonly SceneObject _uiParent;
    readonly Sticker _tapIcon = Ui.Glyph(Sign.Next, 40, Palette.Coral);
    readonly Dictionary<TextBoxKindEnum, TextBox> _frameDictionary;
    readonly Signal _ended = new();
    TextBox _frame;
    Tween? _textVisibleSequence;
    /// <summary>
    /// True from SetMessage until the first tap. The tween may still be running when this is false.
    /// </summary>
    bool _isHeld;
    float _2xAnimationSpeed = 1;

    public MessageView()
    {
        Place.Stretch();
        _frameDictionary = new()
        {
            [TextBoxKindEnum.Default] = _defaultFrame,
            [TextBoxKindEnum.Narration] = _narrationFrame,
            [TextBoxKindEnum.Monolog] = _monologFrame,
            [TextBoxKindEnum.BigFont] = _bigFontFrame,
        };
        _frame = _defaultFrame;
        _uiParent = Ui.Layer("Message", [.. _frameDictionary.Values.Select(static frame => frame.Object)]);
        _uiParent.Put(_tapIcon.OnScreen(1562, 968, 40, 40, LayoutAlign.LowerCenter));
        _tapIcon.Place.LocalRotation = new(0, 0, 270);
        this.Put(_uiParent);
    }

    /// <summary>Sent when the current text is complete.</summary>
    public Observable<Unit> OnEndTextAnimation => _ended;

    /// <summary>Whether a text is appearing that no tap has sped up yet.</summary>
    public bool IsInTextAnimation => _isHeld && _textVisibleSequence is { IsOver: false };

    /// <summary>
    /// With a name, the ribbon spans 748 to 824, so the text starts at 842, below it. Without one,
    /// the text moves up to 826.
    /// </summary>
    static TextBox Speech(Graphic paper, Ribbon? name)
    {
        var text = Ui.Text(Type.Body with { Size = 38, Align = TextAlign.TopLeft });
        var box = new TextBox(text, name).Put(
            paper.OnScreen(290, 786, 1340, 250, LayoutAlign.LowerCenter),
            text.OnScreen(366, name is null ? 826 : 842, 1180, 180, LayoutAlign.LowerCenter)
        );
        // The label grows to the right.
        name?.Place.Pivot = new(0, .5f);
        return name is null ? box : box.Put(name.OnScreen(350, 748, 360, 76, LayoutAlign.LowerCenter));
    }

    static TextBox Narration()
    {
        var text = Ui.Text(Type.OnPicture with { Size = 40, Wrap = true, LineSpacing = 24 });
        var shade = Ui.Shade();
        // Lets clicks pass through the shade to what is behind it.
        shade.TakesHits = false;
        shade.Place.Stretch();
        (shade.Place.AnchorMax, shade.Place.OffsetMax) = (new(1, 0), new(0, 300));
        return new TextBox(text).Put(shade, text.OnScreen(290, 806, 1340, 220, LayoutAlign.LowerCenter));
    }

    static TextBox Exclamation()
    {
        var text = Ui.Text(Type.Great with { Size = 76, Wrap = true });
        return new TextBox(text).Put(text.OnScreen(290, 760, 1340, 280, LayoutAlign.LowerCenter));
    }

    protected override void OnStarted() =>
        _tapIcon.SlideY(_tapIcon.Place.AnchoredPosition.Y - 12, .45f).Ease(Ease.InOutQuad).Loops(-1, LoopKind.BackAndForth).Unscaled();

    public void Initialize()
    {
        _2xAnimationSpeed = 1;
        HideAllFrames();
        SetVisibleTapIcon(false);
    }

    public void SetFrame(TextBoxKindEnum kind)
    {
        HideAllFrames();
        // A kind without an entry falls back to the default frame.
        _frame = _frameDictionary.GetValueOrDefault(kind, _defaultFrame);
        _frame.Object.Active = true;
    }

    public void SetName(string name) => _frame.SetName(name);

    /// <param name="isQuestion">Whether to leave room for the options below the text, from its first letter on.</param>
    public void SetMessage(string message, bool isQuestion)
    {
        // Stops the previous tween, which would otherwise go on setting its label's shown letters
        // and report its end in the middle of the new text.
        _textVisibleSequence?.Kill();
        _frame.SetMessage(message, isQuestion);
        var text = _frame.MessageText;
        var count = text.Layout.Text.Length;
        text.Shown = 0;
        // A text of 25 letters takes 25 * 0.08 = 2 seconds at speed 1, and 1 second at double
        // speed. Linear easing keeps the pace even.
        _textVisibleSequence = Tweens
            .To(() => text.Shown, shown => text.Shown = shown, count, count * _textAnimationSpeed)
            .Ease(Ease.Linear)
            .With(this)
            .OnComplete(_ended.Send);
        (_textVisibleSequence.Speed, _isHeld) = (_2xAnimationSpeed, true);
    }

    /// <summary>Shows the rest of the text faster.</summary>
    public void EndTextAnimation()
    {
        // At playback speed 2 the rest runs at 2 * 10 = 20, or 0.004 seconds per letter.
        if (IsInTextAnimation)
            _textVisibleSequence!.Speed = _2xAnimationSpeed * _dashAnimationSpeed;
        // Cleared last, because IsInTextAnimation reads it. From now on neither another tap nor
        // Set2XAnimationSpeed changes this text's speed.
        _isHeld = false;
    }

    public void Set2XAnimationSpeed(float speed)
    {
        // Kept for the next text too, even if none is appearing now.
        _2xAnimationSpeed = speed;
        if (IsInTextAnimation)
            _textVisibleSequence!.Speed = speed;
    }

    public void SetVisibleTapIcon(bool visible) => _tapIcon.Object.Active = visible;

    public void HideAllFrames()
    {
        foreach (var frame in _frameDictionary.Values)
            frame.Object.Active = false;
    }

    public void OnChangeUIOnState(bool isOn) => _uiParent.Active = isOn;
}
