/*
 * Builds the signs of the map in several shapes and switches them between open and locked. The
 * constructor lays a second, invisible button over the sign's own, and the factory methods add the
 * shape's parts, its size and the place of the lock. SetLockIcon decides which of the two buttons
 * takes taps, and each has its own observable, so that the presenter can act on one and explain
 * the lock on the other. A badge should be attached before Initialize, since only SetLockIcon
 * hides it.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.View.EventMap;

/// <summary>
/// A sign on an event's map: a round button, a stall, a board or a card. While it is closed, it is dull, with a lock and no badge.
/// </summary>
public sealed class ContentView : BaseView
{
    public const float CardWidth = 440;
    public const float RoundWidth = 128;

    static readonly SKColor _lockColor = new(186, 180, 208);

    readonly Sticker _lockIcon = Ui.Glyph(Sign.Lock, 56);
    readonly Label _titleLabel;
    readonly CustomButton _lockButton;
    /// <summary>
    /// The graphics that turn dull with the lock. Opening sets them to white, not to an earlier
    /// colour, so a graphic with a colour of its own would lose it.
    /// </summary>
    readonly Graphic[] _lockColorChangeImages;
    (Image Image, string Name)? _picture;

    ContentView(CustomButton button, Label titleLabel, params Graphic[] lockColorChangeImages)
    {
        (Button, _titleLabel, _lockColorChangeImages) = (button, titleLabel, lockColorChangeImages);
        // The image can't be seen, but it stretches over the sign, so that a tap anywhere on it
        // reaches the lock.
        _lockButton = Ui.Touchable(new Image { Color = SKColors.Transparent }.Placed(static p => p.Stretch()), CustomButton.SE_TYPE.LOCK);
        _lockButton.Put(_lockIcon).Named("Lock").Floating().Hidden();
        // Uses the name given to the lock button just above, so the two strings have to change
        // together.
        LockAnimator = LockBreak.Of(Object, "Lock");
        // The lock comes last, so that it lies above the sign's button.
        this.Put(button, _lockButton);
    }

    public CustomButton Button { get; }
    public AnimatorPresenter LockAnimator { get; }
    public BadgeContainerPresenter? BadgeContainer { get; private set; }
    public IReadOnlyList<RequiredItemView> RequiredItemViews { get; private init; } = [];
    public DialogStatusBonusView? StatusBonusView { get; private init; }
    public Observable<Unit> OnClickButtonAsObservable => Button.Clicked;
    public Observable<Unit> OnClickLockButtonAsObservable => _lockButton.Clicked;

    public static ContentView Round(string sign, string title = "", Act act = Act.Quiet)
    {
        var button = Ui.IconButton(sign, act, 84);
        var label = Caption(title);
        // The label is a child of the button, so a tap on the name counts as a tap on the sign.
        label.TakesHits = true;
        var view = new ContentView(button.Put(label), label).Wide(RoundWidth).High(84);
        // The lock covers the name too, so that a click on either says why.
        view._lockButton.Put(new Image { Color = SKColors.Transparent }.Placed(BelowButton));
        return view;
    }

    /// <summary>The name below a round button.</summary>
    public static Label Caption(string title) => Ui.Text(Type.OnPicture with { Size = 22 }, title).Placed(BelowButton);

    /// <summary>
    /// Shared by the name and the lock's extra tap area, which therefore cover the same spot.
    /// </summary>
    static void BelowButton(Place place) => place.Pin(.5f, 0).At(0, -34).Sized(132, 32);

    public static ContentView Stall(string sign, SKColor hue)
    {
        var (title, item) = (Ui.Text(Type.Small), new RequiredItemView());
        var picture = new Sticker((sign, hue, "stall"), (c, r) => c.Medal(r, hue, sign));
        picture.Place.Pin(.5f, 1).At(0, 32).Sized(80, 80);
        title.Place.Pin(.5f, 1).At(0, -56).Sized(160, 36);
        item.Place.Pin(.5f, 0).At(0, 12);
        var card = Ui.Card(picture, title, item).Placed(static p => p.Stretch());
        // There is a single item view, so of several costs or currencies a stall shows only the
        // first.
        return new ContentView(Ui.Touchable(card), title, card, picture) { RequiredItemViews = [item] }
            .LockedAt(30, 52, 36)
            .Wide(180)
            .High(140);
    }

    public static ContentView Board(string pictureName)
    {
        var (picture, title) = (new Image().Placed(static p => p.Stretch()), Ui.Text(Type.Great, align: TextAlign.MiddleLeft));
        picture.Put(title.Spot(52, 70, 440, 90));
        var view = new ContentView(Ui.Touchable(picture, CustomButton.SE_TYPE.DECIDE), title, picture)
            .LockedAt(-334, 72, 44)
            .Wide(780)
            .High(234);
        // Only kept here; OnStarted loads the picture.
        view._picture = (picture, pictureName);
        return view;
    }

    /// <summary>
    /// Such a card only informs: its button is off, and it has no tag that leads to the shop.
    /// </summary>
    public static ContentView Card(Component content, bool hasTitle = true) => Card(content, hasTitle, leadsOn: false, null);

    public static ContentView BuffCard()
    {
        var bonuses = new DialogStatusBonusView(isNarrow: true);
        return Card(bonuses, hasTitle: true, leadsOn: true, bonuses);
    }

    static ContentView Card(Component content, bool hasTitle, bool leadsOn, DialogStatusBonusView? bonuses)
    {
        var title = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
        var head = Ui.Row(title.Grow()).FillAcross();
        if (leadsOn)
            head.Put(Ui.Text(Type.Tag, "お店へ"));
        // The head is hidden rather than left out, because Initialize writes to the title on every
        // sign.
        head.Object.Active = hasTitle;
        var card = Ui.Card().Holding(Ui.Column(head, content).Gap(2), new Padding(24, 24, 12, 12));
        var button = Ui.Touchable(card);
        // SetLockIcon sets Interactable again whenever the lock changes, so a card that leads
        // nowhere is switched off through Enabled, which stays untouched.
        button.Enabled = leadsOn;
        // Only the width is fixed. The group lets the height follow the content, unlike in the
        // other shapes, which set both.
        return new ContentView(button, title, card) { StatusBonusView = bonuses }
            .LockedAt(40, 48)
            .With(new VerticalGroup())
            .Wide(CardWidth);
    }

    /// <summary>Moves the lock, so that it doesn't cover the name.</summary>
    ContentView LockedAt(float x, float y, float size = 56)
    {
        _lockIcon.Place.At(x, y).Sized(size, size);
        return this;
    }

    protected override void OnStarted()
    {
        // Only a board has a picture name; for the other shapes this is null and doesn't match.
        if (_picture is var (image, name))
            SetImage(image, name).Forget();
    }

    /// <summary>
    /// Stores the container as well as marking the button, since SetLockIcon needs it to hide the
    /// badge.
    /// </summary>
    public void SetBadge(BadgeContainerPresenter container) => Button.Marked(BadgeContainer = container);

    /// <param name="mapDisplayName">Null keeps the sign's own name.</param>
    public void Initialize(string? mapDisplayName, bool isLock)
    {
        // An empty name, unlike null, does replace the title.
        _titleLabel.Text = mapDisplayName ?? _titleLabel.Text;
        SetLockIcon(isLock);
    }

    public void SetLockIcon(bool isLock)
    {
        // The lock button and the sign's own button are switched in opposite directions, so only
        // one of them reacts at a time.
        _lockButton.Object.Active = isLock;
        BadgeContainer?.Object.Active = !isLock;
        Button.Interactable = !isLock;
        foreach (var image in _lockColorChangeImages)
            image.Color = isLock ? _lockColor : SKColors.White;
    }

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();

    public void SetActiveBuffList(bool isActive) => StatusBonusView?.Object.Active = isActive;

    public void SetActiveView(bool isActive) => Object.Active = isActive;

    /// <summary>Hides the item counts of a sign outside its period.</summary>
    public void TimeOutHideObject()
    {
        // Hides the outer object of each item. A later SetData switches on only the line inside
        // it, so the item stays hidden even when the presenter still fills it.
        foreach (var item in RequiredItemViews)
            item.Object.Active = false;
    }
}
