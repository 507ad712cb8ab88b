/*
 * Builds a festival presentation in code: an endless sky, a rocket as the box, and a line-up whose
 * packets swing in below garlands. Sky, Box and LineUp each return the root of a separate scene,
 * the Draw methods paint its stickers, and clips or timelines move them. Clips find their targets
 * by name, so a renamed sticker needs the same change in its clip.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.View.Gacha;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

/// <summary>The presentation of a festival night: a sky of fireworks, a rocket for a box, and packets that swing in like lanterns.</summary>
static class Fireworks
{
    /// <summary>
    /// The hooks are 2000 units apart with 17 lanterns between them, so all 33 take 2000 * 33 / 17,
    /// about 3882 units. The other 16 are split evenly, 8 beyond each hook; an odd difference would
    /// put the garland off centre.
    /// </summary>
    const int Lanterns = 33,
        LanternsBetweenHooks = 17;

    /// <summary>
    /// Sky takes a colour for each spot by index, so there must be at least as many colours as
    /// spots. The garland alternates the first two.
    /// </summary>
    static readonly SKColor[] _colors = [Palette.Coral, Palette.Gold, Palette.Mint, new(0xFFFFB9DA), new(0xFF9FD2FF)];
    static readonly Vector2[] _spots = [new(-660, 300), new(420, 360), new(-180, 400), new(720, 180), new(-420, 120)];

    /// <summary>Creates fireworks that go up one after the other, endlessly.</summary>
    public static SceneObject Sky()
    {
        const float every = .8f;
        var root = Ui.Layer("Fireworks", Ui.Backdrop(Land.Night, 29, -1, .86f, .6f));
        var round = new Clip("Round", every * _spots.Length, loops: true);
        foreach (var (index, spot) in _spots.Index())
        {
            // Starts are .56 seconds apart in a round of 4 seconds. The fifth bloom starts at 2.24
            // and has faded at 3.84, before the loop begins again. With four spots the last fade
            // would end at 3.28, after a round of only 3.2.
            var (name, start) = ($"Bloom{index}", index * every * .7f);
            root.Put(Bloom(_colors[index]).Named(name).Placed(place => place.At(spot.X, spot.Y)));
            round.Scale(name, new Frame<Vector2>(start, Vector2.Zero, Ease.OutCubic), new(start + 1.2f, Vector2.One));
            round.Alpha(name, (start + .8f, 1), (start + 1.6f, 0));
        }
        root.Add(new ClipPlayer(round) { PlaysOnEnable = true });
        return root;
    }

    /// <param name="isSpecial">Whether it is the golden rocket, which is rarely seen.</param>
    public static SceneObject Box(bool isSpecial)
    {
        var hue = isSpecial ? Palette.Gold : Palette.Coral;
        var bloom = Bloom(hue).Sized(1100, 1100).Named("Bloom").Placed(static place => place.At(0, 200));
        // The lid shoots up during the last quarter second before Open and shrinks to nothing in
        // its final .05 seconds. The bloom grows from zero at that same moment, so the rocket
        // seems to burst into it.
        var launch = new Clip("Launch", GachaBox.End)
            .Position("Box/Lid", new Frame<Vector2>(GachaBox.Open - .25f, new(0, 150), Ease.OutQuad), new(GachaBox.Open, new(0, 400)))
            .Scale("Box/Lid", (GachaBox.Open - .05f, 1), (GachaBox.Open, 0))
            .Scale("Bloom", new Frame<Vector2>(GachaBox.Open, Vector2.Zero, Ease.OutCubic), new(GachaBox.End, Vector2.One));
        // The dust is a child of the lid, so it flies up with it.
        return GachaBox.Assemble(
            isSpecial,
            launch,
            bloom,
            new Sticker((hue, "rocket ball"), (c, r) => DrawBall(c, r, hue), 80)
                .Sized(250, 250)
                .Named("Lid")
                .Put(Glitter.Dust(10, 10, 14, Palette.Gold, Palette.Paper).Placed(static p => p.At(52, 170))),
            new Sticker("rocket tube", DrawTube).Sized(300, 320).Placed(static place => place.At(0, -60))
        );
    }

    public static SceneObject LineUp()
    {
        var stage = new LineUpStage(Swing, Garland(400), Garland(0));
        var root = stage.Director.Object;
        root.Add(new SkipAreaAdapter());
        // The area ends at 1.55 seconds, just before the timeline waits for a tap at 1.6.
        // GachaResult_02DravelsVariantPresenter asks for the skip under the same InnerSkip name,
        // so both have to agree.
        stage.Director.Timeline!.AddTrack(new SkipAreaTrack(GachaBox.InnerSkip).Area(0, LineUpStage.Lined - .05f));
        // CreateStage looks for this component on the root and throws without it. The audio source
        // is listed so that the variant presenter can assign its mixer group.
        root.Add(
            new GachaResult_02DravelsVariantSettings
            {
                Director = stage.Director,
                Packages = stage.Packages,
                AudioSources = [root.Add(new AudioSource())],
            }
        );
        return root;
    }

    /// <summary>The rows come from opposite sides, from outside the window, and swing until they hang still.</summary>
    static void Swing(Place place, Vector2 rest, float way)
    {
        // Places above the middle are reached from the right, the others from the left. A single
        // row rests at y = 20 and so comes from the right.
        var side = rest.Y > 0 ? 1 : -1;
        // The outermost places are 640 units from the middle. A packet that crosses to the far one
        // therefore still starts 300 units outside the window: 940 - 640.
        var away = Stage.Current.Screen.Width / 2 + 940;
        place.At(rest.X + side * away * (1 - Ease.OutCubic.At(way)), rest.Y);
        // The cosine makes one and a quarter swings while the last factor damps them: 24 degrees
        // at the start, -14.4 at way .4, and 0 at the end, for a packet from the right.
        place.LocalRotation = new(0, 0, side * 24 * MathF.Cos(way * MathF.Tau * 1.25f) * (1 - way));
    }

    /// <summary>Hangs from hooks 2000 units apart, and continues beyond them for wide windows.</summary>
    static Sticker Garland(float y) =>
        new Sticker("lantern garland", DrawGarland)
            .Sized(2000f * Lanterns / LanternsBetweenHooks, 120)
            .Placed(place => place.At(0, y + 20));

    static Sticker Bloom(SKColor hue) => new Sticker((hue, "firework"), (c, r) => DrawBloom(c, r, hue), 0).Sized(460, 460);

    static void DrawBloom(SKCanvas c, SKRect r, SKColor hue)
    {
        const int streaks = 18;
        var radius = r.Width * .47f;
        c.DrawCircle(r.MidX, r.MidY, radius, Ink.Glow(new(r.MidX, r.MidY), radius, hue.Fade(.4f), hue.Fade(0)));
        for (var i = 0; i < streaks * 2; i++)
        {
            // The 36 streaks are 10 degrees apart. Even ones form the outer ring in the full hue,
            // odd ones a lighter inner ring. The dot of an outer streak lies at .88 + .09 = .97 of
            // the radius, still within the glow.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / streaks);
            var (from, to, color) = i % 2 == 0 ? (.55f, .88f, hue) : (.22f, .5f, hue.Light(.65f));
            c.DrawLine(At(from), At(to), Ink.Line(color, radius * .03f));
            c.DrawCircle(At(to + .09f), radius * .028f, Ink.Fill(color.Light(.5f)));

            SKPoint At(float part) => new(r.MidX + cos * radius * part, r.MidY + sin * radius * part);
        }
    }

    static void DrawBall(SKCanvas c, SKRect r, SKColor hue)
    {
        using var fuse = Shape.Make(b =>
        {
            b.MoveTo(r.MidX, r.Top + 10);
            b.QuadTo(r.MidX - 6, r.Top - 40, r.MidX + 44, r.Top - 44);
        });
        // The fuse is drawn before the ball, which covers its lower end.
        c.DrawPath(fuse, Ink.Line(Palette.Paper, 10));
        c.Sticker(Shape.Star(r.MidX + 52, r.Top - 44, 26, 8), Ink.Fill(Palette.Gold), 4, 2);
        c.Sticker(
            Shape.Circle(r.MidX, r.MidY, r.Width / 2),
            Ink.Glow(new(r.MidX - 40, r.MidY - 50), r.Width * .8f, hue.Light(.4f), hue.Deep(.2f)),
            10,
            6
        );
        c.DrawPath(Shape.Star(r.MidX, r.MidY - 30, 56), Ink.Fill(Palette.Paper));
    }

    static void DrawTube(SKCanvas c, SKRect r)
    {
        var wood = new SKColor(0xFFD9A066);
        c.Sticker(
            Shape.Round(r, 26),
            Ink.Across(new(r.Left, r.MidY, r.Right, r.MidY), wood.Deep(.15f), wood.Light(.3f), wood, wood.Deep(.3f)),
            10,
            10
        );
        // The two bands are drawn over the tube and stand out 12 units on either side.
        foreach (var y in (float[])[r.Top + 44, r.Bottom - 44])
            c.Sticker(Shape.Round(new(r.Left - 12, y - 16, r.Right + 12, y + 16), 16), Ink.Fill(Palette.CoralDeep), 4, 3);
        c.DrawCircle(r.MidX, r.MidY, 76, Ink.Fill(Palette.Paper));
        c.Text("祭", r.MidX, r.MidY, 100, Palette.CoralDeep, SKTextAlign.Center);
    }

    static void DrawGarland(SKCanvas c, SKRect r)
    {
        for (var i = 0; i < Lanterns; i++)
        {
            var (from, to) = (At(i), At(i + 1));
            c.DrawLine(from, to, Ink.Line(Palette.Paper.Fade(.7f), 4));
            var (x, y, hue) = ((from.X + to.X) / 2, (from.Y + to.Y) / 2 + 34, _colors[i % 2]);
            c.DrawCircle(x, y, 52, Ink.Glow(new(x, y), 52, Palette.Gold.Fade(.6f), Palette.Gold.Fade(0)));
            // This dark piece reaches 34 units up and down, the lantern drawn over it only 28, so
            // 6 units show at each end as caps.
            c.DrawPath(Shape.Round(new(x - 12, y - 34, x + 12, y + 34), 4), Ink.Fill(Palette.Night));
            c.DrawOval(x, y, 25, 28, Ink.Glow(new(x, y), 30, hue.Light(.7f), hue));
        }

        // The cord is at its highest where the sine is zero, at points 8 and 25, which are the
        // hooks, and hangs up to 44 units lower between them. The absolute value makes the parts
        // beyond the hooks sag too instead of rising.
        SKPoint At(int i) =>
            new(
                r.Left + r.Width * i / Lanterns,
                r.Top + 44 * MathF.Abs(MathF.Sin(MathF.PI * (i - (Lanterns - LanternsBetweenHooks) / 2) / LanternsBetweenHooks))
            );
    }
}
