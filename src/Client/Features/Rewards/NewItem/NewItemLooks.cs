using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>
/// How new things appear: rays in the colour of the rarity, the seal turning into place or the figure dropping in, then the name.
/// </summary>
static class NewItemLooks
{
    const float SealSize = 560;
    const float FigureScale = 3.2f;

    static readonly string[] _rarityWords = ["R", "SR", "SSR", "UR"];

    public static NewItemOverlayView.RarityPair Seal(int rarity, bool isCollabo)
    {
        var hue = Hue(rarity, isCollabo);
        var item = new SceneObject("Item");
        item.Place.Sized(SealSize, SealSize).At(0, 70);
        var word = Ui.Letters(_rarityWords[rarity], 96, 4, hue, hue.Light(.4f));
        word.Place.At(-420, 330);
        var pair = Make(hue, item, word, SealClip("Appear", 1.8f), SealClip("Appear", 1.8f), SealClip("Glimpse", 1.2f));
        pair.SealImage.Place.Stretch();
        item.Put(pair.SealGround, pair.SealImage);
        return pair;
    }

    public static NewItemOverlayView.RarityPair Unit(int rarity, bool isCollabo)
    {
        var item = new SceneObject("Item");
        item.Place.At(0, -210);
        item.Place.LocalScale = new(FigureScale, FigureScale, 1);
        var stars = Ui.Stars(rarity, rarity, 64);
        stars.Place.At(0, 400);
        var announce = new Clip("Announce", 1.1f)
            .Alpha("Rays", (0, 0), (.3f, 1))
            .Rotation("Rays", (0, 0), (1.1f, 14))
            .Scale("Name", (0, 0), (.2f, 1.2f), (.35f, 1))
            .Scale("New", (0, 0), (.4f, 0), (.6f, 1.2f), (.7f, 1))
            .Scale("Rarity", (0, 0), (.5f, 0), (.7f, 1.1f), (.8f, 1));
        var arrive = new Clip("Arrive", 1.2f)
            .Alpha("Rays", (0, 1))
            .Rotation("Rays", (0, 14), (1.2f, 30))
            .Position("Item", new Frame<System.Numerics.Vector2>(0, new(0, 640), Ease.InQuad), new(.4f, new(0, -210)))
            .Scale(
                "Item",
                new Frame<System.Numerics.Vector2>(0, new(FigureScale)),
                new(.4f, new(FigureScale)),
                new(.5f, new(FigureScale * 1.08f, FigureScale * .92f)),
                new(.65f, new(FigureScale))
            );
        return Make(Hue(rarity, isCollabo), item, stars, announce, announce, arrive);
    }

    /// <summary>Guests shine in mint, whatever their rarity.</summary>
    static SKColor Hue(int rarity, bool isCollabo) => isCollabo ? Palette.Mint : ((Rarity)Math.Clamp(rarity, 0, 3)).Hue();

    static Clip SealClip(string name, float length) =>
        new Clip(name, length)
            .Alpha("Rays", (0, 0), (.4f, 1))
            .Rotation("Rays", (0, 0), (length, 24))
            .Scale("Item", (0, .2f), (.5f, 1.12f), (.7f, 1))
            .Turn("Item", (0, -360), (.7f, 0))
            .Scale("Name", (0, 0), (.8f, 0), (1, 1.1f), (1.1f, 1))
            .Scale("New", (0, 0), (1, 0), (1.2f, 1.2f), (1.3f, 1))
            .Scale("Rarity", (0, 0), (.9f, 0), (1.1f, 1.2f), (1.2f, 1));

    static NewItemOverlayView.RarityPair Make(SKColor hue, SceneObject item, SceneObject rarity, Clip held, Clip first, Clip second)
    {
        var target = Ui.Layer("Look");
        var rays = Rays(hue, 1700);
        var name = Ui.Text(Type.Great with { Size = 60 }).Sized(1000, 84).Named("Name");
        name.Place.At(0, -310);
        var isNew = Ui.Letters("NEW!", 84, 6, Palette.Coral, Palette.Gold).Named("New");
        isNew.Place.At(430, 330);
        rarity.Name = "Rarity";
        var decoration = Ui.Rule(420).Named("Decoration");
        decoration.Place.At(0, -360);
        target.Put(rays, item, rarity, name, isNew, decoration);
        target.Active = false;
        Timeline Of(Clip clip) => new Timeline().Animate(0, target, clip);
        return new()
        {
            Target = target,
            Director = target.Add(new TimelinePlayer(Of(held))),
            Playable1 = Of(first),
            Playable2 = Of(second),
            NameLabel = name,
            ItemParent = item,
            NewMark = isNew,
            Rarity = rarity,
            Decoration = decoration,
        };
    }

    /// <summary>Light behind something precious.</summary>
    public static Sticker Rays(SKColor hue, float size) =>
        new Sticker((hue, "new item rays"), (c, r) => DrawRays(c, r, hue), 0).Sized(size, size).Named("Rays");

    static void DrawRays(SKCanvas c, SKRect r, SKColor hue)
    {
        const int rays = 14;
        var (middle, radius) = (new SKPoint(r.MidX, r.MidY), r.Width / 2);
        using var path = Shape.Make(b =>
        {
            for (var i = 0; i < rays; i++)
                b.AddPoly([middle, At(i), At(i + .5f)], true);
        });
        var light = Ink.Glow(middle, radius, hue.Light(.6f).Fade(.9f), hue.Fade(.45f), hue.Fade(0));
        c.DrawPath(path, light);
        c.DrawOval(middle.X, middle.Y, radius * .5f, radius * .5f, Ink.Glow(middle, radius * .5f, hue.Light(.7f).Fade(.9f), hue.Fade(0)));

        SKPoint At(float i) =>
            new(middle.X + MathF.Cos(i * MathF.Tau / rays) * radius, middle.Y + MathF.Sin(i * MathF.Tau / rays) * radius);
    }
}
