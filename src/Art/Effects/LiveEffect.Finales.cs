/*
 * Draws the frames of special abilities, each computed from the progress t without state kept
 * between frames. Finale serves the elements and Radiant the helpful effects; both lay Shine at
 * the back. Finale then adds ripples, one spectacle chosen by element and a closing burst. Later
 * calls cover earlier ones, so the order of drawing is the order of depth. Within a spectacle,
 * Part gives each piece its own time window, and staggered windows make the pieces follow one
 * another.
 */
namespace Tarvo.Art;

// Special abilities have the field to themselves, and each element has a spectacle of its own.
public sealed partial class LiveEffect
{
    static void Finale(SKCanvas c, float t, Element e)
    {
        var hue = e.Hue();
        Shine(c, t, hue);
        Ripple(c, 190 * Out(t * 4), 14 * (1 - Part(t, .7f, 1)), hue.Light(.4f));
        Ripple(c, 300 * Out(Part(t, .36f, .9f)), 22 * (1 - Part(t, .36f, .9f)), White);
        // White and None share the default, Sunbeam.
        Action<SKCanvas, float, SKColor> spectacle = e switch
        {
            Element.Red => Blaze,
            Element.Blue => Breaker,
            Element.Green => Gale,
            Element.Yellow => Thunder,
            Element.Purple => Moonfall,
            Element.Black => Inkblot,
            _ => Sunbeam,
        };
        spectacle(c, t, hue);
        Burst(c, Part(t, .4f, 1), e, 1.7f, count: 12);
    }

    /// <summary>A helpful effect as a special ability: larger, played twice, and in a wheel of light.</summary>
    static void Radiant(SKCanvas c, float t, Action<SKCanvas, float> draw, SKColor hue)
    {
        Shine(c, t, hue);
        c.Save();
        c.Scale(1.2f);
        // The windows overlap, so from .3 to .65 both rounds are on screen. The test below skips a
        // round that hasn't begun or is over.
        foreach (var own in (float[])[Part(t, 0, .65f), Part(t, .3f, 1)])
            if (own is > 0 and < 1)
                draw(c, own);
        c.Restore();
    }

    /// <summary>Rays that turn slowly and fade towards their ends.</summary>
    static void Shine(SKCanvas c, float t, SKColor hue)
    {
        // Opening times fading: the rays grow early, hold, and shrink again from .7. At 0 there is
        // nothing to draw, and the gradient would have no radius.
        var open = Out(Part(t, .05f, .35f)) * (1 - Part(t, .7f, 1));
        if (open <= 0)
            return;
        // The radius matches the rays, which are 100 long and scaled by 3 * open, so the colour
        // runs out at their tips. It is also transparent at the centre and strongest halfway.
        using var light = Ink.Glow(default, 300 * open, hue.Light(.5f).Fade(0), hue.Light(.5f).Fade(.55f * open), hue.Fade(0));
        for (var i = 0; i < 10; i++)
        {
            // Ten rays 36° apart fill the circle. At returns a new path, so disposing it leaves
            // the cached triangle intact.
            using var ray = Shape.Svg("M0 0L-15-100H15Z").At(0, 0, 3 * open, i * 36 + t * 50);
            c.DrawPath(ray, light);
        }
    }

    /// <summary>Flames shoot up one after the other, the highest in the middle.</summary>
    static void Blaze(SKCanvas c, float t, SKColor hue)
    {
        var flame = Shape.Svg(
            "M0 0C-34 0-40-34-24-58C-22-46-16-42-12-44C-18-70-6-88 6-104C6-82 20-74 22-56C26-58 28-62 28-68C44-40 34 0 0 0Z"
        );
        // From the outside in, so the middle flame starts last, at .28, and covers its neighbours.
        foreach (var (i, step) in ((int[])[-2, 2, -1, 1, 0]).Index())
        {
            // The peak factor is 1.7 for the outer flames, 2.5 for the next and 3.3 for the
            // middle. The gold core below takes the opposite sway, so it flickers against its
            // flame.
            var (scale, sway) = (Pop(Part(t, .08f + i * .05f, .66f + i * .05f)) * (3.3f - Math.Abs(step) * .8f), MathF.Sin(t * 30 + i) * 4);
            Sticker(c, flame, step * 78, Feet + 14, scale, sway + step * 6, hue);
            Sticker(c, flame, step * 78, Feet + 8, scale * .55f, step * 6 - sway, Gold);
        }
    }

    /// <summary>Three waves roll over the fighter and throw their spray ahead.</summary>
    static void Breaker(SKCanvas c, float t, SKColor hue)
    {
        var wave = Shape.Svg("M-80 0C-50-10-44-92 14-92C44-92 60-72 56-52C48-66 22-66 20-44C18-20 44-6 70 0Z");
        // Centred on the crest in the wave's own coordinates, so both take the same position and
        // scale.
        using var foam = Shape.Scallop(26, -80, 30, 13, 8);
        for (var i = 0; i < 3; i++)
        {
            var own = Part(t, .04f + i * .11f, .6f + i * .11f);
            // Each later wave is smaller, lower and in front, with factors 3.1, 2.4 and 1.7.
            var (x, y, scale) = (-220 + 340 * own, Feet - 10 + i * 18, Pop(own) * (3.1f - i * .7f));
            Sticker(c, wave, x, y, scale, 0, hue.Light(i * .22f));
            Sticker(c, foam, x, y, scale, 0, White);
        }
    }

    /// <summary>A funnel of wind that carries leaves up.</summary>
    static void Gale(SKCanvas c, float t, SKColor hue)
    {
        var there = Pop(Part(t, .04f, .92f));
        using var wind = Ink.Line(hue.Light(.6f).Fade(.85f), 11 * there);
        // Ring size, spacing and pen width all depend on there, so nothing is drawn until it is
        // above 0.
        for (var i = 0; there > 0 && i < 7; i++)
        {
            var (radius, x, y) = ((44 + i * 22) * there, MathF.Sin(t * 14 + i * .8f) * 14, Feet - i * 50 * there);
            c.DrawArc(new SKRect(x - radius, y - radius * .24f, x + radius, y + radius * .24f), t * 1500 + i * 70, 250, false, wind);
        }
        for (var i = 0; i < 16; i++)
        {
            // The remainder sends a leaf back to the ground when it reaches the top: at t = .5,
            // leaf 12 is at .75 + .4 = 1.15, thus .15.
            var (high, angle) = ((i / 16f + t * .8f) % 1, t * 16 + i * 2.4f);
            var (x, y) = (MathF.Cos(angle) * (50 + 140 * high), Feet - 330 * high + MathF.Sin(angle) * 24);
            Sticker(c, Shape.Svg(Sign.Of(Element.Green)), x, y, there * Pop(high) * 1.9f, angle * 40, Shade(hue, i));
        }
    }

    /// <summary>Lightning from a cloud: left, right, then a big one in the middle.</summary>
    static void Thunder(SKCanvas c, float t, SKColor hue)
    {
        var bolt = Shape.Svg("M0 0L12-44L-8-40L6-82L-14-78L0-120H26L12-92L32-96L14-54L32-58Z");
        // The bolts start .1 apart and last longer each time: .28, .35, then .42. Each is paler
        // for its first fifth, as a flash.
        foreach (var (i, side) in ((int[])[-1, 1, 0]).Index())
            if (Part(t, .14f + i * .1f, .42f + i * .17f) is > 0 and < 1 and var own)
                Sticker(c, bolt, side * 100 - 10, Feet, side == 0 ? 3.1f : 2.9f, side * -10, own < .2f ? hue.Light(.6f) : hue);
        // Drawn after the bolts to hide their upper ends; the middle cloud comes last, over the
        // side ones.
        using var cloud = Shape.Scallop(0, 0, 96, 36, 9);
        foreach (var side in (int[])[-1, 1, 0])
            Sticker(c, cloud, side * 100, -280 - (side == 0 ? 24 : 0), Pop(Part(t, 0, .9f)), 0, side == 0 ? Haze : Dusk);
    }

    /// <summary>Stars fall at a slant, followed by the moon.</summary>
    static void Moonfall(SKCanvas c, float t, SKColor hue)
    {
        for (var i = 0; i < 7; i++)
            if (Part(t, i * .06f, .24f + i * .06f) is > 0 and < 1 and var own)
            {
                // i * 3 % 7 visits each of the seven columns once, in the order -3, 0, 3, -1, 2,
                // -2, 1, so the stars don't fall in a row. They move 220 across and 400 down, a
                // slant of about 29°, which the tail's angle must match.
                var (x, y) = ((i * 3 % 7 - 3) * 46 - 220 * (1 - own), Feet - 400 * (1 - own));
                Sticker(c, Shape.Svg("M-7 0L0-90L7 0Z"), x, y, 1, -29, hue.Light(.4f));
                Sticker(c, Shape.Svg(Sign.Star), x, y, 1.7f, own * 200, Gold);
            }
        var fall = Part(t, .16f, .37f);
        var scale = 7.5f * Out(fall * 2) * (1 - Part(t, .66f, .8f));
        // Sideways the moon moves evenly, but its drop accelerates with fall², which bends the
        // path: halfway it is at (-80, -230), and it lands upright at (0, -20).
        Sticker(c, Shape.Svg(Sign.Of(Element.Purple)), -160 * (1 - fall), -20 - 280 * (1 - fall * fall), scale, -90 * (1 - fall), hue);
    }

    /// <summary>Blots land all over the fighter, and a brush crosses it out.</summary>
    static void Inkblot(SKCanvas c, float t, SKColor hue)
    {
        for (var i = 0; i < 7; i++)
        {
            // Softness .5 leaves no straight edges, so the star becomes a blob. Size and number of
            // points repeat every three blots.
            using var blot = Shape.Star(0, 0, 34 + i % 3 * 12, 7 + i % 3, .62f, .5f);
            var own = Part(t, .04f + i * .04f, .66f + i * .04f);
            // Steps of 2.4 radians, about 137°, scatter the blots round an ellipse without
            // neighbours in time landing side by side.
            Sticker(c, blot, MathF.Cos(i * 2.4f) * 140, MathF.Sin(i * 2.4f) * 110 - 30 + own * 20, Pop(own), i * 50, hue.Deep(i % 2 * .4f));
        }
        var stroke = Shape.Svg("M-110 0C-60-16 40-18 96-10L84-4L110 0L86 4L98 10C40 16-60 12-110 0Z");
        // The angles 38° and 142° mirror each other and form the cross; the second stroke follows
        // .07 later.
        Sticker(c, stroke, 0, -20, Pop(Part(t, .26f, .8f)) * 2, 38, hue.Deep(.5f));
        Sticker(c, stroke, 0, -20, Pop(Part(t, .33f, .86f)) * 2, 142, hue.Deep(.2f));
    }

    /// <summary>A column of light with haloes that sink along it.</summary>
    static void Sunbeam(SKCanvas c, float t, SKColor hue)
    {
        var there = Pop(Part(t, .12f, .86f));
        // Only the width depends on there, so the column opens and closes sideways at full height.
        var column = new SKRect(-90 * there, -420, 90 * there, Feet + 16);
        using var light = Ink.Down(column, White.Fade(0), Gold.Light(.7f).Fade(.8f), White.Fade(.6f));
        c.DrawRoundRect(column, 90 * there, 22, light);
        for (var i = 0; i < 3; i++)
        {
            var own = Part(t, i * .12f, .55f + i * .12f);
            // Fade casts alpha * 255 to a byte, so alpha must not exceed 1: 1.1 would give 280.
            using var halo = Ink.Line(Gold.Fade(Math.Min(1, Pop(own))), 10);
            c.DrawOval(0, -320 + (Feet + 320) * own, 130, 30, halo);
        }
        using var spark = Shape.Star(0, 0, 170, 4, .16f, .1f);
        Sticker(c, spark, 0, -20, Pop(Part(t, .32f, .76f)), t * 40, hue);
    }
}
