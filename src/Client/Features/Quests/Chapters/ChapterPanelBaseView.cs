/*
 * Builds a chapter card whose height follows from its width and its grid of seals. Content and
 * lock cover share the lower part, and SetContent switches between them. The presenter calls
 * Initialize, adds seals and their count, and, for a chapter that has just been unlocked, runs
 * LockAnimator before it calls SetContent(false). Subclasses choose the size and colour, and can
 * add to Card.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.MainQuestList;

/// <summary>A card of the chapter list: picture and name, the featured seals, and how many of them the player has.</summary>
public abstract class ChapterPanelBaseView : BaseView
{
    const string LockPressed = "LockPressed";
    const float Edge = 28;
    const float SealGap = 8;
    const float CountHeight = 48;

    readonly Image _chapterImage = new() { TakesHits = false };
    readonly Image _chapterTitleImage = new() { TakesHits = false };
    readonly Sticker _titlePlate;
    readonly Label _chapterText;
    readonly SceneObject _mainContent = Ui.Layer("Content");
    readonly GridGroup _dropSealsParent;
    readonly Label _sealNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleRight);
    readonly HorizontalGroup _sealPossessionObj;
    readonly Badge _dropSealCompleteObj = Ui.Badge("コンプリート");
    readonly CustomButton _mainButton;
    readonly CustomButton _lockButton;
    readonly Label _lockText = Ui.Text(Type.OnPicture with { Size = 26, Wrap = true, LineSpacing = 8 });
    /// <summary>
    /// Turns the object named "Padlock", a name given in Cover, so the two must stay the same. The
    /// last key returns it to 0.
    /// </summary>
    readonly ClipPlayer _lockButtonController = new(
        new Clip(LockPressed, .4f).Rotation("Padlock", (0, 0), (.08f, 14), (.18f, -12), (.28f, 7), (.4f, 0))
    );
    readonly float _sealSize;

    /// <param name="hue">The colour of the plate with the chapter's number.</param>
    protected ChapterPanelBaseView(float width, int sealColumns, int sealRows, SKColor hue)
    {
        // The picture is 16:9 and the title 16:3. A width of 400 leaves 344 inside, so they are
        // 193.5 and 64.5 high.
        var inner = width - 2 * Edge;
        var (pictureHeight, titleHeight) = (inner * 9 / 16, inner * 3 / 16);
        // Solves for the size at which the columns and the gaps between them fill the width. One
        // gap is added first because the last column has none after it: for 344 and three columns,
        // 336 / 3 - 8 = 104, and 3 * 104 + 2 * 8 = 328.
        _sealSize = (inner - 16 + SealGap) / sealColumns - SealGap;
        var (titleTop, sealsHeight) = (Edge + pictureHeight + 24, sealRows * (_sealSize + SealGap));
        var sealsTop = titleTop + titleHeight + 8;
        // For a width of 400 and one row of three seals, sealsTop is 318 and the height is 318 +
        // 112 + 48 + 28 = 506.
        var height = sealsTop + sealsHeight + CountHeight + Edge;

        // The picture is a wide banner with a border of its own. Its right end, with the figure, fills the window.
        var zoom = pictureHeight / 200;
        // The image is 240 units high in a window of 200 and shifted 20 to the right, so 20 units
        // are cut off at the top, bottom and right.
        _chapterImage.Place.Pin(1, .5f).At(20 * zoom, 0).Sized(800 * zoom, 240 * zoom);
        _chapterText = Ui.Text(Type.Tag with { Size = 26, Plate = hue }, "", TextAlign.MiddleLeft);
        // The title's letters are white, so they need a dark background.
        _titlePlate = new(
            (hue, "chapter-title"),
            (c, r) => c.DrawPath(Shape.Round(r.Grow(-8), 18), Ink.Across(r with { Right = r.Right - 48 }, hue, hue.Fade(.6f), hue.Fade(0))),
            0
        );
        _chapterTitleImage.Place.Stretch(12, 0, -12, 0);
        _dropSealsParent = Ui.Grid(sealColumns, _sealSize, _sealSize, SealGap).Aligned(LayoutAlign.UpperLeft);
        _sealPossessionObj = Ui.Row(Ui.Text(Type.Caption, "見つけた"), _dropSealCompleteObj, Ui.Spacer(), _sealNumText).Gap(8);
        _mainContent.Put(
            _dropSealsParent.Spot(Edge + 8, sealsTop, inner - 16, sealsHeight),
            _sealPossessionObj.Spot(Edge + 12, sealsTop + sealsHeight, inner - 24, CountHeight)
        );

        Card = new Panel().Sized(width, height);
        _mainButton = Ui.Touchable(Card, CustomButton.SE_TYPE.DECIDE);
        // Covers the seals and their count but not the picture or title, so a locked chapter can
        // still be recognised.
        var cover = Cover().Spot(Edge, sealsTop, inner, height - sealsTop - Edge);
        _lockButton = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        // Reports the press itself, apart from the click of _lockButton, so the padlock can shake
        // as soon as it is touched.
        LockButtonDownObservable = PointerTrigger.Of(cover.Object).WentDown.AsUnitObservable();
        // "Lock" is also the name of the layer added below.
        LockAnimator = LockBreak.Of(Card.Object, "Lock");
        Card.Put(
            Ui.Window(24, _chapterImage).Spot(Edge, Edge, inner, pictureHeight),
            _chapterText.Spot(Edge + 24, Edge + pictureHeight - 20, inner - 48, 40),
            _titlePlate.Put(_chapterTitleImage).Spot(Edge, titleTop, inner, titleHeight),
            _mainContent,
            Ui.Layer("Lock", cover)
        );
    }

    protected Panel Card { get; }

    public AnimatorPresenter LockAnimator { get; }
    public Observable<Unit> MainButtonObservable => _mainButton.Clicked;
    public Observable<Unit> LockButtonObservable => _lockButton.Clicked;
    public Observable<Unit> LockButtonDownObservable { get; }

    Sticker Cover()
    {
        var cover = new Sticker("chapter-cover", static (c, r) => c.DrawPath(Shape.Round(r, 26), Ink.Fill(Palette.Haze)));
        var padlock = Ui.Glyph(Sign.Lock, 52, SKColors.White).Named("Padlock");
        padlock.Place.At(0, 38);
        _lockText.Place.At(0, -32).Sized(316, 84);
        return cover.With(_lockButtonController).Put(padlock, _lockText);
    }

    public void SetBadge(BadgePresenter badge) => Card.Marked(badge);

    /// <summary>
    /// The presenter passes isLock as true for a chapter that has just been unlocked too, so the
    /// cover is there to be broken.
    /// </summary>
    public void Initialize(QuestGroupMaster group, bool isLock, string lockText)
    {
        (_chapterText.Text, _lockText.Text) = (group.ChapterTitle, lockText);
        SetImage(_chapterTitleImage, group.QuestListTitleAssetName).Forget();
        SetImage(_chapterImage, group.QuestListBGAssetName).Forget();
        SetContent(isLock);
    }

    /// <summary>
    /// The lock button and the main button are never usable together. Initialize calls this as
    /// well, so an override also takes effect on the first display.
    /// </summary>
    public virtual void SetContent(bool isLock)
    {
        _lockButton.Object.Active = isLock;
        _mainContent.Active = !isLock;
        _mainButton.Interactable = !isLock;
        _chapterImage.GrayOut = isLock ? GrayOut.Embossed : GrayOut.Off;
    }

    protected void SetTitleActive(bool isActive) => _titlePlate.Object.Active = isActive;

    public IReadOnlyList<SealIconPresenter> CreateSeals(int count) => [.. Enumerable.Range(0, count).Select(_ => CreateSeal())];

    SealIconPresenter CreateSeal()
    {
        // The grid places and sizes the frame, while the icon inside it is scaled from its own
        // size to _sealSize.
        var frame = new SceneObject("SealIconFrame");
        _dropSealsParent.Put(frame);
        return ObjectTemplate.Of<SealIconPresenter>().Copy<SealIconPresenter>(frame).Shown(SealIconView.Size, _sealSize);
    }

    public void SetSealNumText(int currentNum, int maxNum)
    {
        // Without seals the whole line is hidden; otherwise 0/0 would show as complete. With 3/5
        // the badge is off, and with 5/5 it is on.
        _sealPossessionObj.Object.Active = maxNum > 0;
        _sealNumText.Text = $"{currentNum}/{maxNum}";
        _dropSealCompleteObj.Object.Active = currentNum == maxNum;
    }

    /// <summary>Shakes the padlock when it is pressed.</summary>
    public void PlayLockAnimation() => _lockButtonController.Play(LockPressed);

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();
}
