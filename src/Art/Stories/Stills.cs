/*
 * Composes each picture from back to front on a canvas of 1920 by 1080: landscape, scenery,
 * figures, then what lies on top of them. Paint picks the scene and finishes it with a shade
 * towards the edges. The scenes share Seal and Shine, and place cutouts that are built around
 * their own origin, with negative y pointing up.
 */
namespace Tarvo.Art;

/// <summary>Paints the key moments of the stories. The lowest quarter stays plain, for the text.</summary>
public static class Stills
{
    static readonly SKRect _stage = Box(0, 0, 1920, 1080);
    static readonly SKColor _sand = new(0xFFF0CE8E);
    static readonly SKColor _bark = new(0xFF6B4664);
    static readonly SKColor _petal = new(0xFFFFC2D6);

    /// <param name="guest">The creature that the moment is about.</param>
    public static SKImage Paint(StillKind kind, ArtSubject guest)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1920, 1080, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var c = surface.Canvas;
        switch (kind)
        {
            case StillKind.SandCastle:
                SandCastle(c);
                break;
            case StillKind.Blossom:
                Blossom(c, guest.Creature);
                break;
            // A kind without a case of its own also ends up here.
            default:
                FirstSeal(c, guest.Creature);
                break;
        }
        // This comes last so that it darkens figures and scenery alike, while the middle stays
        // clear.
        c.DrawRect(_stage, Ink.Glow(new(960, 480), 1250, Night.Fade(0), Night.Fade(0), Night.Fade(.5f)));
        return surface.Snapshot();
    }

    static void SandCastle(SKCanvas c)
    {
        // Only sky and clouds are taken from the landscape, since sea and beach are painted over
        // its lower part here.
        Landscapes.Draw(c, _stage, Land.Dusk, 3, parts: LandParts.Sky | LandParts.Clouds);
        var sea = Box(0, 520, 1920, 240);
        c.DrawRect(sea, Ink.Down(sea, new(0xFF8C9CE0), new(0xFF6CC8D8)));
        // The foam is slightly larger than the sand that covers it, so just a white rim remains
        // along the water.
        c.DrawPath(Shape.Scallop(960, 1080, 1500, 410, 44), Ink.Fill(Paper));
        c.DrawPath(Shape.Oval(960, 1090, 1480, 385), Ink.Fill(_sand.Light(.35f)));

        var castle = new Cutout().Add("M-250 0V-210H250V0Z", _sand).Add("M-95-200V-400H95V-200Z", _sand.Light(.15f));
        castle.Add("M-120-395L0-520L120-395Z", _sand.To(Coral, .35f)).Rod("M0-515V-590", _bark, 8).Add("M0-592L80-566L0-540Z", Coral);
        // One side tower is described, from x = 190 to 360, and mirrored to the left. It overlaps
        // the main wall, which ends at 250, so no gap shows.
        castle.Mirrored(() =>
            castle
                .Add("M190 0V-350H225V-315H258V-350H292V-315H325V-350H360V0Z", _sand.Deep(.07f))
                .Mark("M255-180V-230A20 20 0 0 1 295-230V-180Z", _sand.Deep(.4f))
                .Dots(9, Paper, 230, -70, 275, -50, 320, -76, 140, -160)
        );
        // Window and gate follow the walls, which would otherwise cover them.
        castle.Mark("M-24-290V-335A24 24 0 0 1 24-335V-290Z", _sand.Deep(.4f)).Mark("M-80 0V-95A80 80 0 0 1 80-95V0Z", _sand.Deep(.45f));
        castle.Draw(c, 960, 790);
        // The castle stands at y = 790, so this is 85 above its base, inside the gate, which is
        // 160 wide and 175 high. Move both together.
        Seal(c, new(960, 705), 52);
        (Cast.Haruno with { Feels = Mood.Joy, Armed = false }).Draw(c, 350, 840, 440);
        (Cast.Mimoza with { Feels = Mood.Joy, Armed = false }).Draw(c, 1570, 840, 440, true);
    }

    static void Blossom(SKCanvas c, Creature guest)
    {
        Landscapes.Draw(c, _stage, "woods dusk", 8, .9f, .66f, .6f);
        var leaf = new SKColor(0xFF4F8A86);
        c.DrawPath(
            Shape.Svg(
                "M780 810Q890 720 880 480L720 300L770 270L920 400L950 220H1000L1010 390L1170 270L1210 310L1050 490Q1030 720 1150 810Z"
            ),
            Ink.Fill(_bark)
        );
        // The two darker crowns come first, so that the lighter one in the middle overlaps them.
        c.DrawPath(Shape.Scallop(620, 170, 330, 170, 13), Ink.Fill(leaf.Deep(.25f)));
        c.DrawPath(Shape.Scallop(1300, 170, 330, 170, 13), Ink.Fill(leaf.Deep(.25f)));
        c.DrawPath(Shape.Scallop(960, 110, 400, 220, 15), Ink.Fill(leaf));
        // The glow must precede the flower and share its centre, or it would veil the petals.
        Shine(c, new(960, 230), 300, _petal);
        var flower = new Cutout();
        flower.Around(0, 0, 5, () => flower.Oval(0, -46, 33, 44, _petal)).Ball(0, 0, 24, Gold).Draw(c, 960, 230);

        (Cast.Haruno with { Feels = Mood.Joy, Armed = false }).Draw(c, 560, 820, 440);
        (guest with { Feels = Mood.Joy }).Draw(c, 1400, 820, 430, true);
        var book = new Cutout();
        // The origin is the foot of the spine. The cover reaches 190 to the side and the pages
        // 172, which leaves a rim of the cover visible.
        book.Pair("M0 8L190-8V-128L0-108Z", Wine)
            .Pair("M0-6Q80-44 172-24V-146Q80-166 0-122Z", Paper)
            .Mirrored(() => book.Line("M30-106Q85-130 142-120M30-78Q85-102 142-92M30-50Q85-74 142-64", Haze, 6))
            .Line("M0-122V-6", Crease, 5)
            .Draw(c, 960, 800);
    }

    static void FirstSeal(SKCanvas c, Creature guest)
    {
        Landscapes.Draw(c, _stage, "edge", 5, .9f, .7f, .6f);
        Shine(c, new(1060, 560), 820, Gold);
        (guest with { Feels = Mood.Joy }).Draw(c, 1200, 850, 520, true);
        (Cast.Haruno with { Feels = Mood.Joy, Armed = false, Pose = Pose.Cast }).Draw(c, 660, 860, 520);
        // Drawn after both figures so that neither hides it. It has the guest's x and lies 240
        // above the guest's y, so it has to move along with the guest.
        Seal(c, new(1200, 610), 64);
    }

    static void Seal(SKCanvas c, SKPoint at, float radius)
    {
        // The glow reaches 3.4 times as far as the star: about 177 for a radius of 52.
        Shine(c, at, radius * 3.4f, Gold.Light(.4f));
        new Cutout().Add(Shape.Star(0, 0, radius), Gold).Draw(c, at.X, at.Y);
    }

    /// <summary>
    /// The light fades to nothing at the radius, so the circle shows no edge.
    /// </summary>
    static void Shine(SKCanvas c, SKPoint at, float radius, SKColor light) =>
        c.DrawCircle(at, radius, Ink.Glow(at, radius, light.Fade(.7f), light.Fade(.2f), light.Fade(0)));
}
