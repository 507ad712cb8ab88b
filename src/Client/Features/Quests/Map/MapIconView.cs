using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>A stop on the road: its name, its stars, and a lock while it is closed. The next to play is larger and has a label.</summary>
public sealed class MapIconView : BaseView
{
    const float Radius = 52;
    const float NextSize = 1.28f;

    /// <summary>Where the player's figure may be, from the middle of a stop: to its right, to its left, or on it.</summary>
    public static readonly Vector2[] FigurePlaces = [new(118, -36), new(-118, -36), new(0, 50)];

    readonly Sticker _face;
    readonly CustomButton _quest;
    readonly CustomButton _lock;
    readonly CustomButton _call;
    readonly Label _questName = Ui.Text(Type.Title with { Size = 36 });
    readonly Sticker _clear = ClearMark();
    readonly Label _nextArrowObj = Ui.Text(Type.Tag with { Size = 20, Color = Palette.Plum, Plate = Palette.Gold }, "次はここ！");
    readonly HorizontalGroup _missionIconRoot = Ui.Row();
    readonly SceneObject _unitParent = new("UnitParent");
    readonly SceneObject _guestParent = new("GuestParent");
    readonly SceneObject _reward = new("Reward");
    readonly SceneObject _rewardIconRoot = new("RewardIcon");
    readonly Sticker _infoIcon = Mark("map info", Palette.Dusk, Sign.Info);
    readonly float _radius;

    /// <param name="figurePlace">The index of the <see cref="FigurePlaces"/> where the figure hides the least.</param>
    public MapIconView(bool isBoss, int figurePlace = 0)
    {
        _radius = isBoss ? Radius * 1.4f : Radius;
        _face = Circle(_radius);
        _quest = Ui.Touchable(_face, CustomButton.SE_TYPE.DECIDE);
        // A boss is in the middle of its stop, so the name goes below its feet.
        if (isBoss)
            _questName.Place.At(0, -_radius * .5f).Sized(_radius * 1.4f, 42);
        else
            _questName.Place.Stretch(10, 10, 10, 10);
        _face.Put(_questName);

        var cover = Circle(_radius);
        Paint(cover, Palette.Haze, Palette.Haze.Deep(.25f), isBoss ? 34 : 44, isBoss ? _radius * .62f : 0);
        _lock = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        // A press on the boss counts for its stop.
        if (isBoss)
            foreach (var part in (Sticker[])[_face, cover])
                part.Put(
                    new Image { Color = SKColors.Transparent }.Placed(p => p.At(0, _radius * 1.15f).Sized(_radius * 2, _radius * 2.3f))
                );
        var lockPart = new SceneObject("Lock").Put(cover);
        LockAnimator = LockBreak.Of(Object, "Lock");

        BadgeParent = new SceneObject("Badge");
        // Keep the badge clear of a boss on the stop, and of the player's figure beside it.
        BadgeParent.Place.At(isBoss && figurePlace == 0 ? -_radius - 24 : _radius + 24, _radius * (isBoss ? 1.5f : .7f)).Sized(0, 0);
        _clear.Place.At(isBoss ? _radius : -_radius * .74f, isBoss ? -_radius * .5f : _radius * .74f);
        _missionIconRoot.Spacing = -4;
        _missionIconRoot.Place.At(0, -_radius - 16).Sized(200, 36);
        var figure = FigurePlaces[figurePlace];
        _unitParent.Place.At(figure.X, figure.Y).Sized(0, 0);
        _guestParent.Place.At(0, -_radius * .04f).Sized(0, 0);
        _rewardIconRoot.Place.At(_radius + 48, -_radius * .3f).Sized(84, 84);
        _infoIcon.Place.At(_radius + 84, 40 - _radius * .3f);
        _reward.Put(_rewardIconRoot, _infoIcon).Place.Sized(0, 0);
        // On the edge, the label hides neither the stop's name nor the next stop. A boss fills everything above it, up to the buttons.
        _nextArrowObj.Place.At(0, isBoss ? -_radius - 56 : _radius + 2).Sized(112, 30);
        _call = Ui.Touchable(_nextArrowObj, CustomButton.SE_TYPE.DECIDE);
        this.Put(_face, lockPart, _guestParent, _missionIconRoot, _reward, _unitParent, _clear, BadgeParent, _nextArrowObj)
            .Sized(_radius * 2, _radius * 2);
        // Some figures hold things that would cover the stop's name.
        if (!isBoss && figure.X != 0)
            _unitParent.SiblingIndex = 0;
        _nextArrowObj.Bobbing();
    }

    public AnimatorPresenter LockAnimator { get; }
    public SceneObject BadgeParent { get; }
    public Observable<Unit> QuestButtonObservable => _quest.Clicked.Merge(_call.Clicked);
    public Observable<Unit> LockButtonObservable => _lock.Clicked;

    /// <summary>Marks something that has been won.</summary>
    public static Sticker ClearMark() => Mark("map clear", Palette.MintDeep, Sign.Check);

    static Sticker Mark(string name, SKColor hue, string sign) =>
        new Sticker(name, (c, r) => c.Medal(r, hue, sign)) { TakesHits = false }.Sized(44, 44);

    static Sticker Circle(float radius) => new Sticker("map-icon", static (_, _) => { }).Sized(radius * 2, radius * 2);

    static void Paint(Sticker face, SKColor light, SKColor deep, float lockSize = 0, float lockBelow = 0) =>
        face.Show((light, deep, lockSize, "map-icon"), (c, r) =>
        {
            c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, light, deep), 8);
            if (lockBelow > 0)
                c.Sticker(Shape.Circle(r.MidX, r.MidY + lockBelow, lockSize * .75f), Ink.Fill(Palette.Plum), 5, 2);
            if (lockSize > 0)
                Sign.Draw(c, Sign.Lock, r.MidX, r.MidY + lockBelow, lockSize, SKColors.White);
        });

    /// <param name="type">0 for an ordinary quest.</param>
    /// <param name="isClearLimit">Whether nothing is left to do here for now.</param>
    public void SetContent(int type, string questName, bool isLock, bool isClear, bool isEX, bool isSP, bool isClearLimit, bool isEXBoss)
    {
        _questName.Text = questName;
        var isOrdinary = type == 0 && !isSP;
        SetLockIcon(isLock && !isEXBoss, isOrdinary && !isClear && !isEXBoss);
        _rewardIconRoot.Active = false;
        _infoIcon.Object.Active = false;
        _clear.Object.Active = isClear && (isEXBoss || type == 0 || isSP || isEX);
        if (isClear)
            Paint(_face, isOrdinary && isClearLimit ? Palette.Dusk : Element.Blue.Hue(), Palette.Night);
        else
            Paint(_face, Palette.Coral, Palette.CoralDeep);
    }

    public void SetLockIcon(bool isLock, bool isNew)
    {
        _lock.Object.Active = isLock;
        _questName.Object.Active = !isLock;
        _quest.Interactable = !isLock;
        var isNext = !isLock && isNew;
        _nextArrowObj.Object.Active = isNext;
        _missionIconRoot.Object.Active = !isLock;
        var size = isNext ? NextSize : 1;
        Place.LocalScale = new Vector3(size);
        // The figure has the same size at every stop.
        _unitParent.Place.LocalScale = new Vector3(1 / size);
    }

    /// <summary>Shows the name, which is visible around the breaking lock.</summary>
    public void BeginLockBreak()
    {
        _questName.Object.Active = true;
        PlayLockBreakSE();
    }

    /// <summary>Removes the lock. A stop that is the next to play grows to its size.</summary>
    public void EndLockBreak(bool isNew)
    {
        SetLockIcon(false, isNew);
        var size = Place.LocalScale.X;
        Place.LocalScale = Vector3.One;
        this.ScaleTo(size, .3f).Ease(Ease.OutBack);
    }

    public void CreateMissionIcon(bool isClear) => _missionIconRoot.Put(Ui.Stars(isClear ? 1 : 0, 1, 34));

    /// <summary>Moves the player's figure here.</summary>
    public void SetSDObject(SceneObject? sdObject)
    {
        if (sdObject is not null)
            MoveFigure(sdObject, _unitParent);
    }

    /// <summary>Moves the player's figure to a place on the map.</summary>
    public static void MoveFigure(SceneObject figure, SceneObject place)
    {
        figure.Active = true;
        figure.SetParent(place);
        figure.Place.LocalPosition = Vector3.Zero;
    }

    /// <summary>Shows the figure that waits here.</summary>
    public async Task ShowGuest(string assetName)
    {
        if (
            !await CheckAsset<ObjectTemplate>(assetName, Gone)
            || await LoadSpriteAnimationAsset(assetName, Gone) is not { } template
            || IsGone
        )
            return;
        var guest = vInstantiate(template, _guestParent);
        guest.Place.LocalScale = new(-.86f, .86f, 1);
        var chip = guest.Add(new ChipController());
        chip.Initialize();
        chip.Play("wait", loop: true);
    }

    /// <summary>Creates the icon of a reward, which replaces the previous one.</summary>
    public SceneObject CreateItemIcon(ObjectTemplate template, bool isAttention)
    {
        _rewardIconRoot.DestroyAllChildren();
        _rewardIconRoot.Active = true;
        _infoIcon.Object.Active = isAttention;
        var icon = vInstantiate(template, _rewardIconRoot);
        icon.Place.Sized(84, 84);
        return icon;
    }

    /// <summary>Shows the limit breaks of the reward's seal. A first reward only has a check mark once it has been received.</summary>
    public SealIconLimitBreakView? CreateLimitBreakView(bool isInitialReward, bool hasReceivedInitialReward)
    {
        if (isInitialReward)
        {
            if (hasReceivedInitialReward)
                _rewardIconRoot.Put(Ui.Glyph(Sign.Check, 32).Placed(static p => p.At(30, -30)));
            return null;
        }
        var marks = new SealIconLimitBreakView(18);
        marks.Place.At(0, -52);
        _rewardIconRoot.Put(marks);
        return marks;
    }

    /// <summary>Under a cloud, the stop takes no taps, and its boss, its reward and its badge are hidden.</summary>
    public void UpdateLockButtonActive(bool isActive) =>
        _lock.Interactable = _guestParent.Active = _reward.Active = BadgeParent.Active = isActive;

    void PlayLockBreakSE() => this.PlaySound("unlock").Forget();
}
