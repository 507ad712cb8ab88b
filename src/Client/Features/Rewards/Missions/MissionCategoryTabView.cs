/*
 * Draws a category tab: a toggle with a name, badge and check mark, under a transparent button
 * that carries the lock. The toggle belongs to a group supplied by the caller, and the marks start
 * hidden until the setters show them. SetArt is optional and changes the layout before it loads
 * the picture.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A tab with a badge for available rewards, and a lock over it until it is unlocked.</summary>
public sealed class MissionCategoryTabView : BaseView
{
    public const float Width = 280;
    public const float Height = 68;
    const float ArtSize = 104;

    readonly CustomToggle _toggle = Ui.Tab("");
    readonly Label _nameText;
    readonly Badge _attention = Ui.Badge("！");
    readonly Sticker _lockMark = Ui.Glyph(Sign.Lock, 32);
    readonly Sticker _doneMark = Ui.Glyph(Sign.Check, 28);
    /// <summary>
    /// Transparent but touchable: while active it catches the taps meant for the toggle.
    /// </summary>
    readonly CustomButton _lockButton = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.CANCEL);

    public MissionCategoryTabView()
    {
        // The toggle brings its own label, which is looked up here so that the name can be changed
        // later.
        _nameText = _toggle.Object.GetInChildren<Label>(inactive: true)!;
        _toggle.Place.Stretch();
        _lockButton.Place.Stretch();
        _lockMark.Place.Pin(0, .5f).At(18, 0);
        _doneMark.Place.Pin(0, .5f).At(20, 0);
        _toggle.Badged(_attention.Hidden()).Put(_doneMark.Hidden());
        this.Put(_toggle, _lockButton.Named("Lock").Put(_lockMark).Hidden()).Sized(Width, Height).Wide(Width).High(Height);
    }

    public Observable<bool> ToggleObservable => _toggle.Changed;
    public Observable<Unit> LockButtonObservable => _lockButton.Clicked;

    public void Initialize(string name, ToggleGroup group, bool isOn)
    {
        _nameText.Text = _toggle.Object.Name = name;
        // No event is sent for the initial state, so the owner has to load the default category
        // itself.
        _toggle.SetWithoutNotify(isOn);
        _toggle.Group = group;
    }

    /// <summary>Makes the tab higher, with a picture of its own beside its name.</summary>
    public async Task SetArt(string assetName)
    {
        // The height and the text margin change before loading, so the tab keeps the taller layout
        // even if there is no picture.
        this.High(ArtSize);
        _nameText.Place.Stretch(ArtSize - 8, 0, 14, 0);
        if (await LoadPrefabAsset(assetName, Gone) is not { } template || IsGone)
            return;
        var room = new SceneObject("Art");
        room.Place.Pin(0, .5f).Sized(ArtSize, ArtSize).At(-6, 0);
        _toggle.Put(room);
        var art = vInstantiate(template, room).Place;
        // Fits the longer side into 104: a picture of 208 x 130 gets the scale .5 and becomes 104
        // x 65. The lower limit of 1 prevents a division by zero.
        var scale = ArtSize / Math.Max(1, Math.Max(art.Size.X, art.Size.Y));
        art.LocalScale = new(scale, scale, 1);
    }

    public void SetAttention(bool isOn) => _attention.Object.Active = isOn;

    public void SetDone(bool isDone) => _doneMark.Object.Active = isDone;

    public void SetLock(bool isLock) => _lockButton.Object.Active = isLock;

    public void SetToggleOn(bool isOn) => _toggle.IsOn = isOn;

    /// <summary>The lock shakes, grows and disappears.</summary>
    public Task PlayOpen()
    {
        const string tabOpen = "TabOpen";
        var clip = new Clip(tabOpen, .6f)
            .Rotation("", (0, 0), (.08f, 16), (.16f, -16), (.24f, 16), (.32f, 0))
            .Scale("", (0, 1), (.32f, 1.2f), (.6f, 2.2f))
            .Alpha("", (.32f, 1), (.6f, 0));
        var player = _lockMark.Object.Add(new ClipPlayer(clip) { Unscaled = true });
        this.PlaySound("peel").Forget();
        player.Play();
        return Wait.While(() => player.IsPlaying, Gone);
    }
}
