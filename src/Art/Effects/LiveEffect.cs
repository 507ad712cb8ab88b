/*
 * Turns an ability's name into a short animation and draws it one frame at a time. Of splits the
 * name into words, tests them in a fixed order and returns an effect that holds its length, its
 * moment of hit and a drawing method. Draw converts seconds into a share of the length from 0 to
 * 1, and the drawing methods see only that share. The ones here keep nothing between frames: they
 * work out each shape's place from the share and its index, and size it with Pop or Part before
 * handing it to Sticker.
 */
namespace Tarvo.Art;

/// <summary>
/// The effect of an ability on its target: flat paper shapes that fly, pop and disappear. The name selects it: elements burst into their
/// own sign after a weapon's blow ("red_stab") or as a "finale"; "heal", "guard", "buff", "weaken", "seal", "enemy" and "repulse" have
/// their own effects.
/// </summary>
public sealed partial class LiveEffect
{
    /// <summary>The distance from a fighter's middle down to the ground.</summary>
    const float Feet = 80;

    const string ArrowUp = "M0-16L14 2H6V16H-6V2H-14Z";

    /// <summary>
    /// Takes the share of the length that has passed, not seconds, so a drawing keeps its course
    /// when Length changes.
    /// </summary>
    readonly Action<SKCanvas, float> _draw;

    LiveEffect(float length, float hit, Action<SKCanvas, float> draw, bool loops = false) =>
        (Length, Hit, _draw, Loops) = (length, hit, draw, loops);

    public float Length { get; }

    /// <summary>Whether it repeats for as long as it is shown.</summary>
    public bool Loops { get; }

    /// <summary>When it hits, in seconds. Damage is shown from then on.</summary>
    public float Hit { get; }

    /// <summary>
    /// The first test that matches wins, so the order of the tests is part of the result:
    /// "red_heal" heals and never reaches the element. A name that matches nothing still gets an
    /// effect, the Skill at the end.
    /// </summary>
    public static LiveEffect Of(string name)
    {
        var words = name.ToLowerInvariant().Split('_', '-', '.');
        // TryParse also accepts numbers, so "6001" would pass as an element without the digit
        // check. An empty word, as in "red__stab", fails TryParse first, so w[0] is not read on
        // it.
        var element = words
            .Select(w => Enum.TryParse<Element>(w, true, out var e) && !char.IsDigit(w[0]) ? e : (Element?)null)
            .FirstOrDefault(e => e is not null);
        // Compares whole words, so "unsealed" does not count as "seal".
        bool Says(params string[] any) => any.Any(words.Contains);

        if (Says("ace"))
            return new(2, 0, Halo, loops: true);
        // With "finale" in the name, the blessing runs 1.4 seconds, hits at .5 and hands its
        // drawing to Radiant; otherwise it keeps its own times. "weaken" and "seal" below do not
        // go through here, so "finale" changes nothing for them.
        LiveEffect Blessing(float length, float hit, Action<SKCanvas, float> draw, SKColor hue) =>
            Says("finale") ? new(1.4f, .5f, (c, t) => Radiant(c, t, draw, hue)) : new(length, hit, draw);

        if (Says("heal", "regeneration", "6001"))
            return Blessing(.9f, .35f, Heal, Mint);
        if (Says("guard", "protect", "barrier", "defense", "0003"))
            return Blessing(.8f, .3f, Guard, Element.Blue.Hue());
        if (Says("leader", "buff", "passive"))
            return Blessing(.8f, .3f, Cheer, Gold);
        if (Says("weaken"))
            return new(.8f, .3f, Weaken);
        if (Says("seal"))
            return new(.8f, .3f, Stamp);
        if (Says("enemy", "claw"))
            return new(.5f, .14f, Claws);
        if (Says("repulse", "explosion"))
            return new(.9f, .1f, Vanish);
        // A name without an element gets one picked by the name's seed; adding 1 moves the pick
        // past the enum's value 0.
        var sign = element ?? (Element)(1 + Lot.Pick(ArtSubject.Of(name).Seed, "effect", 7));
        if (Says("finale", "special"))
            return new(1.5f, .55f, (c, t) => Finale(c, t, sign));
        // Words without an entry give null and are skipped, so the first word that names a blow
        // decides the weapon.
        return words.Select(_blows.GetValueOrDefault).FirstOrDefault(static blow => blow is not null) is { } weapon
            ? new(.55f, .16f, (c, t) => Strike(c, t, weapon, sign))
            : new(.8f, .24f, (c, t) => Skill(c, t, sign));
    }

    /// <summary>Draws the effect at a moment, around the middle of its target, with y down and about 300 units wide.</summary>
    public void Draw(SKCanvas canvas, float time)
    {
        // A time of 5.5 with a length of 2 becomes 1.5, a share of .75. The remainder of a
        // negative time stays negative, so nothing is drawn before the start.
        if (Loops)
            time %= Length;
        if (time >= 0 && time < Length)
            _draw(canvas, time / Length);
    }

    /// <summary>Eases out: fast at first, then slower.</summary>
    static float Out(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);

    /// <summary>
    /// Gives one shape its own clock within the effect: Part(.5, .3, .7) is .5, and it stays 0
    /// before and 1 after the span. The two ends must differ, or the division has no usable result.
    /// </summary>
    static float Part(float t, float from, float to) => Math.Clamp((t - from) / (to - from), 0, 1);

    /// <summary>Grows past its size, settles, shrinks away.</summary>
    static float Pop(float t) =>
        t <= 0 || t >= 1 ? 0
        : t < .25f ? Out(t / .25f) * 1.15f
        : t < .4f ? 1.15f - (t - .25f)
        : t < .75f ? 1
        : (1 - t) * 4;

    /// <summary>
    /// Draws the shape around its own origin, so the turn and scale leave (x, y) in place. The path
    /// stays the caller's to dispose.
    /// </summary>
    static void Sticker(SKCanvas c, SKPath shape, float x, float y, float scale, float turn, SKColor color)
    {
        // Pop gives 0 before and after its span, so shapes that wait or have finished end here.
        if (scale < .02f)
            return;
        // The canvas scale widens the rim too, so large shapes get a thinner line: at scale 2.4 it
        // is 5 / 1.92, or 2.6, which shows as about 6 units instead of 12.
        using var rim = Ink.Line(White, 5 / MathF.Max(1, scale * .8f));
        using var fill = Ink.Fill(color);
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        c.Scale(scale);
        c.DrawPath(shape, rim);
        c.DrawPath(shape, fill);
        c.Restore();
    }

    static void Ring(SKCanvas c, float radius, float width, SKColor color)
    {
        // Skia draws a stroke of width 0 as a hairline, so a ring that has thinned out must be
        // skipped, not drawn.
        if (width < .5f)
            return;
        using var line = Ink.Line(color, width);
        c.DrawCircle(0, 0, radius, line);
    }

    /// <summary>A ring on the ground around the feet.</summary>
    static void Ripple(SKCanvas c, float radius, float width, SKColor color)
    {
        if (width < .5f)
            return;
        using var line = Ink.Line(color, width);
        // The height is .26 of the width, which makes the circle look as if it lies flat on the
        // ground.
        c.DrawOval(0, Feet, radius, radius * .26f, line);
    }

    static void Flash(SKCanvas c, float t, float size, SKColor color)
    {
        using var star = Shape.Star(0, 0, size, 8, .38f, .1f);
        Sticker(c, star, 0, 0, Pop(t), t * 60, color);
    }

    /// <summary>Stars that circle above a head.</summary>
    static void Halo(SKCanvas c, float t)
    {
        for (var i = 0; i < 6; i++)
        {
            // The stars make one full turn while t goes from 0 to 1, so the last frame meets the
            // first and the loop shows no jump.
            var angle = (t + i / 6f) * MathF.Tau;
            // Runs from .5 at the back, where the sine is -1 and the star is highest, to 1 at the
            // front; the far stars are smaller and darker.
            var near = .75f + .25f * MathF.Sin(angle);
            Sticker(c, Shape.Svg(Sign.Star), MathF.Cos(angle) * 80, MathF.Sin(angle) * 22, near, 0, Gold.Deep(.4f * (1 - near)));
        }
    }

    /// <summary>Signs of the element fly outwards and leave the middle free, so that the target stays visible.</summary>
    static void Burst(SKCanvas c, float t, Element e, float size, int count = 10)
    {
        // At 0 the ring below would have its full width of 14 * size, so without this check it
        // would stand there before a delayed burst begins.
        if (t <= 0)
            return;
        var (hue, sign) = (e.Hue(), Shape.Svg(Sign.Of(e)));
        Ring(c, (50 + 80 * Out(t * 1.4f)) * size, 14 * size * (1 - Out(t * 1.2f)), hue.Light(.3f));
        for (var i = 0; i < count; i++)
        {
            var angle = (i + Lot.Pick(i, "turn", 10) * .06f) * MathF.Tau / count;
            var far = (50 + (80 + Lot.Pick(i, "far", 50)) * Out(t)) * size;
            // Three sizes take turns: 1, 1.3 and 1.6. With the square root, a burst of size 4
            // flies four times as far but its signs are only twice as large.
            var scale = Pop(t) * (1 + i % 3 * .3f) * MathF.Sqrt(size);
            Sticker(c, sign, MathF.Cos(angle) * far, MathF.Sin(angle) * far * .85f, scale, i * 40 + t * 160, Shade(hue, i));
        }
    }

    /// <summary>Makes every third shape lighter.</summary>
    static SKColor Shade(SKColor hue, int number) => number % 3 == 0 ? hue.Light(.35f) : hue;

    static void Heal(SKCanvas c, float t)
    {
        Ripple(c, 50 + 50 * Out(t), 12 * (1 - t), Mint.Light(.3f));
        for (var i = 0; i < 9; i++)
        {
            // Each shape starts .05 after the one before. The first runs from 0 to .6 and the last
            // from .4 to .96, so all are gone before the effect ends.
            var own = Part(t, i * .05f, .6f + i * .045f);
            // Scatters the columns in steps of 20 by index: 1 gives 6 - 4 = 2, so x is 40, plus a
            // sway of up to 10.
            var x = ((i * i * 5 + i) % 9 - 4) * 20 + MathF.Sin(own * 5 + i) * 10;
            Sticker(
                c,
                Shape.Svg(i % 3 == 0 ? Sign.Heart : Sign.Of(Element.White)),
                x,
                80 - 190 * own,
                Pop(own) * (.8f + i % 2 * .3f),
                MathF.Sin(own * 6 + i) * 14,
                i % 3 == 0 ? Coral : Mint
            );
        }
    }

    /// <summary>A bubble closes around the fighter, and a shield rises in front.</summary>
    static void Guard(SKCanvas c, float t)
    {
        // The bubble is full at a third of the time, holds until .6 and then fades, while its ring
        // thins by the same factor.
        var (hue, radius, there) = (Element.Blue.Hue(), 96 * Out(t * 3), 1 - Part(t, .6f, 1));
        using var glass = Ink.Fill(hue.Light(.5f).Fade(.28f * there));
        c.DrawCircle(0, 0, radius, glass);
        Ring(c, radius, 7 * there, hue.Light(.5f));
        Sticker(c, Shape.Svg(Sign.Shield), 0, 56 - 20 * Out(t), Pop(t) * 2.4f, 0, hue);
        Sticker(c, Shape.Svg(Sign.Star), 0, 54 - 20 * Out(t), Pop(Part(t, .1f, 1)) * .8f, 0, Paper);
    }

    static void Cheer(SKCanvas c, float t) => Arrows(c, t, 1, Gold, Coral);

    static void Weaken(SKCanvas c, float t) => Arrows(c, t, -1, Element.Purple.Hue(), Dusk);

    /// <param name="way">1 for up, -1 for down.</param>
    static void Arrows(SKCanvas c, float t, int way, SKColor one, SKColor other)
    {
        Ripple(c, 50 + 50 * Out(t), 12 * (1 - t), one.Light(.3f));
        for (var i = 0; i < 6; i++)
        {
            // The product comes before the remainder, so the delays run 0, .2, .1 and repeat;
            // neighbours never start together.
            var own = Part(t, i * 2 % 3 * .1f, .8f + i * 2 % 3 * .1f);
            // Upwards, the first arrow goes from 80 to -30 and the third to -90. With way -1 the
            // same path is mirrored, from -80 down to 30 and 90.
            var y = way * (80 - (110 + i % 3 * 30) * Out(own));
            Sticker(c, Shape.Svg(ArrowUp), (i - 2.5f) * 32, y, Pop(own), way > 0 ? 0 : 180, i % 2 == 0 ? one : other);
        }
    }

    static void Stamp(SKCanvas c, float t)
    {
        using var seal = Seals.Shape(SealKind.Recovery, 0, 0, 84);
        // The seal comes down from 1.6 to its true size by .28, when the small stars begin to fly,
        // so they seem thrown out by the blow.
        var down = 1.6f - .6f * Out(Part(t, 0, .28f));
        Sticker(c, seal, 0, 0, down * (1 - Part(t, .82f, 1)), -8 * (1 - Part(t, .1f, .28f)), Rarity.UR.Hue().Light(.25f));
        Sticker(c, Shape.Svg(Sign.Star), 0, 0, down * 3 * (1 - Part(t, .82f, 1)), 0, Gold);
        for (var i = 0; i < 8; i++)
        {
            var (angle, own) = (i * MathF.Tau / 8, Part(t, .28f, .9f));
            Sticker(
                c,
                Shape.Svg(Sign.Star),
                MathF.Cos(angle) * (80 + 70 * Out(own)),
                MathF.Sin(angle) * (80 + 70 * Out(own)),
                Pop(own),
                i * 30,
                i % 2 == 0 ? Gold : Mint
            );
        }
    }

    static void Claws(SKCanvas c, float t)
    {
        for (var i = 0; i < 3; i++)
        {
            var own = Part(t, i * .08f, .7f + i * .1f);
            // The slash has a fixed scale of 1, so Sticker would not hide it; outside its span it
            // must be skipped here.
            if (own is <= 0 or >= 1)
                continue;
            // The front reaches the end at about .42 of the slash's time, and the tail starts at
            // .45. The cut is thus drawn out whole before it wipes itself away.
            var (from, to) = (Part(own, .45f, 1), Out(own * 2.4f));
            // Two curves with the same ends and different middles make a blade that is pointed at
            // both ends.
            using var slash = Shape.Make(b =>
            {
                b.MoveTo(-70 + 140 * from, -80 + 160 * from);
                b.QuadTo(14, -20, -70 + 140 * to, -80 + 160 * to);
                b.QuadTo(-6, 14, -70 + 140 * from, -80 + 160 * from);
            });
            Sticker(c, slash, (i - 1) * 44, (1 - i) * 16, 1, 0, Coral);
        }
        Flash(c, Part(t, .25f, .9f), 56, White);
    }

    /// <summary>Puffs of smoke and stars, for a fighter who has left the field.</summary>
    static void Vanish(SKCanvas c, float t)
    {
        for (var i = 0; i < 9; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, spread the puffs without rows. Every
            // third one travels only .4 as far, which fills the middle.
            var (angle, far) = (i * 2.4f, (20 + 84 * Out(t)) * (i % 3 == 0 ? .4f : 1));
            using var puff = Shape.Scallop(0, 0, 34, 32, 7);
            Sticker(
                c,
                puff,
                MathF.Cos(angle) * far,
                MathF.Sin(angle) * far * .7f - 30 * t,
                (1 + i % 2 * .4f) * (1 - Part(t, .3f, 1)) * Out(t * 5),
                i * 20 + t * 60,
                Paper.To(Haze, i % 3 * .2f)
            );
        }
        for (var i = 0; i < 6; i++)
            Sticker(
                c,
                Shape.Svg(Sign.Star),
                MathF.Cos(i * 1.05f) * 150 * Out(t),
                MathF.Sin(i * 1.05f) * 130 * Out(t),
                Pop(t),
                t * 200,
                Gold
            );
    }
}
