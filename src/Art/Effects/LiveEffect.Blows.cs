namespace Tarvo.Art;

// The effects of weapons and skills. Dozens of these land in a second, so each is small, short and thin.
public sealed partial class LiveEffect
{
    static readonly Dictionary<string, Action<SKCanvas, float, SKColor>> _blows = new()
    {
        ["slash"] = Slash,
        ["stab"] = Stab,
        ["blow"] = Bonk,
        ["magic"] = Bolt,
        ["illusion"] = Whirl,
    };

    static void Strike(SKCanvas c, float t, Action<SKCanvas, float, SKColor> weapon, Element e)
    {
        weapon(c, t, e.Hue());
        Burst(c, Part(t, .26f, 1), e, .55f, count: 5);
    }

    /// <summary>Two crossing cuts, stamped with the element's own sign.</summary>
    static void Skill(SKCanvas c, float t, Element e)
    {
        Slash(c, Part(t, 0, .6f), e.Hue());
        c.Save();
        c.Scale(-1, 1);
        Slash(c, Part(t, .1f, .7f), e.Hue());
        c.Restore();
        Sticker(c, Shape.Svg(Sign.Of(e)), 0, 0, Pop(Part(t, .24f, .7f)) * 2.2f, 0, e.Hue());
        Burst(c, Part(t, .26f, 1), e, .9f, count: 8);
    }

    /// <summary>A crescent from the upper right to the lower left.</summary>
    static void Slash(SKCanvas c, float t, SKColor hue)
    {
        var (from, to) = (Part(t, .3f, .7f), Out(Part(t, 0, .3f)));
        if (to <= 0 || from >= 1)
            return;
        SKPoint At(int i, int side)
        {
            var k = from + (to - from) * i / 12;
            var bow = 26 * MathF.Sin(k * MathF.PI) + side * 9 * MathF.Sin(i * MathF.PI / 12);
            return new(110 - 200 * k - bow, -80 + 180 * k - bow);
        }
        var edge = Enumerable.Range(0, 13);
        using var blade = Shape.Make(b => b.AddPoly([.. edge.Select(i => At(i, 1)), .. edge.Reverse().Select(i => At(i, -1))], true));
        Sticker(c, blade, 0, 0, 1, 0, hue.Light(.2f));
    }

    /// <summary>Three needles run through from the left.</summary>
    static void Stab(SKCanvas c, float t, SKColor hue)
    {
        for (var i = 0; i < 3; i++)
        {
            var own = Part(t, i * .08f, .55f + i * .08f);
            Sticker(
                c,
                Shape.Svg("M-90 0L50-8L84 0L50 8Z"),
                -150 + 200 * Out(own),
                (i * 2 % 3 - 1) * 30,
                Pop(own),
                i * 4 - 4,
                Shade(hue, i)
            );
        }
    }

    /// <summary>A jagged star, and small ones that are knocked off the head.</summary>
    static void Bonk(SKCanvas c, float t, SKColor hue)
    {
        Flash(c, Part(t, .1f, .7f), 66, hue);
        Flash(c, Part(t, .16f, .64f), 34, Gold.Light(.4f));
        for (var i = -1; i <= 1; i++)
        {
            var own = Part(t, .25f, 1);
            Sticker(c, Shape.Svg(Sign.Star), i * 80 * own, -50 - 190 * own + 150 * own * own, Pop(own) * .9f, own * 200 * i, Gold);
        }
    }

    /// <summary>A ball with a tail of beads comes down in an arc.</summary>
    static void Bolt(SKCanvas c, float t, SKColor hue)
    {
        using var bead = Shape.Circle(0, 0, 20);
        for (var i = 4; i >= 0; i--)
            if (Part(t, i * .03f, .3f + i * .03f) is > 0 and < 1 and var own)
                Sticker(c, bead, -230 * (1 - own), -130 * (1 - own * own), 1 - i * .17f, 0, hue.Light(i * .1f));
        using var spark = Shape.Star(0, 0, 70, 4, .24f, .1f);
        Sticker(c, spark, 0, 0, Pop(Part(t, .28f, .8f)), t * 90, hue.Light(.3f));
    }

    /// <summary>Cards close in on the target in a spiral.</summary>
    static void Whirl(SKCanvas c, float t, SKColor hue)
    {
        var own = Part(t, 0, .75f);
        for (var i = 0; i < 5; i++)
        {
            var (angle, far) = (i * MathF.Tau / 5 + own * 5, 110 * (1 - own) + 14);
            var (x, y) = (MathF.Cos(angle) * far, MathF.Sin(angle) * far);
            Sticker(c, Shape.Svg("M0-22L14 0L0 22L-14 0Z"), x, y, Pop(own), float.RadiansToDegrees(angle), Shade(hue, i));
        }
    }
}
