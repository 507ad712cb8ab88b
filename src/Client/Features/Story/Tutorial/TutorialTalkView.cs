using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.View;

/// <summary>A talk over a darkened screen: the speakers, their text, and an explanatory picture.</summary>
public sealed class TutorialTalkView : BaseView
{
    public const float GrayOutDuration = .3f;
    const float OpenSeconds = .2f;
    const float ClosedScale = .85f;
    const float MessageWidth = 1000;
    const float MessageHeight = 220;

    /// <summary>From the middle of the screen.</summary>
    const float MessageY = -70;
    const float MessageX = 26;

    /// <summary>How much higher a talk is shown during a battle, so that the units stay visible.</summary>
    public const float OverField = 290;

    /// <summary>The same while it is about the party: lower than usual, over the deck.</summary>
    public const float OverDeck = -320;
    const float TipsX = 240;
    const float Tail = 36;

    /// <summary>Between the message and what it points at, with room for the name and the finger.</summary>
    const float Clearance = 70;

    readonly CanvasGroup _blackTapGuard = new CanvasGroup { Alpha = 0 }
        .With(new Image { Color = Palette.Night.Deep(.5f).Fade(.62f) })
        .Hidden();
    readonly CustomButton _talkButton = new CustomButton
    {
        SeTypeValue = CustomButton.SE_TYPE.SELECT,
        NotInteractableSETypeValue = CustomButton.SE_TYPE.NONE,
    }
        .With(new Image { Color = SKColors.Transparent })
        .Named("TalkButton")
        .Hidden();
    readonly CanvasGroup _speakers = new CanvasGroup { BlocksHits = false }.Named("Speakers");
    readonly CanvasGroup _messageGroup = new CanvasGroup { Alpha = 0 }
        .Named("Message")
        .Hidden();
    readonly Sticker _messageBackground = new("talk balloon", DrawBalloon, Tail + 24);
    readonly Ribbon _nameText = Ui.Ribbon("");
    readonly Label _messageText = Ui.Text(Type.Question with { Markup = false }, align: TextAlign.MiddleLeft);
    readonly Sticker _nextMark = Ui.Glyph(Sign.Next, 34, Palette.Coral).Hidden();
    readonly Image _tipsImage = new() { TakesHits = false };
    readonly CanvasGroup _tipsGroup = new CanvasGroup { Alpha = 0, BlocksHits = false }
        .Named("Tips")
        .Hidden();
    Tween? _steppingAside;

    public TutorialTalkView()
    {
        foreach (var part in (Component[])[_blackTapGuard, _talkButton, _messageBackground, _tipsImage])
            part.Place.Stretch();
        _messageText.Place.Stretch(56, 28, 80, 44);
        _nameText.Place.Pin(0, 1).At(36, 44);
        _nameText.Place.LocalScale = new Vector3(.8f);
        _nextMark.Place.Pin(1, 0).At(-32, 22);
        _messageGroup
            .Put(_messageBackground, _messageText, _nameText, _nextMark.Bobbing())
            .Sized(MessageWidth, MessageHeight)
            .Place.At(0, MessageY);
        _tipsGroup.Put(Ui.Window(26, _tipsImage).Placed(static place => place.Stretch())).Sized(720, 405).Place.At(0, 306);
        foreach (var slot in NavigatorSets)
            _speakers.Put(slot.Placed(static place => place.At(0, MessageY - 190)));
        this.Put(
            SceneSkeleton.Front("Shade", Layers.TutorialShade).Put(_blackTapGuard),
            SceneSkeleton.Front("Talk", Layers.TutorialTalk).Put(_talkButton, _tipsGroup, _speakers.Put(_messageGroup))
        );
    }

    /// <summary>Its tail points to the left.</summary>
    static void DrawBalloon(SKCanvas canvas, SKRect box)
    {
        var tail = Shape.Make(b =>
            b.AddPoly([new(box.Left + 4, box.MidY - 30), new(box.Left - Tail, box.MidY - 16), new(box.Left + 4, box.MidY + 20)], true)
        );
        canvas.Sticker(Shape.Round(box, 36).Plus(tail), Ink.Fill(Palette.Paper), 9, 8);
    }

    /// <summary>The first is also the mascot's.</summary>
    public IReadOnlyList<NavigatorSet> NavigatorSets { get; } = [new(), new(), new()];

    public Observable<Unit> DialogueButtonObservable => _talkButton.Clicked;

    public bool IsShaded => _blackTapGuard.Object.Active;

    /// <summary>How far above the middle of the screen the talk is shown.</summary>
    public float Lift { get; set; }

    public bool AreSpeakersShown
    {
        set => _speakers.Object.Active = value;
    }

    protected override void OnFrame() => _nextMark.Object.Active = _talkButton is { IsLive: true, Interactable: true };

    public void ShowTalkButton() => _talkButton.Object.Active = true;

    public void HideTalkButton() => _talkButton.Object.Active = false;

    public void UpdateTalkButtonInteractable(bool interactable) => _talkButton.Interactable = interactable;

    /// <summary>Blocks taps at once. It becomes dark only with <see cref="FadeShade"/>.</summary>
    public void ShowBlackTapGuard()
    {
        if (!IsShaded)
            (_blackTapGuard.Alpha, _blackTapGuard.Object.Active) = (0, true);
    }

    public void HideFocusTapGuard() => _blackTapGuard.Object.Active = false;

    public Tween FadeShade(float alpha, float seconds = GrayOutDuration) => _blackTapGuard.FadeTo(alpha, seconds);

    public void SetMessage(string name, string text) => (_nameText.Title, _messageText.Text) = (name, text);

    public void SetMessagePosition(Position side)
    {
        if (side is not (Position.LEFT or Position.RIGHT))
            return;
        var sign = side == Position.LEFT ? 1 : -1;
        _messageGroup.Place.At(sign * MessageX, MessageY);
        _messageBackground.Place.LocalScale = new(sign, 1, 1);
    }

    /// <summary>If the picture can't be loaded, the last one stays.</summary>
    public async Task SetTipsImage(string assetName, Position position, CancellationToken token)
    {
        if (await LoadTextureAsset(assetName, cancellation: token) is not { } picture || token.IsCancellationRequested)
            return;
        (_tipsImage.Sprite, _tipsGroup.Object.Active) = (picture, true);
        if (position != Position.NONE)
            _tipsGroup.Place.At(
                position == Position.LEFT ? -TipsX
                    : position == Position.RIGHT ? TipsX
                    : 0,
                _tipsGroup.Place.AnchoredPosition.Y
            );
    }

    public void OpenMessage(Sequence sequence, bool isOpen)
    {
        _messageGroup.Object.Active |= isOpen;
        Open(sequence, _messageGroup, isOpen);
    }

    public void OpenTips(Sequence sequence, bool isOpen) => Open(sequence, _tipsGroup, isOpen);

    static void Open(Sequence sequence, CanvasGroup part, bool isOpen)
    {
        if (part.Alpha == 0)
            part.Place.LocalScale = new Vector3(ClosedScale);
        var fade = part.FadeTo(isOpen ? 1 : 0, OpenSeconds);
        if (!isOpen)
            fade.OnComplete(() => part.Object.Active = false);
        sequence.Insert(0, part.ScaleTo(isOpen ? 1 : ClosedScale, OpenSeconds)).Insert(0, fade);
    }

    /// <summary>Moves the speakers and the message up or down, clear of an area of the screen. Null moves them back.</summary>
    public void StepAsideFrom(Box? area)
    {
        var shift = Lift;
        if (area is { } target)
        {
            var screen = Stage.Current.Screen.Size;
            var middle = screen.Y / 2 + MessageY + shift;
            var reach = (MessageHeight + target.Height) / 2 + Clearance;
            var distance = target.Center.Y - middle;
            var isBeside = Math.Abs(target.Center.X - screen.X / 2) > (MessageWidth + target.Width) / 2 + Clearance;
            if (!isBeside && Math.Abs(distance) < reach)
                shift += distance - (distance > 0 ? reach : -reach);
        }
        _steppingAside?.Kill();
        // If no message is shown, move at once, so that the next speaker comes in at the right height.
        _steppingAside = _speakers.SlideY(shift, _messageGroup.Object.Active ? OpenSeconds : 0).Unscaled();
    }
}
