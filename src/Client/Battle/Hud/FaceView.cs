/*
 * Draws a unit's face with its HP gauge, arrows, glow and note, and holds the row of special
 * abilities that a press opens. Initialize resets everything for a unit, loads its picture and
 * then activates the parent slot. After that, what is visible follows from three things: whether
 * the unit lives, whether an ability is available and whether the row is open. The arrows and the
 * row are never shown together.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Data.Container;

namespace Tarvo.View.Battle;

/// <summary>A unit's face and HP. It glows as soon as a special ability can be used.</summary>
public sealed class FaceView : BaseView
{
    public const float Size = 144;

    static readonly SKColorF _enableArrowIconColor = new(1, 1, 1);
    static readonly SKColorF _disableArrowIconColor = new(.5f, .5f, .5f);

    readonly Drag _drag = new();
    readonly IconFrame _frame = new(null, Rarity.SR);
    readonly SceneObject _body = new("Body");
    readonly SceneObject _arrowParentsObject = new("Arrows");
    readonly SceneObject _particleObject = new("Glow");
    /// <summary>
    /// A fixed stock of three. _arrowImages holds those that the current unit uses, in the order of
    /// its abilities.
    /// </summary>
    readonly Sticker[] _specialAbilityArrowImages = [.. Enumerable.Range(0, 3).Select(static _ => Arrow())];
    readonly Label _noteText = Ui.Text(Type.Tag with { Size = 20 });
    Sticker[] _arrowImages = [];
    /// <summary>
    /// Remembered so that ShowInfos can bring the arrows back when the row closes.
    /// </summary>
    bool _isSpecialAbilityAvailable;
    bool _isAlive = true;

    public FaceView()
    {
        Place.Sized(Size, Size);
        var glow = new Sticker(
            "battle face glow",
            static (c, r) => c.DrawPath(Shape.Round(r.Grow(14), 38), Ink.Fill(Palette.Gold.Fade(.8f))),
            20
        );
        glow.Place.Stretch();
        _frame.Place.Stretch();
        _frame.PictureImage.Enabled = true;
        _particleObject.Place.Stretch();
        _particleObject.Put(glow);
        _arrowParentsObject.Place.Pin(.5f, 1).At(0, 14).Sized(Size, 28);
        // Places the arrows at -36, 0 and 36, around the face's middle.
        for (var i = 0; i < 3; i++)
            _arrowParentsObject.Put(_specialAbilityArrowImages[i].Placed(p => p.At((i - 1) * 36, 0)));
        HPGauge.Place.Pin(.5f, 0).At(0, -28);
        SpecialAbilityInfos.Place.Pin(.5f, 1).At(0, 24);
        // Replaces the pivot from Pin with the bottom edge, so that the row extends upwards from
        // above the face.
        SpecialAbilityInfos.Place.Pivot = new Vector2(.5f, 0);
        _body.Place.Stretch();
        _noteText.Place.Pin(.5f, 0).At(0, -8).Sized(Size + 8, 30);
        _body.Put(_particleObject, _frame, _arrowParentsObject, _noteText);
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Add(new PointerTrigger());
        Object.Add(new DragTrigger());
        Object.Add(_drag);
        // The gauge and the abilities stay outside "Body", so the press and the turn don't scale
        // or rotate them.
        Object.Put(_body, HPGauge, SpecialAbilityInfos);
        (_particleObject.Active, _arrowParentsObject.Active, SpecialAbilityInfos.Object.Active) = (false, false, false);
        // "PointerDown" has no next state and stays at .94, which is where "PointerUP" begins. A
        // change of unit turns the body to 90 degrees, holds it edge-on while the unit is
        // replaced, and goes on from -90 to 0, so that the swap isn't seen.
        Animator = new Animator(
            AnimatorGraph.Of(
                new AnimatorState("Wait", new Clip("Wait", 0).Scale("Body", (0, 1))),
                new AnimatorState("PointerDown", new Clip("Down", .08f).Scale("Body", (0, 1), (.08f, .94f))),
                new AnimatorState("PointerUP", new Clip("Up", .15f).Scale("Body", (0, .94f), (.08f, 1.04f), (.15f, 1)), "Wait"),
                new AnimatorState("FaceRefreshStart", Turn("Start", 0, 90), "FaceRefreshWait"),
                new AnimatorState("FaceRefreshWait", new Clip("Edge", 0).Turn("Body", (0, 90))),
                new AnimatorState("FaceRefreshEnd", Turn("End", -90, 0), "Wait")
            )
        );
        this.With(Animator);
    }

    static Clip Turn(string name, float from, float to) => new Clip(name, .18f).Turn("Body", (0, from), (.18f, to));

    static Sticker Arrow() =>
        new Sticker(
            "battle arrow",
            static (c, r) => c.Sticker(Shape.Svg("M0-10L13 8H-13Z").At(r.MidX, r.MidY), Ink.Fill(Palette.Gold), 5, 2),
            10
        ).Sized(28, 24);

    /// <summary>How far a row of several abilities moves to the right, so that a face at the screen's edge shows them all.</summary>
    public float RowShift { get; set; }

    public Animator Animator { get; }
    public UnitHPGaugeView HPGauge { get; } = new(Size, 14, hasElement: false);
    public SpecialAbilityInfosView SpecialAbilityInfos { get; } = new();
    public Observable<PointerEvent> OnDragAsObservable => _drag.OnDragAsObservable;
    public Observable<PointerEvent> OnEndDragAsObservable => _drag.OnEndDragAsObservable;

    public Vector2 GetWorldPosition(Vector2 screenPosition)
    {
        var at = _drag.GetWorldPosition(new(screenPosition, 0));
        return new(at.X, at.Y);
    }

    /// <summary>
    /// Needs a parent, which it activates last, so that a slot hidden until then appears only after
    /// the load. The glow and the note start empty and are filled by the presenter's later updates.
    /// </summary>
    public async Task Initialize(string assetPath, UnitEnum.ELEMENT element, int spAbilityCount)
    {
        _isAlive = true;
        SpecialAbilityInfos.Object.Active = false;
        _frame.Rarity = assetPath.Contains("_ace") ? Rarity.UR : Rarity.SR;
        _frame.Element = element.ToArt();
        _arrowImages = SpecialAbilityPlaces.Taken(_specialAbilityArrowImages, spAbilityCount);
        // A single ability stays centred; only a row of two or more uses RowShift.
        SpecialAbilityInfos.Place.At(spAbilityCount > 1 ? RowShift : 0, 24);
        SetActiveSpecialArrows();
        SetAvailableObject(false);
        SetNote("");
        await LoadAsset(assetPath);
        SetDisposable();
        Object.Parent!.Active = true;
    }

    void SetActiveSpecialArrows()
    {
        foreach (var arrow in _specialAbilityArrowImages)
            arrow.Object.Active = _arrowImages.Contains(arrow);
    }

    public void UpdateArrow(int index, bool isAvailable)
    {
        // An index without an arrow is logged and skipped, so the remaining updates go on.
        if (index >= _arrowImages.Length)
            Log.Error("奥義の個数と発動可能表示の個数が合致していません");
        else
            _arrowImages[index].Color = isAvailable ? _enableArrowIconColor : _disableArrowIconColor;
    }

    public Task LoadAsset(string assetPath) => SetImage(_frame.PictureImage, assetPath, isDefault: true);

    public void SetAvailableObject(bool isActive)
    {
        _isSpecialAbilityAvailable = isActive;
        // While the row is open, the arrows stay hidden and only the flag changes. The glow isn't
        // tied to the row and follows at once.
        if (!SpecialAbilityInfos.Object.ActiveSelf)
            _arrowParentsObject.Active = isActive && _isAlive;
        _particleObject.Active = isActive && _isAlive;
    }

    /// <summary>Shows how to use the ability, or why it isn't ready yet.</summary>
    public void SetNote(string note) => _noteText.Text = note;

    public void OnIsAlive(bool isAlive)
    {
        _isAlive = isAlive;
        _frame.GrayOut = isAlive ? GrayOut.Off : GrayOut.On;
        _noteText.Object.Active = isAlive;
        // A revival doesn't undo this by itself: the arrows and the glow return with the next
        // SetAvailableObject, and the row with the next press.
        if (!isAlive)
            _arrowParentsObject.Active = _particleObject.Active = SpecialAbilityInfos.Object.Active = false;
    }

    public void PointerDown() => ShowInfos(true);

    public void PointerUp() => ShowInfos(false);

    void ShowInfos(bool isShown)
    {
        // A dead unit's row and arrows are already hidden, and neither a press nor a release may
        // show them again.
        if (!_isAlive)
            return;
        SpecialAbilityInfos.Object.Active = isShown;
        _arrowParentsObject.Active = !isShown && _isSpecialAbilityAvailable;
    }
}
