using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuestList;

/// <summary>
/// A chapter as a large card: its picture and name, the seals that it is known for, and how many of them the player has. Side stories use
/// the narrow form.
/// </summary>
public sealed class ChapterPanelView : BaseView
{
    const float Height = 720;
    const float SealSize = 84;

    static readonly ObjectTemplate _sealIconPrefab = ObjectTemplate.Of<SealIconPresenter>();

    readonly Image _chapterImage = new() { TakesHits = false };
    readonly Label _chapterText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _titleText = Ui.Text(Type.Heading with { Size = 40 }, "", TextAlign.MiddleLeft);
    readonly SceneObject _mainContent = new("Content");
    readonly GridGroup _dropSealsParent;
    readonly Label _sealNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleRight);
    readonly SceneObject _sealPossessionObj = new("SealPossession");
    readonly Badge _dropSealCompleteObj = Ui.Badge("コンプリート");
    readonly CustomButton _mainButton;
    readonly CustomButton _lockButton;
    readonly Label _lockText = Ui.Text(Type.OnPicture with { Size = 28, Wrap = true, LineSpacing = 12 });

    public ChapterPanelView(bool isNarrow)
    {
        var width = isNarrow ? 360f : 560f;
        _dropSealsParent = Ui.Grid(isNarrow ? 3 : 5, SealSize, SealSize, 8);
        var card = new Panel().Sized(width, Height);
        _mainButton = Ui.Touchable(card, CustomButton.SE_TYPE.DECIDE);

        _dropSealsParent.Align = LayoutAlign.UpperLeft;
        _sealPossessionObj.Put(
            Ui.Text(Type.Small with { Color = Palette.Quiet }, "シール", TextAlign.MiddleLeft).Spot(0, 0, 110, 48),
            _sealNumText.Spot(width - 280, 0, 200, 48),
            _dropSealCompleteObj.Spot(100, 4, 150, 42)
        );
        _sealPossessionObj.Place.Pin(0, 0).At(40, 24).Sized(width - 80, 48);
        _dropSealsParent.Place.Pin(.5f, 0).At(0, 82).Sized(width - 80, SealSize * 2 + 8);
        _mainContent.Place.Stretch();
        _mainContent.Put(_dropSealsParent, _sealPossessionObj);

        // A picture of 16 to 9, the names below it, and what is in the chapter at the foot.
        var pictureHeight = (width - 56) * 9 / 16;
        var top = 28 + pictureHeight + 112;
        // The chapter's picture is a wide board with a rim of its own: its right end, where somebody stands, fills the window.
        var zoom = pictureHeight / 206;
        _chapterImage.Place.Pin(1, .5f).At(17 * zoom, 0).Sized(800 * zoom, 240 * zoom);
        var cover = new Sticker("chapter-cover", static (c, r) =>
        {
            c.DrawPath(Shape.Round(r, 26), Ink.Fill(Palette.Haze));
            Sign.Draw(c, Sign.Lock, r.MidX, r.Top + 78, 84, SKColors.White);
        }).Spot(28, top, width - 56, Height - top - 28);
        _lockText.Place.Stretch(16, 12, 16, 130);
        cover.Put(_lockText);
        _lockButton = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        var lockPart = new SceneObject("Lock").Put(cover);
        lockPart.Place.Stretch();
        LockAnimator = LockBreak.Of(card.Object, "Lock");
        card.Put(
            Ui.Window(24, _chapterImage).Spot(28, 28, width - 56, pictureHeight),
            _chapterText.Spot(40, 38 + pictureHeight, width - 80, 40),
            _titleText.Spot(40, 76 + pictureHeight, width - 80, 56)
        );
        BadgeParent.Place.Pin(1, 1).At(-14, -10).Sized(0, 0);
        this.Put(card.Put(_mainContent, lockPart, BadgeParent)).Sized(width, Height);
        Object.Add(new LayoutElement { PreferredWidth = width, PreferredHeight = Height });
    }

    public AnimatorPresenter LockAnimator { get; }
    public SceneObject BadgeParent { get; } = new("Badge");
    public Observable<Unit> MainButtonObservable => _mainButton.Clicked;
    public Observable<Unit> LockButtonObservable => _lockButton.Clicked;

    public void Initialize(QuestGroupMaster group, bool isLock, string lockTitle)
    {
        (_chapterText.Text, _titleText.Text, _lockText.Text) = (group.ChapterTitle, group.Title, lockTitle);
        SetImage(_chapterImage, group.QuestListBGAssetName).Forget();
        SetContent(isLock);
    }

    public void SetContent(bool isLock)
    {
        _lockButton.Object.Active = isLock;
        _mainContent.Active = !isLock;
        _mainButton.Interactable = !isLock;
        _chapterImage.GrayOut = isLock ? new GrayOut(.95f, .9f) : GrayOut.Off;
    }

    public IReadOnlyList<SealIconPresenter> CreateSeals(int count)
    {
        var icons = new List<SealIconPresenter>();
        for (var i = 0; i < count; i++)
        {
            var frame = new SceneObject("SealIconFrame");
            frame.Place.Sized(SealSize, SealSize);
            _dropSealsParent.Put(frame);
            var icon = vInstantiate(_sealIconPrefab, frame).Get<SealIconPresenter>()!;
            icon.Place.LocalScale = new(SealSize / SealIconView.Size, SealSize / SealIconView.Size, 1);
            icons.Add(icon);
        }
        return icons;
    }

    public void SetSealNumText(int currentNum, int maxNum)
    {
        _sealPossessionObj.Active = maxNum > 0;
        _sealNumText.Text = $"{currentNum}/{maxNum}";
        _dropSealCompleteObj.Object.Active = currentNum == maxNum;
    }

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();
}
