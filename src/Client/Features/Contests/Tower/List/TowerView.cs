/*
 * Shows one tower as a large button whose parts are all built in the constructor, except the
 * picture. The picture comes from a template through SetPicture, which has to run before
 * SetEnable, because only a picture that is already there can be greyed out. The other setters
 * each change one part and don't depend on each other. Badge and Entrance are exposed so that the
 * presenter can start them.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A tower's picture with the next floor, the attempts left today, and the seal to be won further up.</summary>
public sealed class TowerView : BaseView
{
    public const float Width = 480;
    const float Height = 820;

    /// <summary>Above this length, the days get a line of their own.</summary>
    const int MaxCharsCloseText = 8;

    readonly PictureFrame _window = Ui.Window(36);
    readonly CustomButton _button;
    readonly Label _levelText = Ui.Text(Type.Great with { Size = 72 });
    readonly Label _countText = Ui.Text(Type.Number);
    readonly Label _closeText = Ui.Text(Type.Question with { Wrap = false });
    readonly SealIconPresenter _sealView = new();
    readonly SceneObject _countTextObject;
    readonly SceneObject _closeTextObject;
    readonly SceneObject _sealObject;
    /// <summary>
    /// Null until SetPicture runs, and also afterwards if the template contains no image.
    /// </summary>
    Image? _picture;

    public TowerView()
    {
        // The transparent image is the touch surface, and all visible parts are its children.
        var face = new Image { Color = SKColors.Transparent };
        _button = Ui.Touchable(face, CustomButton.SE_TYPE.DECIDE);
        // Starts at 780 and is 64 high, so it ends 24 units past the button's height of 820.
        _countTextObject = Ui.Card()
            .Holding(Ui.Field("本日の残り", _countText), new Padding(24, 24, 6, 6))
            .Spot(80, Height - 40, Width - 160, 64);
        _closeTextObject = Ui.Card()
            .Holding(Ui.Column(Ui.Glyph(Sign.Lock, 48, Palette.Quiet), _closeText.FillAcross()).Gap(4))
            .Spot(40, 270, Width - 80, 190);
        _sealObject = new SceneObject("Seal")
            .Put(_sealView.Placed(static p => p.Stretch()), Ui.Text(Type.Tag, "注目の報酬").Spot(0, 130, 140, 34))
            .Spot(Width - 164, 476, 140, 140);
        face.Put(
            _window.Placed(static p => p.Stretch()),
            _levelText.Spot(30, Height - 160, Width - 60, 110),
            _sealObject,
            _countTextObject,
            _closeTextObject
        );
        this.With(new CanvasGroup()).With(Entrance).Put(face.Marked(Badge).Placed(static p => p.Stretch())).Sized(Width, Height);
    }

    public BadgePresenter Badge { get; } = new(BadgePresenter.BadgeType.Tower_NotReceivedReward);
    public ListItemAnimationView Entrance { get; } = new() { Type = ListItemAnimationView.AnimationType.FadeIn, DelayTimeWithIndex = .08f };

    public Observable<Unit> OnClick => _button.Clicked;

    public void SetPicture(ObjectTemplate template)
    {
        // Goes into the window, so the level, seal and cards, which are placed after the window,
        // stay in front of it.
        var picture = vInstantiate(template, _window);
        picture.Place.Stretch();
        (_picture, _button.Object.Name) = (picture.GetInChildren<Image>(), template.Name);
    }

    /// <summary>
    /// The level is the next one to climb, so the top text appears only beyond the last: with a
    /// maximum of 50, level 50 is still a number and 51 is the top. A maximum of 0 means no end,
    /// and the number is always shown.
    /// </summary>
    public void SetLevel(int level, int maxLevel) =>
        _levelText.Text = maxLevel > 0 && maxLevel < level ? "最上階" : $"<voffset=-2><size=92>{level}</size></voffset><size=44>階</size>";

    /// <summary>
    /// A closed tower gets a grey picture, a dimmer level and the card with its days. The count of
    /// attempts isn't touched here and has its own flag.
    /// </summary>
    public void SetEnable(bool enable)
    {
        _picture?.GrayOut = enable ? GrayOut.Off : new GrayOut(.35f, .85f);
        _closeTextObject.Active = !enable;
        _levelText.Color = enable ? SKColors.White : Palette.Haze.Light(.4f);
    }

    /// <summary>
    /// The label doesn't wrap by itself, so this break is its only one. Days of 8 characters stay
    /// on one line with the ending; 9 push the ending to a second line.
    /// </summary>
    public void SetCloseText(string closeDayText) =>
        _closeText.Text = $"{closeDayText}{(closeDayText.Length > MaxCharsCloseText ? "\n" : "")}曜日に解放";

    public void SetDailyChallengeCountText(int left, int max) => _countText.Text = $"{left} / {max}";

    public void SetActiveFlagDailyChallengeCount(bool flag) => _countTextObject.Active = flag;

    /// <summary>The seal appears once its pictures are loaded. Taps on it go to the tower.</summary>
    public void SetSealImage(SealMaster? sealMaster)
    {
        _sealObject.Active = sealMaster is not null;
        if (sealMaster is null)
            return;
        _sealView.Initialize(isShowDetailDialog: false, isBlocksRaycasts: false, enableButton: false);
        _sealView.SetData(sealMaster, isUnknown: false);
    }
}
