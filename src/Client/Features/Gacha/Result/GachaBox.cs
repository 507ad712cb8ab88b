/*
 * Builds the box of the first stage from drawn parts and one timeline. Make draws body and lid and
 * hands them to Assemble, which sets rays, packets and a white flash around them and puts the
 * shared story, the opening clip, the sounds, the pause for a tap and the skip area on one
 * TimelinePlayer. Clips find their targets by path below the root, so renaming an object breaks
 * its animation. Packet slots start inactive; a screen has to activate those it needs with
 * GachaPackages.Show before the player runs, as Scatter arranges active ones only.
 */
using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

/// <summary>
/// The box that every draw comes in: it lands, waits for a tap, can't hold back what is in it, and bursts open. Screens find its timeline,
/// sound and way to skip on its root and the packets below "Packages".
/// </summary>
static class GachaBox
{
    /// <summary>
    /// Names the stretch that a tap may skip. The track made in Assemble and the presenter that
    /// asks for the skip have to use the same name.
    /// </summary>
    public const string InnerSkip = "InnerSkip";

    /// <summary>Seconds until it bursts, and until all is over.</summary>
    public const float Open = 1.9f,
        End = 3.3f;

    /// <summary>
    /// The timeline halts here for the tap. The box has come to rest by .65, and its shaking and
    /// the glow of the rays begin from this second, so the picture stands still while it waits.
    /// </summary>
    const float Wait = .7f;
    const float Side = 440;

    /// <summary>How far to the right the edge between its two sides lies.</summary>
    const float Corner = .64f;

    /// <param name="isSpecial">The box that hardly anybody gets to see: night blue and gold.</param>
    public static SceneObject Make(bool isSpecial)
    {
        var (hue, deep, band) = isSpecial ? (Palette.Dusk, Palette.Night, Palette.Gold) : (Palette.Coral, Palette.CoralDeep, Palette.Paper);
        var body = new Sticker((hue, band, "gacha box"), (c, r) => DrawBody(c, r, hue, deep, band)).Sized(Side, Side * .72f);
        var lid = new Sticker((hue, band, "gacha lid"), (c, r) => DrawLid(c, r, hue, band), 60).Sized(Side * 1.12f, Side * .42f);
        // The lid rests at a height of 132 until 1.9, then flies 280 to the right and up to 900
        // within half a second while it turns by 150 degrees. The path fits because the lid is
        // named "Lid" below and Assemble puts the parts under "Box".
        var opening = new Clip("Lid", End)
            .Position("Box/Lid", new Frame<Vector2>(Open, new(0, Side * .3f)), new(Open + .5f, new(280, 900)))
            .Rotation("Box/Lid", (Open, 0), (Open + .5f, -150));
        return Assemble(
            isSpecial ? Palette.Gold : Palette.Paper,
            opening,
            new SceneObject("Light"),
            body.Placed(static place => place.At(0, -Side * .14f)),
            lid.Named("Lid")
        );
    }

    /// <summary>Makes anything a box that lands, waits and bursts.</summary>
    /// <param name="opening">Moves the parts, which lie below "Box", and the light.</param>
    /// <param name="light">Lies behind the packets.</param>
    public static SceneObject Assemble(SKColor glow, Clip opening, SceneObject light, params ReadOnlySpan<SceneObject> parts)
    {
        var root = Ui.Layer("GachaBox");
        var rays = NewItemLooks.Rays(1500, glow).With(new CanvasGroup());
        rays.Place.At(0, -40);
        var box = new SceneObject("Box");
        box.Place.At(0, -140).Sized(Side, Side);
        var flash = new Image { Color = SKColors.White, TakesHits = false }
            .Named("Flash")
            .With(new CanvasGroup { Alpha = 0 });
        flash.Place.Stretch();
        var packages = new SceneObject("Packages");
        for (var i = 0; i < GachaPackages.Slots; i++)
        {
            var slot = GachaPackages.Slot(i);
            // Slots without a draw must stay inactive, because Scatter spreads the fan by the
            // number of active ones.
            slot.Active = false;
            packages.Put(slot);
        }
        // The order is from back to front: rays and light behind the packets, the box before them,
        // the flash over everything.
        root.Put(rays, light, packages, box.Put(parts), flash);
        root.Add(new AudioSource());
        root.Add(new SkipAreaAdapter());
        var player = root.Add(new TimelinePlayer());
        // The skip area runs from .75 to 1.9: it opens just after the pause, so it can't swallow
        // the wait, and ends on the burst. Scatter gets the 1.4 seconds after the burst as a share
        // from 0 to 1. The sounds at .4 and 1.9 match the landing and the burst in Story, so a
        // change to one needs a change to the other.
        player.Timeline = new Timeline()
            .Animate(0, root, Story())
            .Animate(0, root, opening)
            .Add(new(Open, End - Open) { Running = time => Scatter(packages, time / (End - Open)) })
            .AddTrack(new WaitClickTrack().PauseAt(Wait))
            .AddTrack(new SkipAreaTrack(InnerSkip).Area(Wait + .05f, Open - Wait - .05f))
            .Call(.4f, () => player.PlaySound("land").Forget())
            .Call(Open, () => player.PlaySound("open").Forget())
            .Until(End);
        // Scaled to nothing so that active packets don't show around the box while it is shut; the
        // first call of Scatter restores their size.
        packages.Place.LocalScale = new(0, 0, 1);
        return root;
    }

    /// <summary>
    /// The box lands at .4, is squashed at .5 and shakes harder and harder, from 5 up to 9 degrees,
    /// until just before the burst. By 2.85 it has shrunk to a hundredth. The flash comes twice: .9
    /// at 1.95, and .6 at the very end. The landing position equals the one that Assemble gives the
    /// box.
    /// </summary>
    static Clip Story() =>
        new Clip("Open", End)
            .Position("Box", new Frame<Vector2>(0, new(0, 900), Ease.InQuad), new(.4f, new(0, -140)))
            .Scale(
                "Box",
                new Frame<Vector2>(0, Vector2.One),
                new(.4f, Vector2.One),
                new(.5f, new(1.14f, .84f)),
                new(.65f, Vector2.One),
                new(Wait, Vector2.One),
                new(Open - .2f, new(1.08f, .92f)),
                new(Open, new(.94f, 1.12f)),
                new(Open + .25f, Vector2.One),
                new(Open + .7f, Vector2.One),
                new(Open + .95f, new(.01f))
            )
            .Rotation("Box", (0, 0), (Wait, 0), (.9f, -5), (1.05f, 5), (1.2f, -7), (1.35f, 7), (1.5f, -9), (1.65f, 9), (Open - .1f, 0))
            .Alpha("Rays", (0, 0), (Wait, 0), (Open, .6f), (Open + .1f, 1), (End, 1))
            .Scale("Rays", (0, .3f), (Wait, .3f), (Open, .6f), (Open + .4f, 1.3f), (End, 1.5f))
            .Rotation("Rays", (0, 0), (End, 40))
            .Alpha("Flash", (0, 0), (Open - .05f, 0), (Open + .05f, .9f), (Open + .4f, 0), (End - .25f, 0), (End, .6f));

    /// <summary>The packets fly out in a fan, hang for a moment, and are gone upwards.</summary>
    static void Scatter(SceneObject packages, float time)
    {
        packages.Place.LocalScale = Vector3.One;
        var slots = packages.Children.Where(static slot => slot.ActiveSelf).ToList();
        // The rise is over at .45 and the exit starts at .7; in between the packets hang. That is
        // .63 and .98 seconds after the burst. The clamps hold both shares at 0 or 1 outside their
        // spans.
        var (rise, leave) = (Ease.OutCubic.At(Math.Clamp(time / .45f, 0, 1)), Ease.InCubic.At(Math.Clamp((time - .7f) / .3f, 0, 1)));
        for (var i = 0; i < slots.Count; i++)
        {
            // Runs from -1 on the left to 1 on the right. A lone packet gets 0, since 0 / 0 would
            // give NaN. Of ten, slot 0 aims at x -760, y 40 and slot 9 at x 760, y 110, because
            // odd slots hang 70 higher.
            var lean = slots.Count == 1 ? 0 : (i / (slots.Count - 1f) - .5f) * 2;
            var (x, y) = (lean * 760, 300 - lean * lean * 260 + i % 2 * 70);
            slots[i].Place.At(x * rise, -60 + (y + 60) * rise + leave * 1100);
            slots[i].Place.LocalRotation = new(0, 0, -lean * 24 * rise);
        }
    }

    /// <summary>Seen over a corner: a lit side and a shaded one, each with its ribbon.</summary>
    static void DrawBody(SKCanvas c, SKRect r, SKColor hue, SKColor deep, SKColor band)
    {
        var corner = r.Left + r.Width * Corner;
        using var outline = Poly(
            new(r.Left, r.Top - 30),
            new(r.Right, r.Top - 30),
            new(r.Right, r.Bottom - 44),
            new(corner, r.Bottom),
            new(r.Left, r.Bottom - 30)
        );
        c.Sticker(outline, Ink.Down(r, hue, deep), 10, 10);
        c.Save();
        // Stars and ribbons reach past the edge of the box, so they are drawn under this clip
        // until Restore lifts it.
        c.ClipPath(outline, antialias: true);
        // Four rows of five, with odd rows shifted by 40. Star 7 is column 2 of row 1 and lies 254
        // to the right of and 122 below the upper left corner.
        for (var i = 0; i < 20; i++)
            c.DrawPath(Shape.Star(r.Left + 30 + i % 5 * 92 + i / 5 % 2 * 40, r.Top + 50 + i / 5 * 72, 17), Ink.Fill(band.Fade(.35f)));
        DrawRibbons(c, r, corner, band);
        c.DrawRect(
            new SKRect(r.Left, r.Top - 30, r.Right, r.Top + 66),
            Ink.Down(new(0, r.Top, 0, r.Top + 66), Palette.Night.Fade(.5f), Palette.Night.Fade(0))
        );
        c.Restore();
    }

    static void DrawLid(SKCanvas c, SKRect r, SKColor hue, SKColor band)
    {
        var (corner, edge) = (r.Left + r.Width * Corner, r.Bottom - 76);
        // The top face, going round: left, back, right, front corner. Between takes the middles of
        // its edges by these indices, so the order matters for the crossed ribbons.
        SKPoint[] top = [new(r.Left, edge), new(r.Right - r.Width * Corner, edge - 44), new(r.Right, edge - 10), new(corner, edge + 32)];
        using var outline = Poly(top[0], top[1], top[2], new(r.Right, r.Bottom - 10), new(corner, r.Bottom + 32), new(r.Left, r.Bottom));
        c.Sticker(outline, Ink.Fill(hue.Light(.12f)), 10, 8);
        c.Save();
        c.ClipPath(outline, antialias: true);
        DrawRibbons(c, r, corner, band);
        // Painted after the side ribbons, because those run up across the top face and have to
        // vanish under it before the crossed ones are laid on.
        c.DrawPath(Poly(top), Ink.Fill(hue.Light(.38f)));
        c.DrawLine(Between(0, 3), Between(1, 2), Ink.Line(band, 24));
        c.DrawLine(Between(0, 1), Between(3, 2), Ink.Line(band, 18));
        c.Restore();
        foreach (var side in (int[])[-1, 1])
        {
            var loop = Shape.Oval(0, 0, 76, 42).At(r.MidX + side * 72, edge - 58, 1, side * -24);
            c.Sticker(loop, Ink.Down(loop.Bounds, band, band.Deep(.12f)), 6, 4);
            c.DrawPath(Shape.Oval(0, 0, 40, 13).At(r.MidX + side * 62, edge - 50, 1, side * -24), Ink.Fill(band.Deep(.3f)));
        }
        c.Sticker(Shape.Star(r.MidX, edge - 30, 44), Ink.Fill(Palette.Gold), 6, 3);

        SKPoint Between(int a, int b) => new((top[a].X + top[b].X) / 2, (top[a].Y + top[b].Y) / 2);
    }

    /// <summary>One down the middle of each side, and the shade on the right one.</summary>
    static void DrawRibbons(SKCanvas c, SKRect r, float corner, SKColor band)
    {
        // The shade is drawn last so that it darkens the right ribbon too. The bars overshoot the
        // rectangle by 40 at both ends, so callers have to set a clip first.
        var (front, side) = ((r.Left + corner) / 2, (corner + r.Right) / 2);
        c.DrawRect(new SKRect(front - 32, r.Top - 40, front + 32, r.Bottom + 40), Ink.Fill(band));
        c.DrawRect(new SKRect(side - 20, r.Top - 40, side + 20, r.Bottom + 40), Ink.Fill(band));
        c.DrawRect(new SKRect(corner, r.Top - 40, r.Right, r.Bottom + 40), Ink.Fill(Palette.Night.Fade(.24f)));
    }

    static SKPath Poly(params SKPoint[] points) => Shape.Make(b => b.AddPoly(points, true));
}
