namespace Tarvo.Art;

/// <summary>
/// What an ability looks like where it lands: flat paper shapes that fly, pop and are gone. Its name tells which: elements burst in
/// their own sign, "heal", "guard", "leader", "seal", "enemy", "repulse" and "finale" have a way of their own.
/// </summary>
public sealed class LiveEffect
{
    readonly Action<SKCanvas, float> _draw;

    LiveEffect(float length, float hit, Action<SKCanvas, float> draw, bool loops = false) =>
        (Length, Hit, _draw, Loops) = (length, hit, draw, loops);

    public float Length { get; }

    /// <summary>Goes round for as long as it is shown.</summary>
    public bool Loops { get; }

    /// <summary>When it strikes: damage is shown from here on.</summary>
    public float Hit { get; }

    public static LiveEffect Of(string name)
    {
        var words = name.ToLowerInvariant().Split('_', '-', '.');
        var element = words
            .Select(w => Enum.TryParse<Element>(w, true, out var e) && !char.IsDigit(w[0]) ? e : (Element?)null)
            .FirstOrDefault(e => e is not null);
        bool Says(params string[] any) => any.Any(words.Contains);

        if (Says("ace"))
            return new(2, 0, Halo, loops: true);
        if (Says("heal", "regeneration", "6001"))
            return new(.9f, .35f, Heal);
        if (Says("guard", "protect", "barrier", "defense", "0003"))
            return new(.8f, .3f, Guard);
        if (Says("leader", "buff", "passive"))
            return new(.8f, .3f, Cheer);
        if (Says("seal"))
            return new(.8f, .3f, Stamp);
        if (Says("enemy", "claw"))
            return new(.5f, .14f, Claws);
        if (Says("repulse", "explosion"))
            return new(.9f, .1f, Vanish);
        var sign = element ?? (Element)(1 + Lot.Pick(ArtSubject.Of(name).Seed, "effect", 7));
        return Says("finale", "special") ? new(1.4f, .5f, (c, t) => Finale(c, t, sign)) : new(.8f, .24f, (c, t) => Strike(c, t, sign));
    }

    /// <summary>Draws a moment around the middle of whom it strikes, y down, some 300 wide.</summary>
    public void Draw(SKCanvas canvas, float time)
    {
        if (Loops)
            time %= Length;
        if (time >= 0 && time < Length)
            _draw(canvas, time / Length);
    }

    /// <summary>Fast at first, then settling.</summary>
    static float Out(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);

    static float Part(float t, float from, float to) => Math.Clamp((t - from) / (to - from), 0, 1);

    /// <summary>Grows past its size, settles, shrinks away.</summary>
    static float Pop(float t) =>
        t <= 0 || t >= 1 ? 0
        : t < .25f ? Out(t / .25f) * 1.15f
        : t < .4f ? 1.15f - (t - .25f)
        : t < .75f ? 1
        : (1 - t) * 4;

    static void Sticker(SKCanvas c, SKPath shape, float x, float y, float scale, float turn, SKColor color)
    {
        if (scale < .02f)
            return;
        using var rim = Ink.Line(White, 7 / MathF.Max(1, scale * .7f));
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
        if (width < .5f)
            return;
        using var line = Ink.Line(color, width);
        c.DrawCircle(0, 0, radius, line);
    }

    static void Flash(SKCanvas c, float t, float size, SKColor color)
    {
        using var star = Shape.Star(0, 0, size, 8, .38f, .1f);
        Sticker(c, star, 0, 0, Pop(t), t * 60, color);
    }

    /// <summary>A crescent cuts from the upper right to the lower left, then the element bursts out of it.</summary>
    static void Strike(SKCanvas c, float t, Element e)
    {
        var (from, to) = (Part(t, .16f, .42f), Out(Part(t, 0, .2f)));
        if (from < 1)
        {
            SKPoint At(int i, int side)
            {
                var k = from + (to - from) * i / 12;
                var bow = 54 * MathF.Sin(k * MathF.PI) + side * 20 * MathF.Sin(i * MathF.PI / 12);
                return new(130 - 260 * k - bow, -110 + 220 * k - bow);
            }
            var edge = Enumerable.Range(0, 13);
            using var blade = Shape.Make(b => b.AddPoly([.. edge.Select(i => At(i, 1)), .. edge.Reverse().Select(i => At(i, -1))], true));
            Sticker(c, blade, 0, 0, 1, 0, e.Hue().Light(.45f));
        }
        Burst(c, Part(t, .14f, 1), e, 1);
    }

    /// <summary>Stars that circle above a head.</summary>
    static void Halo(SKCanvas c, float t)
    {
        for (var i = 0; i < 6; i++)
        {
            var angle = (t + i / 6f) * MathF.Tau;
            var near = .75f + .25f * MathF.Sin(angle);
            Sticker(c, Shape.Svg(Sign.Star), MathF.Cos(angle) * 80, MathF.Sin(angle) * 22, near, 0, Gold.Deep(.4f * (1 - near)));
        }
    }

    static void Burst(SKCanvas c, float t, Element e, float size)
    {
        var (hue, sign) = (e.Hue(), Shape.Svg(Sign.Of(e)));
        Ring(c, 130 * size * Out(t * 1.4f), 26 * (1 - Out(t * 1.2f)), hue.Light(.3f));
        Flash(c, Part(t, .12f, .6f), 84 * size, White);
        for (var i = 0; i < 10; i++)
        {
            var angle = (i + Lot.Pick(i, "turn", 10) * .06f) * MathF.Tau / 10;
            var far = (40 + (90 + Lot.Pick(i, "far", 50)) * Out(Part(t, .1f, 1))) * size;
            Sticker(
                c,
                sign,
                MathF.Cos(angle) * far,
                MathF.Sin(angle) * far * .85f,
                Pop(Part(t, .08f, 1)) * (1 + i % 3 * .35f) * size,
                i * 40 + t * 160,
                i % 3 == 0 ? hue.Light(.35f) : hue
            );
        }
    }

    static void Finale(SKCanvas c, float t, Element e)
    {
        var hue = e.Hue();
        var open = Out(Part(t, .05f, .3f)) * (1 - Part(t, .75f, 1));
        if (open > 0)
            for (var i = 0; i < 12; i++)
            {
                using var ray = Ink.Fill((i % 2 == 0 ? White : hue.Light(.4f)).Fade(.5f * open));
                using var path = Shape.Svg("M0 0L-14-100H14Z").At(0, 0, 2.6f * open, i * 30 + t * 50);
                c.DrawPath(path, ray);
            }
        Burst(c, Part(t, .1f, .6f), e, 1);
        Burst(c, Part(t, .35f, 1), e, 1.45f);
        Flash(c, Part(t, .34f, .8f), 130, Gold);
    }

    static void Heal(SKCanvas c, float t)
    {
        Ring(c, 60 + 60 * Out(t), 14 * (1 - t), Mint.Light(.3f));
        for (var i = 0; i < 9; i++)
        {
            var own = Part(t, i * .05f, .6f + i * .045f);
            var x = (i * 4 % 9 - 4) * 26 + MathF.Sin(own * 5 + i) * 10;
            Sticker(
                c,
                Shape.Svg(i % 3 == 0 ? Sign.Heart : Sign.Of(Element.Green)),
                x,
                80 - 190 * own,
                Pop(own) * (1 + i % 2 * .4f),
                MathF.Sin(own * 6 + i) * 14,
                i % 3 == 0 ? Coral : Mint
            );
        }
    }

    static void Guard(SKCanvas c, float t)
    {
        Ring(c, 120 * Out(t * 2), 18 * (1 - t), Element.Blue.Hue().Light(.4f));
        Sticker(c, Shape.Svg(Sign.Shield), 0, 0, Pop(t) * 6.4f, 0, Element.Blue.Hue());
        Sticker(c, Shape.Svg(Sign.Star), 0, 0, Pop(Part(t, .1f, 1)) * 2.4f, 0, Paper);
    }

    static void Cheer(SKCanvas c, float t)
    {
        Ring(c, 50 + 80 * Out(t), 16 * (1 - t), Gold.Light(.3f));
        for (var i = 0; i < 8; i++)
        {
            var own = Part(t, i % 4 * .08f, .76f + i % 4 * .08f);
            Sticker(
                c,
                Shape.Svg("M0-16L14 2H6V16H-6V2H-14Z"),
                (i - 3.5f) * 30,
                90 - (120 + i % 3 * 30) * Out(own),
                Pop(own) * 1.2f,
                0,
                i % 2 == 0 ? Gold : Coral
            );
        }
    }

    static void Stamp(SKCanvas c, float t)
    {
        using var seal = Seals.Shape(SealKind.Recovery, 0, 0, 84);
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
            if (own is <= 0 or >= 1)
                continue;
            var (from, to) = (Part(own, .45f, 1), Out(own * 2.4f));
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

    /// <summary>Puffs of smoke and stars: somebody has left the field.</summary>
    static void Vanish(SKCanvas c, float t)
    {
        for (var i = 0; i < 9; i++)
        {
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
