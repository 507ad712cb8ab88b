/*
 * Builds the scene objects and timelines with which the overlay presents a seal or a unit. Seal
 * and Unit lay out an item and a rarity mark and hand them with three clips to Make, which
 * assembles the look and returns it, still inactive, as a RarityPair. Clips move parts by name, so
 * a name such as "Rays", "Item" or "Gems" must be the same in the clip and on the object. The view
 * then picks a pair, recolours seals through Light and Name, and plays one of the pair's
 * timelines. Clip times are in seconds, and y grows upwards.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>
/// The animations of new units and seals: rays in the colours of the rarity, the seal spinning into place or the figure dropping in, then
/// the name. The rarest seals have their own animation.
/// </summary>
static class NewItemLooks
{
    /// <summary>When the light bursts, as a share of the rarest seals' timeline.</summary>
    public const double BurstPoint = .365;

    const float SealSize = 560;
    const float FigureScale = 3.3f;
    /// <summary>
    /// The figure's resting height. Unit uses it both for the item's place and for the end of the
    /// fall, so that the two agree.
    /// </summary>
    const float Ground = -210;
    const int Gems = 10;

    /// <summary>Seconds until a figure has landed.</summary>
    const float Landed = .4f;

    /// <summary>
    /// The order matters: a seal look takes the first rarity * 2 places, so rarity 1 has the first
    /// two and rarity 3 has all six.
    /// </summary>
    static readonly (float X, float Y)[] _glints = [(-210, 190), (230, -130), (190, 220), (-250, -90), (-90, -230), (270, 60)];
    /// <summary>
    /// LightOfSeal hands out this very array, so callers must not write to it. Its five colours go
    /// evenly into the 15 rays and the 10 gems, which keeps equal colours from meeting where the
    /// circle closes.
    /// </summary>
    static readonly SKColor[] _rainbow = [Palette.Coral, Palette.Gold, Palette.Mint, new(0xFF5FB4FF), new(0xFFB98AF5)];

    /// <summary>Silver, gold, rose and the rainbow.</summary>
    public static SKColor[] LightOfSeal(int rarity) => rarity >= (int)Rarity.UR ? _rainbow : [((Rarity)Math.Max(0, rarity)).Hue()];

    /// <summary>Silver, gold and the rainbow, like the packets in which they come.</summary>
    public static SKColor[] LightOfUnit(int stars) => LightOfSeal(stars >= 3 ? (int)Rarity.UR : stars - 1);

    /// <param name="isHead">
    /// Whether it is for the seals of leaders of any rarity, with a ring of stars around them. The rarest ones appear by the first
    /// timeline.
    /// </param>
    public static NewItemOverlayView.RarityPair Seal(int rarity, bool isHead, bool isCollabo)
    {
        var item = new SceneObject("Item");
        item.Place.Sized(SealSize, SealSize).At(0, 70);
        var word = new Sticker("no rarity", static (_, _) => { }, 60).Sized(300, 110);
        word.Place.At(-440, 330);
        // The usual clip shows the seal from the start, while the rarest one keeps it at scale 0
        // until the burst, so the two can't share a length or keys.
        var (usual, rarest) = (SealClip("Appear", 1.8f), RarestClip(3.2f));
        var isRarest = rarity == (int)Rarity.UR;
        // The director holds the clip that suits the look's own rarity. Playable1 is the burst for
        // a leader of the highest rarity, and Playable2 is the short glimpse before a unit.
        var pair = Make(item, word, isHead, isCollabo, isRarest ? rarest : usual, rarest, SealClip("Glimpse", 1.2f));
        pair.SealImage.Place.Stretch();
        item.Put(pair.SealGround, pair.SealImage);
        // Take stops at the end of the list, so the leaders' look, made with rarity 4, asks for
        // eight glints and gets six.
        foreach (var (x, y) in _glints.Take(rarity * 2))
            item.Put(Glitter.Glint(110).Placed(p => p.At(x, y)).Twinkling(1.4f));
        // The burst's sounds must go on the timeline that will play: the director's own for the
        // rarest look, but Playable1 for leaders, whose own timeline is the usual one.
        if (isRarest)
            AddBurst(pair.Target, pair.Director.Timeline!, Gems);
        else if (isHead)
            // The stars are in the place of the gems.
            AddBurst(pair.Target, pair.Playable1, gemCount: 0);
        return pair;
    }

    /// <summary>
    /// Presents a unit in two clips, with the loading of the figure between them. Playable1
    /// announces the stars while the item may still be empty, and Playable2 drops the figure in.
    /// </summary>
    public static NewItemOverlayView.RarityPair Unit(int rarity, bool isHead, bool isCollabo)
    {
        var item = new SceneObject("Item");
        item.Place.At(0, Ground);
        item.Place.LocalScale = new(FigureScale, FigureScale, 1);
        // The stars appear alone first. They make room for the figure, and the name follows when it has landed.
        var announce = new Clip("Announce", 1)
            .Alpha("Rays", (0, 0), (.3f, 1))
            .Rotation("Rays", (0, 0), (1, 14))
            .Scale("Name", (0, 0))
            .Scale("Decoration", (0, 0))
            .Scale("New", (0, 0), (.5f, 0), (.7f, 1.2f), (.8f, 1))
            .Position("Rarity", new Frame<Vector2>(0, new(0, 60)))
            .Scale("Rarity", (0, 0), (.15f, 2.8f), (.25f, 2.4f));
        // Starts where "Announce" ends, with the rays at 14 degrees and the stars at height 60 and
        // scale 2.4, so that nothing jumps between the clips. Change both ends together. The
        // item's scale keys begin at .4, the same moment as Landed: the figure is squashed to 1.08
        // by .92 of its scale on impact and recovers by .65.
        var arrive = new Clip("Arrive", 1.2f)
            .Alpha("Rays", (0, 1))
            .Rotation("Rays", (0, 14), (1.2f, 30))
            .Position("Rarity", new Frame<Vector2>(0, new(0, 60)), new(.3f, new(0, -412)))
            .Scale("Rarity", (0, 2.4f), (.3f, 1))
            .Spread("Wave", Landed)
            .Throw("Cheer", Landed)
            .Scale("Name", (.45f, 0), (.65f, 1.15f), (.75f, 1))
            .Scale("Decoration", (.45f, 0), (.75f, 1))
            .Position("Item", new Frame<Vector2>(0, new(0, 640), Ease.InQuad), new(Landed, new(0, Ground)))
            .Scale(
                "Item",
                new Frame<Vector2>(.4f, new(FigureScale)),
                new(.5f, new(FigureScale * 1.08f, FigureScale * .92f)),
                new(.65f, new(FigureScale))
            );
        var stars = Ui.Stars(0, rarity, 64);
        var pair = Make(item, stars, isHead, isCollabo, announce, announce, arrive);
        // Each star gets its own callback with its own count, at .22, .44 and .66 seconds for
        // three stars, all within the one second of the clip. They are added to Playable1 alone;
        // the director's first timeline has the same clip but no stars lighting up.
        foreach (var count in Enumerable.Range(1, rarity))
            pair.Playable1.Call(count * .22f, () =>
            {
                stars.Count = count;
                stars.PlaySound("star").Forget();
            });
        var cheer = Glitter.Confetti(rarity * 40, 1500, rarity == 1 ? [Palette.Paper] : LightOfUnit(rarity), spread: 160);
        pair.Target.Put(cheer.Named("Cheer").Hidden());
        // Takes the item's index among the children, so the confetti comes before the figure
        // instead of after everything else.
        cheer.Object.SiblingIndex = item.SiblingIndex;
        Light(pair, LightOfUnit(rarity));
        return pair;
    }

    /// <summary>Gives the rays and the name plate the colours of a rarity.</summary>
    public static void Light(NewItemOverlayView.RarityPair pair, SKColor[] colors)
    {
        // Reaches the look's main rays only. The mint rays of collaborations are a child with
        // their own drawing and keep their colour.
        Shine(pair.Rays, colors);
        pair.Decoration.Get<Sticker>()!.Show((string.Join(' ', colors), "name plate"), (c, r) => DrawPlate(c, r, colors));
    }

    /// <summary>Draws a seal's rarity.</summary>
    public static void Name(Sticker word, int rarity)
    {
        // The enum member's name is the text that is drawn. A number without a member would appear
        // as digits.
        var text = $"{(SealEnum.RARITY)rarity}";
        word.Show((rarity, "rarity word"), (c, r) => c.Letters(text, r.MidX, r.MidY, r.Height, 4, LightOfSeal(rarity)));
    }

    /// <summary>Creates the light behind something precious. The rays alternate between the colours.</summary>
    public static Sticker Rays(float size, params SKColor[] colors) =>
        Shine(
            new Sticker("no rays", static (_, _) => { }, 0) { Fineness = Math.Min(1, 900 / size) }
                .Sized(size, size)
                .Named("Rays"),
            colors
        );

    /// <summary>
    /// The colours are part of the key because the drawing depends on them. DrawRays takes an index
    /// modulo their count, so the array must not be empty.
    /// </summary>
    public static Sticker Shine(Sticker rays, SKColor[] colors)
    {
        rays.Show((string.Join(' ', colors), "rays"), (c, r) => DrawRays(c, r, colors));
        return rays;
    }

    /// <summary>
    /// The seal grows to 1.12 and settles at .7 seconds, ending one full turn at the same moment,
    /// and the words follow from .8.
    /// </summary>
    static Clip SealClip(string name, float length) =>
        Words(new Clip(name, length), .8f)
            .Alpha("Rays", (0, 0), (.4f, 1))
            .Rotation("Rays", (0, 0), (length, 24))
            .Spread("Wave", .4f)
            .Scale("Item", (0, .2f), (.5f, 1.12f), (.7f, 1))
            .Turn("Item", (0, -360), (.7f, 0));

    /// <summary>A star forms in the dark, trembles and bursts. Gems fly out, and the seal spins from the front into its place.</summary>
    static Clip RarestClip(float length)
    {
        // For 3.2 seconds the burst comes at 1.168. The spark's fixed keys run to .9 and the next
        // is at burst - .05, so a length below about 2.6 seconds would put the keys out of order.
        var burst = length * (float)BurstPoint;
        // The words start a second after the burst, at 2.168, when the seal has finished its two
        // turns at 1.968. Their last key is at 2.668, inside the clip.
        return Words(new Clip("Appear", length), burst + 1)
            .Scale("Spark", (0, 0), (.3f, 1), (.5f, .7f), (.7f, 1.3f), (.9f, .9f), (burst - .05f, 2), (burst, 0))
            .Rotation("Spark", (0, 0), (burst, 540))
            .Alpha("Flash", (burst - .05f, 0), (burst, 1), (burst + .4f, 0))
            .Throw("Confetti", burst)
            .Spread("Wave", burst)
            .Alpha("Rays", (burst - .01f, 0), (burst, 1))
            .Scale("Rays", (burst, .5f), (burst + .4f, 1.35f))
            .Rotation("Rays", (burst, 0), (length, 70))
            .Scale("Gems", (burst, 0), (burst + .5f, 1.1f), (burst + .7f, 1))
            .Rotation("Gems", (burst, 0), (length, -72))
            .Scale("Item", (burst - .01f, 0), (burst, 2.4f), (burst + .7f, .92f), (burst + .9f, 1.05f))
            .Turn("Item", (burst, -720), (burst + .8f, 0));
    }

    /// <summary>
    /// Brings in the name and its plate together, then the rarity, then the "NEW!" mark. The last
    /// key lies half a second after the given start.
    /// </summary>
    static Clip Words(Clip clip, float from) =>
        clip.Scale("Name", (from, 0), (from + .2f, 1.1f), (from + .3f, 1))
            .Scale("Decoration", (from, 0), (from + .3f, 1))
            .Scale("Rarity", (from + .1f, 0), (from + .3f, 1.2f), (from + .4f, 1))
            .Scale("New", (from + .2f, 0), (from + .4f, 1.2f), (from + .5f, 1));

    /// <summary>Adds the objects of the rarest seals' animation, which are invisible unless its clip plays.</summary>
    static void AddBurst(SceneObject look, Timeline appear, int gemCount)
    {
        var spark = new Sticker("rarest spark", static (c, r) => DrawSpark(c, r), 0).Sized(260, 260).Named("Spark");
        // The index modulo five gives each colour to two of the ten gems, opposite each other in
        // the ring. Gems of one colour have the same key.
        var gems = Ring("Gems", gemCount, static i =>
            new Sticker((i % _rainbow.Length, "rarest gem"), (c, r) => DrawGem(c, r, _rainbow[i % _rainbow.Length])).Sized(64, 80)
        );
        // Scale 0 hides both until the clip scales them up. The other clips have no keys for them,
        // so they stay hidden there.
        spark.Place.LocalScale = gems.Place.LocalScale = new(0, 0, 1);
        var confetti = Glitter.Confetti(110, 1300, _rainbow);
        look.Put(
            gems,
            spark,
            confetti.Named("Confetti").Hidden(),
            new Image { Alpha = 0, TakesHits = false }
                .Placed(static p => p.Stretch())
                .Named("Flash")
        );
        // Places the gems straight after the light, before the wave and the item, while the spark,
        // confetti and flash stay last.
        gems.SiblingIndex = 1;
        // Uses the same share of the length as RarestClip, so the second sound falls on the burst
        // at 1.168 seconds. Both must keep using BurstPoint.
        appear
            .Call(0, () => spark.PlaySound("charge").Forget())
            .Call(appear.Duration * (float)BurstPoint, () => spark.PlaySound("rainbow").Forget());
    }

    /// <summary>
    /// Sets parts on a circle around the seal's place at (0, 70). A count of 0 skips the loop, and
    /// with it the division, and leaves an empty object that the clip can still move.
    /// </summary>
    static SceneObject Ring(string name, int count, Func<int, Sticker> make)
    {
        var ring = new SceneObject(name);
        ring.Place.At(0, 70);
        for (var i = 0; i < count; i++)
        {
            // Sine for x and cosine for y start the circle at the top and go clockwise. With 12
            // parts, number 3 is at (345, 0), turned by -90 degrees to point outwards.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var part = make(i);
            part.Place.At(sin * 345, cos * 345).LocalRotation = new(0, 0, -i * 360f / count);
            ring.Put(part);
        }
        return ring;
    }

    static NewItemOverlayView.RarityPair Make(
        SceneObject item,
        SceneObject rarity,
        bool isHead,
        bool isCollabo,
        Clip held,
        Clip first,
        Clip second
    )
    {
        var rays = Rays(1700, SKColors.White);
        // The crown is a child of the rays, so it turns with them and fades in with the light.
        if (isHead)
            rays.Put(Ring("Crown", 12, static _ => Ui.Glyph(Sign.Star, 56, Palette.Gold)));
        // Collaboration units and seals have a wider, fainter mint light behind their own.
        if (isCollabo)
            rays.Put(Rays(2400, Palette.Mint).Placed(static p => p.LocalRotation = new(0, 0, 12)).With(new CanvasGroup { Alpha = .3f }));
        // The clips move the light as a whole. Inside it, the rays keep turning after the clips have ended.
        var light = new CanvasGroup()
            .Named("Rays")
            .Put(rays.Named("Turning").Turning(6), Glitter.Dust(1300, 800, 14, Palette.Paper, Palette.Gold));
        // The second name is a child of this label, so it follows the name's scale without keys of
        // its own.
        var name = Ui.Text(Type.Great with { Size = 60 }).Sized(680, 84).Named("Name");
        name.Place.At(0, -310);
        var secondName = Ui.Text(Type.Tag with { Size = 28 }).Sized(480, 44);
        name.Put(secondName.Placed(static p => p.At(0, 70)));
        var isNew = Ui.Letters("NEW!", 84, 6, Palette.Coral, Palette.Gold).Named("New");
        isNew.Place.At(450, 330);
        // The stars of units and the word of seals both get this name, so the same clip keys work
        // for either.
        rarity.Name = "Rarity";
        var decoration = new Sticker("no plate", static (_, _) => { }).Sized(900, 104).Named("Decoration");
        decoration.Place.At(0, -312);
        var target = Ui.Layer("Look", light, Glitter.Wave(2000).Named("Wave"), item, decoration, rarity, name, isNew);
        target.Active = false;

        // Makes a new timeline at each call, even for the same clip, so calls added to one don't
        // sound in another. Parts that Seal and Unit put into the target later, such as "Cheer" or
        // "Spark", are not there yet when this runs.
        Timeline Of(Clip clip) => new Timeline().Animate(0, target, clip);
        return new()
        {
            Target = target,
            Director = target.Add(new TimelinePlayer(Of(held))),
            Playable1 = Of(first),
            Playable2 = Of(second),
            NameLabel = name,
            SecondNameLabel = secondName,
            ItemParent = item,
            NewMark = isNew,
            Rarity = rarity,
            Decoration = decoration,
            Rays = rays,
        };
    }

    /// <summary>
    /// Each ray is a triangle over .55 of a step. With 15 rays a step is 24 degrees, so a ray
    /// covers 13.2 and leaves a gap of 10.8. The glow fades to nothing at the radius, which hides
    /// the straight outer edges.
    /// </summary>
    static void DrawRays(SKCanvas c, SKRect r, SKColor[] colors)
    {
        const int rays = 15;
        var (middle, radius) = (new SKPoint(r.MidX, r.MidY), r.Width / 2);
        for (var i = 0; i < rays; i++)
        {
            var hue = colors[i % colors.Length];
            using var ray = Shape.Make(b => b.AddPoly([middle, At(i), At(i + .55f)], true));
            c.DrawPath(ray, Ink.Glow(middle, radius, hue.Light(.6f).Fade(.9f), hue.Fade(colors.Length > 1 ? .75f : .45f), hue.Fade(0)));
        }
        // With several colours the core is white, since no single one could stand for them all.
        var core = colors.Length > 1 ? SKColors.White : colors[0];
        c.DrawCircle(middle, radius * .5f, Ink.Glow(middle, radius * .5f, core.Light(.7f).Fade(.9f), core.Fade(0)));

        SKPoint At(float i) =>
            new(middle.X + MathF.Cos(i * MathF.Tau / rays) * radius, middle.Y + MathF.Sin(i * MathF.Tau / rays) * radius);
    }

    /// <summary>A ribbon with swallowtails.</summary>
    static void DrawPlate(SKCanvas c, SKRect r, SKColor[] colors)
    {
        // A single colour becomes dark, light and dark again, so that the band shines like metal.
        // Several colours are used as they are.
        SKColor[] foil = colors.Length > 1 ? colors : [colors[0].Deep(.15f), colors[0].Light(.3f), colors[0].Deep(.15f)];
        // The tails are drawn first, and the band covers their inner ends. On the plate's width of
        // 900 the band reaches 370 from the middle and the tails begin at 340, so they overlap by
        // 30. These numbers are fixed, so another width needs a new path.
        var tails = Shape.Both(Shape.Svg("M340-30H450L416 16L450 62H340Z")).At(r.MidX, r.MidY);
        c.Sticker(tails, Ink.Across(r, [.. foil.Select(static hue => hue.Deep(.25f))]), 6, 5);
        var band = new SKRect(r.Left + 80, r.Top, r.Right - 80, r.Bottom);
        c.Sticker(Shape.Round(band, 20), Ink.Across(band, foil), 6, 5);
        c.DrawPath(Shape.Round(band.Grow(-10), 12), Ink.Stitch(SKColors.White.Fade(.7f), 3));
    }

    static void DrawSpark(SKCanvas c, SKRect r)
    {
        c.DrawCircle(r.MidX, r.MidY, r.Width / 2, Ink.Glow(new(r.MidX, r.MidY), r.Width / 2, SKColors.White, Palette.Gold.Fade(0)));
        c.DrawPath(Shape.Star(r.MidX, r.MidY, r.Width / 2, points: 4, inner: .22f), Ink.Across(r, Rarity.UR.Foil()));
    }

    static void DrawGem(SKCanvas c, SKRect r, SKColor hue)
    {
        var (top, right, bottom, left) = (
            new SKPoint(r.MidX, r.Top),
            new SKPoint(r.Right, r.MidY),
            new SKPoint(r.MidX, r.Bottom),
            new SKPoint(r.Left, r.MidY)
        );
        c.Sticker(Shape.Make(b => b.AddPoly([top, right, bottom, left], true)), Ink.Down(r, hue.Light(.3f), hue.Deep(.1f)), 5, 3);
        // A pale triangle over the upper left quarter makes the flat diamond look cut.
        c.DrawPath(Shape.Make(b => b.AddPoly([top, new(r.MidX, r.MidY), left], true)), Ink.Fill(SKColors.White.Fade(.55f)));
    }
}
