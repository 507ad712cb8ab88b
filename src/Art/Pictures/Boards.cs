/*
 * Paints the pictures that carry words or leave room for them, mostly as a scene or a plain shape
 * with lettering on top. The public methods are painters in ArtWork's table; Signature and Someone
 * are shared steps. Where there is a scene, it is drawn back to front: the landscape, then the
 * subject through Someone, then the words. A subject with a livery gets its own lettering and
 * emblem on banners and logos, and the standard lettering otherwise.
 */
namespace Tarvo.Art;

/// <summary>Pictures with words on them: banners, buttons and plates.</summary>
static class Boards
{
    /// <summary>
    /// The subject stands on the right and the words on the left. The feet lie below the lower
    /// edge, by 44 at a height of 368, so that the figure is cut off by the edge and its upper part
    /// appears larger.
    /// </summary>
    public static void Banner(SKCanvas c, SKRect r, ArtSubject who)
    {
        // Only the window is shrunk. The callback still draws with the full rectangle, so the
        // landscape reaches past the window's edges on every side.
        Board(c, r.Grow(-16), 36, () =>
        {
            Landscapes.Draw(c, r, who.Land, who.Seed, .3f, .8f, .8f);
            Someone(c, who, r.Right - r.Height * .5f, r.Bottom + r.Height * .12f, r.Height * .98f);
        });
        // A livery replaces the plain name entirely, hence the early return.
        if (Livery.Of(who.Livery) is { } livery)
        {
            Signature(c, r, livery, who.Fair());
            return;
        }
        // Break a long name after its first comma, so that it doesn't cover the face.
        var (name, room) = (who.Fair(), r.Width * .54f);
        // IndexOf returns -1 if there is no comma, which makes the end 0: the name then stays on
        // one line and is squeezed into the room. At a width of 800 the room is 432.
        var end = Print.Width(name, 64) > room ? name.IndexOf('、', StringComparison.Ordinal) + 1 : 0;
        if (end > 0)
            c.Text(name[..end], r.Left + 52, r.Top + 82, 64, White, rim: Night, max: room);
        c.Text(name[end..], r.Left + 52, r.Top + (end > 0 ? 162 : 82), 64, White, rim: Night, max: room);
    }

    /// <summary>Name and emblem on the left of a banner.</summary>
    internal static void Signature(SKCanvas c, SKRect r, Livery livery, string name)
    {
        // A single line gets a taller box and a larger emblem. At a height of 368, two lines end
        // at 34 + 2 * 98 = 230, which is just where the smaller emblem begins: 368 - 30 - 2 * 54 =
        // 230. Change these numbers together.
        var lines = Posters.Lines(name, 6);
        var high = lines.Length == 1 ? 124 : 98;
        foreach (var (row, line) in lines.Index())
            livery.Write(c, line, Box(r.Left + 32, r.Top + 34 + row * high, r.Width * .55f, high));
        var radius = lines.Length == 1 ? 80 : 54;
        livery.DrawEmblem(c, r.Left + 48 + radius, r.Bottom - 30 - radius, radius);
    }

    /// <summary>The button is gold for several draws at once, and for the only draw that a gacha has.</summary>
    public static void GachaButton(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The seed serves as the number of draws: 1 gives the quieter button without an icon, 10
        // gives a gold one that says "10回引く". Above 100 the seed isn't taken for a count, and the
        // label names no number.
        var isOne = who.Seed == 1;
        var label =
            who.Label.Length > 0 ? who.Label
            : who.Seed <= 100 ? $"{who.Seed}回引く"
            : "引く";
        c.Button(r.Grow(-20), label, isOne ? Act.Secondary : Act.Gold, isOne ? null : Sign.Packet, isOne ? 66 : 72);
    }

    public static void ListTitle(SKCanvas c, SKRect r, ArtSubject who) =>
        c.Text(who.Fair(), r.Left + 16, r.MidY, 60, White, rim: Night, max: r.Width - 32);

    public static void ListButton(SKCanvas c, SKRect r, ArtSubject who) => Board(c, r.Grow(-14), 32, () =>
        {
            Landscapes.Draw(c, r, who.Land, who.Seed, .6f, .84f);
            // The shade runs from the left edge to the middle. It comes after the landscape and
            // before the subject, so it darkens only the land.
            c.DrawRect(r, Ink.Across(new(r.Left, r.MidY, r.MidX, r.MidY), Night.Fade(.6f), Night.Fade(0)));
            Someone(c, who, r.Right - r.Height * .6f, r.Bottom + r.Height * .28f, r.Height * 1.1f);
        });

    public static void WideButton(SKCanvas c, SKRect r, ArtSubject who) => c.Button(r.Grow(-14), who.Fair(), Act.Secondary, size: 40);

    public static void RoundButton(SKCanvas c, SKRect r, ArtSubject who)
    {
        var hue = who.Element.Hue();
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width * .42f), Ink.Down(r, hue.Light(.4f), hue), r.Width * .04f);
        // The subject is clipped to the same circle as the disc. The clip has to be undone before
        // the label is drawn, because the label may be .92 of the width while the circle spans
        // only .84.
        c.Save();
        c.ClipPath(Shape.Circle(r.MidX, r.MidY, r.Width * .42f), antialias: true);
        Someone(c, who, r.MidX, r.Bottom + r.Height * .22f, r.Height * 1.05f);
        c.Restore();
        if (who.Label is { Length: > 0 } words)
            c.Text(
                words,
                r.MidX,
                r.Bottom - r.Height * .14f,
                r.Height * .2f,
                SKColors.White,
                SKTextAlign.Center,
                Palette.Night,
                max: r.Width * .92f
            );
    }

    public static void Balloon(SKCanvas c, SKRect r, ArtSubject who) => c.Balloon(r.MidX, r.Bottom - 12, who.Call(), 34);

    public static void SideBalloon(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The balloon is measured from the tip of its tail leftwards, so the tip stays put
        // whatever the words are. Its width follows the text plus 28 on each side, without a
        // limit: at a width of 240, the body reaches the left edge when the text is 156 wide.
        var tip = new SKPoint(r.Right - 8, r.MidY);
        var wide = Print.Width(who.Call(), 34) + 56;
        var body = Box(tip.X - 20 - wide, r.MidY - 38, wide, 76);
        // The tail begins 4 inside the body, so that the two overlap and leave no gap between
        // them.
        var tail = Shape.Make(b => b.AddPoly([new(body.Right - 4, tip.Y - 15), tip, new(body.Right - 4, tip.Y + 15)], true));
        c.Sticker(Shape.Round(body, 34).Plus(tail), Ink.Fill(Paper), 5, 4);
        c.Text(who.Call(), body.MidX, body.MidY, 34, Plum, Center);
    }

    public static void Plate(SKCanvas c, SKRect r, ArtSubject who)
    {
        var plate = r.Grow(-18);
        c.Sticker(Shape.Round(plate, 34), Ink.Across(plate, who.Rarity.Foil()), 8, 6);
        c.DrawPath(Shape.Round(plate.Grow(-14), 22), Ink.Fill(Paper));
        c.Text(who.Fair(), r.MidX, r.MidY, 50, Plum, Center, max: plate.Width - 90);
    }

    /// <summary>The name of a special ability on a single brush stroke.</summary>
    public static void AbilityName(SKCanvas c, SKRect r, ArtSubject who)
    {
        // The stroke is drawn around the origin and runs from -470 to 470, so it leaves 10 on each
        // side of a picture 960 wide. It doesn't scale with the rectangle.
        var stroke = Shape
            .Svg("M-470 10C-380-60 250-70 470-44C440-20 474-4 430 20C250 60-300 66-440 46C-424 34-486 26-470 10Z")
            .At(r.MidX, r.MidY);
        c.Sticker(stroke, Ink.Across(r, Dusk.Deep(.2f), Night), 5, 0);
        c.Text(who.Name(), r.MidX, r.MidY, 74, Gold.Light(.55f), Center, Night, 16, r.Width - 150);
    }

    public static void Logo(SKCanvas c, SKRect r, ArtSubject who)
    {
        if (Livery.Of(who.Livery) is not { } livery)
        {
            // The letters shrink with the length of the name: at a width of 640, four letters get
            // the full 130, ten get 580 / 10 = 58.
            c.Letters(who.Fair(), r.MidX, r.MidY, Math.Min(130, (r.Width - 60) / who.Fair().Length), 6, Gold);
            return;
        }
        // The emblem reaches down to 132 and the lettering begins at 108, so the lettering has to
        // come second to lie on top.
        livery.DrawEmblem(c, r.MidX, r.Top + 70, 62);
        livery.Write(c, who.Fair(), new(r.Left + 12, r.Top + 108, r.Right - 12, r.Bottom - 10));
    }

    /// <summary>
    /// Draws the subject according to its Being; angels and devils count as figures, like persons.
    /// The foot is the height on the canvas where a figure stands, and the other two are moved up
    /// from there to fill a similar space. The pose is drawn by lot from the seed, so it stays the
    /// same each time the picture is painted.
    /// </summary>
    internal static void Someone(SKCanvas c, ArtSubject who, float x, float foot, float height)
    {
        if (who.Being is Being.Creature)
            who.Creature.Draw(c, x, foot - height * .15f, height * .7f, true);
        else if (who.Being is Being.Thing)
            who.Thing.Draw(c, x, foot - height * .45f, height / 190);
        else
            (who.Figure with { Pose = Lot.Of(who.Seed, "banner", Pose.Win, Pose.Idle, Pose.Cast) }).Draw(c, x, foot, height);
    }

    static void Board(SKCanvas c, SKRect r, float round, Action picture) => c.Window(r, picture, round);
}
