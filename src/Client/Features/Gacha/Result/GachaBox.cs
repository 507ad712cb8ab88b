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
    const float Wait = .7f;
    const float Open = 1.9f;
    const float End = 3.3f;
    const float Side = 440;

    /// <param name="isSpecial">The box that hardly anybody gets to see: night blue and gold.</param>
    public static SceneObject Make(bool isSpecial)
    {
        var (hue, deep, band) = isSpecial ? (Palette.Dusk, Palette.Night, Palette.Gold) : (Palette.Coral, Palette.CoralDeep, Palette.Paper);
        var root = Ui.Layer("GachaBox");
        var rays = NewItemLooks.Rays(isSpecial ? Palette.Gold : Palette.Paper, 1500).Named("Rays").With(new CanvasGroup());
        rays.Place.At(0, -40);
        var box = new SceneObject("Box");
        box.Place.At(0, -140).Sized(Side, Side);
        var body = new Sticker((hue, band, "gacha box"), (c, r) => DrawBody(c, r, hue, deep, band)).Sized(Side, Side * .72f).Named("Body");
        body.Place.At(0, -Side * .14f);
        var lid = new Sticker((hue, band, "gacha lid"), (c, r) => DrawLid(c, r, hue, band)).Sized(Side * 1.12f, Side * .42f).Named("Lid");
        lid.Place.At(0, Side * .3f);
        var flash = new Image { Color = SKColors.White, TakesHits = false }
            .Named("Flash")
            .With(new CanvasGroup { Alpha = 0 });
        flash.Place.Stretch();
        var packages = new SceneObject("Packages");
        for (var i = 0; i < GachaPackages.Slots; i++)
        {
            var slot = GachaPackages.Slot(i);
            slot.Active = false;
            packages.Put(slot);
        }
        root.Put(rays, packages, box.Put(body, lid), flash);
        root.Add(new AudioSource());
        var adapter = root.Add(new SkipAreaAdapter());
        var player = root.Add(new TimelinePlayer());
        player.Timeline = new Timeline()
            .Animate(0, root, Story())
            .Add(new(Open, End - Open) { Running = time => Scatter(packages, time / (End - Open)) })
            .WaitClick(player, Wait)
            .SkipArea(player, adapter, "InnerSkip", Wait + .05f, Open - Wait - .05f)
            .Call(0, () => body.PlaySound("bag").Forget())
            .Call(Open, () => body.PlaySound("open").Forget())
            .Until(End);
        packages.Place.LocalScale = new(0, 0, 1);
        return root;
    }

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
            .Position("Box/Lid", new Frame<Vector2>(0, new(0, Side * .3f)), new(Open, new(0, Side * .3f)), new(Open + .5f, new(280, 900)))
            .Rotation("Box/Lid", (0, 0), (Open, 0), (Open + .5f, -150))
            .Alpha("Rays", (0, 0), (Wait, 0), (Open, .6f), (Open + .1f, 1), (End, 1))
            .Scale("Rays", (0, .3f), (Wait, .3f), (Open, .6f), (Open + .4f, 1.3f), (End, 1.5f))
            .Rotation("Rays", (0, 0), (End, 40))
            .Alpha("Flash", (0, 0), (Open - .05f, 0), (Open + .05f, .9f), (Open + .4f, 0), (End - .25f, 0), (End, .6f));

    /// <summary>The packets fly out in a fan, hang for a moment, and are gone upwards.</summary>
    static void Scatter(SceneObject packages, float time)
    {
        packages.Place.LocalScale = Vector3.One;
        var slots = packages.Children.Where(static slot => slot.ActiveSelf).ToList();
        var (rise, leave) = (Ease.OutCubic.At(Math.Clamp(time / .45f, 0, 1)), Ease.InCubic.At(Math.Clamp((time - .7f) / .3f, 0, 1)));
        for (var i = 0; i < slots.Count; i++)
        {
            var lean = slots.Count == 1 ? 0 : (i / (slots.Count - 1f) - .5f) * 2;
            var (x, y) = (lean * 760, 300 - lean * lean * 260 + i % 2 * 70);
            slots[i].Place.At(x * rise, -60 + (y + 60) * rise + leave * 1100);
            slots[i].Place.LocalRotation = new(0, 0, -lean * 24 * rise);
        }
    }

    static void DrawBody(SKCanvas c, SKRect r, SKColor hue, SKColor deep, SKColor band)
    {
        c.Sticker(Shape.Round(r, 34), Ink.Down(r, hue, deep), 10, 10);
        c.DrawRect(new SKRect(r.MidX - 38, r.Top, r.MidX + 38, r.Bottom), Ink.Down(r, band, band.Deep(.08f)));
        foreach (var side in (float[])[-.31f, .31f])
            c.DrawPath(Shape.Star(r.MidX + r.Width * side, r.MidY + 12, 36), Ink.Fill(band.Fade(.5f)));
    }

    static void DrawLid(SKCanvas c, SKRect r, SKColor hue, SKColor band)
    {
        // A bow of two loops, then the lid below it.
        foreach (var side in (int[])[-1, 1])
            c.Sticker(Shape.Oval(r.MidX + side * 62, r.Top + 40, 62, 36), Ink.Fill(band.Deep(.05f)), 8, 4);
        var lid = new SKRect(r.Left, r.Top + r.Height * .42f, r.Right, r.Bottom);
        c.Sticker(Shape.Round(lid, 26), Ink.Down(lid, hue.Light(.2f), hue), 10, 8);
        c.DrawRect(new SKRect(lid.MidX - 38, lid.Top, lid.MidX + 38, lid.Bottom), Ink.Fill(band));
        c.Sticker(Shape.Circle(r.MidX, r.Top + 46, 30), Ink.Fill(band), 7, 3);
    }
}
