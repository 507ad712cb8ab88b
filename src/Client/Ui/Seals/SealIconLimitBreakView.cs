/*
 * Shows limit breaks in one of two groups that lie in the same place: a row of marks, or a star
 * with a count. The constructor builds both, and Initialize picks one from the seal's extra count
 * and fills in its values. PlayGained animates what is already there, so Initialize should have
 * set the new count first.
 */
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The number of a seal's limit breaks: four marks, and beyond them a star with a number.</summary>
public sealed class SealIconLimitBreakView : BaseView
{
    public const int ICONS_COUNT = 4;

    /// <summary>
    /// Index 0 is the pale mark and index 1 the gold one.
    /// </summary>
    static readonly SpriteRow _marks = new(2, 32, 32, static (c, r, i) =>
        c.Sticker(Shape.Svg("M0-16L12 0L0 16L-12 0Z").At(r.MidX, r.MidY, .74f), Ink.Fill(i == 1 ? Palette.Gold : Palette.Haze), 4, 1)
    );

    readonly Image[] _limitBreakIcons = [.. Enumerable.Range(0, ICONS_COUNT).Select(_ => new Image { TakesHits = false })];
    readonly HorizontalGroup _iconsObject = Ui.Row().Named("Icons");
    readonly HorizontalGroup _starObject = Ui.Row().Gap(2).Named("Extra");
    readonly Label _startCountText = Ui.Text(Type.OnPicture with { Color = Palette.Gold });

    /// <param name="size">The size of each mark.</param>
    public SealIconLimitBreakView(float size = 24)
    {
        _iconsObject.Spacing = 0;
        foreach (var icon in _limitBreakIcons)
            _iconsObject.Put(icon.Sized(size, size));
        _iconsObject.Place.Stretch();
        _startCountText.FontSize = size * 1.1f;
        _starObject.Put(Ui.Stars(1, 1, size).Wide(size).High(size), _startCountText).Place.Stretch();
        this.Put(_iconsObject, _starObject.Hidden()).Sized(size * ICONS_COUNT, size);
    }

    /// <summary>
    /// An owner can give other pictures when it creates the view. They are first used in
    /// Initialize, so setting them after the constructor is in time.
    /// </summary>
    public Sprite OnSprite { get; init; } = _marks[1];
    public Sprite OffSprite { get; init; } = _marks[0];

    public void Initialize(SealDTO? seal)
    {
        // Null leaves the marks as they were.
        if (seal is null)
            return;
        // One extra is enough to swap the marks for the star: an extra count of 3 shows "+3". With
        // no extra and a LimitBreakCount of 2, the first two marks are gold and the other two
        // pale.
        var extra = seal.GetExLimitBreakCount();
        (_iconsObject.Object.Active, _starObject.Object.Active) = (extra < 1, extra >= 1);
        _startCountText.Text = $"+{extra}";
        for (var i = 0; i < ICONS_COUNT; i++)
            _limitBreakIcons[i].Sprite = i < seal.LimitBreakCount ? OnSprite : OffSprite;
    }

    /// <summary>Makes the mark of the latest limit break fall into its place.</summary>
    public void PlayGained(int limitBreakCount) =>
        _ = limitBreakCount is >= 1 and <= ICONS_COUNT ? _limitBreakIcons[limitBreakCount - 1].Fall(.3f) : _startCountText.Fall(.3f);

    public void SetActive(bool isActive) => Object.Active = isActive;
}
