/*
 * Draws a slot's stand and shows either a plus or the unit's animated figure on it. SetUnit
 * switches between the two at once and then loads the figure; each new unit replaces the
 * cancellation token, so that an older load which ends late is dropped. PlayMotion waits for the
 * load through _beforeLoadAsset, so it may be called right after SetUnit. The glow of the selected
 * slot is switched separately.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>A stand with a unit's figure on it, or with a plus if the slot is empty.</summary>
public sealed class PerkUnitParentView : BaseView
{
    const float Height = 344;
    const float FeetY = 52;
    const float FigureScale = 1.3f;

    readonly SceneObject _sdParent = new("Figure");
    readonly CanvasGroup _appearing = new();
    readonly Sticker _positionTarget = new Sticker("perk place", DrawPlus).Sized(112, 112);
    readonly SceneObject _selectParticle;
    UnitDTO? _unit;
    ChipController? _chipController;
    /// <summary>
    /// True from the moment a unit is set until its load has ended, with or without a figure.
    /// </summary>
    bool _beforeLoadAsset;
    CancellationTokenSource? _cancellationTokenSource;

    public PerkUnitParentView()
    {
        var sparks = new ParticleSystem(
            new()
            {
                Burst = 4,
                Rate = 12,
                Loops = true,
                Life = 1.3f,
                Speed = 170,
                Spread = 10,
                Gravity = 0,
                Area = new(240, 20),
                Colors = [Palette.Gold, SKColors.White],
                Shape = PerkLooks.Spark,
            }
        );
        _selectParticle = new SceneObject("Selected") { Active = false }.Put(
            new Sticker("perk beam", DrawBeam, 0).Sized(280, 300).Placed(static p => p.At(0, 150)),
            new Sticker("perk ring", static (c, r) => DrawStand(c, r, Palette.Coral)).Sized(272, 68),
            sparks
        );
        _sdParent.Place.LocalScale = new(FigureScale, FigureScale, 1);
        _positionTarget.Place.At(0, 116);
        var feet = new SceneObject("Feet").Put(
            _selectParticle,
            new Sticker("perk stand", static (c, r) => DrawStand(c, r, Palette.Gold)).Sized(232, 48),
            _positionTarget,
            _appearing.Put(_sdParent)
        );
        // The anchor has no size and sits 52 above the bottom centre, so the stand, the glow, the
        // plus and the figure are all placed relative to the feet.
        feet.Place.Pin(.5f, 0).At(0, FeetY).Sized(0, 0);
        this.With(new Image { Color = SKColors.Transparent }).Put(feet).Sized(PerkGrantMainView.SlotWidth, Height);
    }

    /// <summary>The last call counts, whichever figure is loaded first.</summary>
    public async Task SetUnit(UnitDTO? unit)
    {
        (_positionTarget.Object.Active, _appearing.Object.Active) = (unit is null, unit is not null);
        // The same unit keeps its figure, and a load still running for it goes on. A first call
        // with null ends here too, since the slot was already empty.
        if (unit?.Id == _unit?.Id)
            return;
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        _sdParent.DestroyAllChildren();
        // Two units with the same code use the same figure, so its asset is kept for the next
        // load. The old figure is destroyed first, as it uses the asset.
        if (_unit is { } before && before.UnitCode != unit?.UnitCode)
            ReleaseSpriteAnimationAsset(before.UnitMaster.SDName);
        (_unit, _chipController, _beforeLoadAsset) = (unit, null, unit is not null);
        if (unit is null)
            return;
        var template = await LoadSpriteAnimationAsset(unit.UnitMaster.SDName, token);
        // A newer call has taken over the fields during the wait, so this one must not touch them
        // or add a second figure.
        if (token.IsCancellationRequested)
            return;
        // Comes before the null check, so that a missing figure does not leave PlayMotion waiting.
        _beforeLoadAsset = false;
        if (template is null)
            return;
        _chipController = vInstantiate(template, _sdParent).Add(new ChipController());
        _chipController.Initialize();
        await _appearing.Fall();
    }

    /// <summary>Loops the waiting motion, or plays the cheering one once, as soon as the figure is loaded.</summary>
    public async Task PlayMotion(bool isWait)
    {
        // For an empty slot the flag is false, so this goes straight on and there is no controller
        // to play anything.
        await Wait.While(() => _beforeLoadAsset, Gone);
        _chipController?.Play(isWait ? SDMotionEnum.GetWaitName : SDMotionEnum.GetWinName, loop: isWait);
    }

    public void PlaySE() => this.PlaySound("select_chara").Forget();

    public void SetActiveSelectParticle(bool isActive) => _selectParticle.Active = isActive;

    static void DrawStand(SKCanvas c, SKRect r, SKColor hue)
    {
        c.Sticker(Shape.Oval(r.MidX, r.MidY, r.Width / 2, r.Height / 2), Ink.Down(r, hue.Light(.45f), hue), 5, 4);
        // The stitching runs inside the edge: on the 232 by 48 stand, the radii 116 and 24 become
        // 100 and 16.
        c.DrawPath(Shape.Oval(r.MidX, r.MidY, r.Width / 2 - 16, r.Height / 2 - 8), Ink.Stitch(SKColors.White, 3));
    }

    static void DrawPlus(SKCanvas c, SKRect r)
    {
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Dusk), 5, 4);
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, r.Width / 2, SKColors.White);
    }

    /// <summary>Draws cones within each other, so that the light has no visible edge.</summary>
    static void DrawBeam(SKCanvas c, SKRect r)
    {
        // The inset runs 4, 12 and so on to 68, which makes nine cones. On the 280 wide sticker
        // the outermost is 272 wide at the bottom and 160 at the top, the innermost 144 and 32. A
        // sticker of 248 or less would make the inner tops vanish or cross over.
        for (var inset = 4f; inset < 70; inset += 8)
        {
            SKPoint[] cone =
            [
                new(r.Left + inset, r.Bottom),
                new(r.Left + inset + 56, r.Top),
                new(r.Right - inset - 56, r.Top),
                new(r.Right - inset, r.Bottom),
            ];
            // Each cone is faint, and they add up towards the middle.
            c.DrawPath(Shape.Make(b => b.AddPoly(cone, true)), Ink.Down(r, Palette.Gold.Fade(0), Palette.Gold.Light(.4f).Fade(.13f)));
        }
    }
}
