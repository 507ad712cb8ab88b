namespace Tarvo.Art;

/// <summary>Advertisements for a gacha: three of its rewards, with their real names and rarities, in its own livery.</summary>
static class Posters
{
    public static void Poster(SKCanvas c, SKRect r, ArtSubject who)
    {
        var bill = BillOf(who);
        var (left, middle, right) = (r.Width * .485f, r.Width * .69f, r.Width * .895f);
        Ground(c, r, who, middle);
        // Tails and capes are wide, so the two smaller figures must be in front.
        Show(c, bill, who, middle, r.Bottom - 30, r.Height * .8f);
        Show(c, bill, bill.Left, left, r.Bottom - 30, r.Height * .56f);
        Show(c, bill, bill.Right, right, r.Bottom - 30, r.Height * .56f);
        foreach (var (one, x) in new[] { (bill.Left, left), (who, middle), (bill.Right, right) })
            Tag(c, bill, one, x, r.Bottom - 48);
        var livery = LiveryOf(who);
        livery.DrawEmblem(c, 104, r.Height * .18f, 72);
        livery.Write(c, bill.Title, Box(184, r.Height * .18f - 64, r.Width * .37f, 128));
        if (bill.HasWindow)
            c.Text(bill.Call, 46, 497, 28, White, rim: Night, max: 500);
        else
            Note(c, Box(44, 256, 480, 240), bill.Call);
    }

    /// <summary>A small banner for lists, with only the main figure and the name.</summary>
    public static void Banner(SKCanvas c, SKRect r, ArtSubject who)
    {
        var bill = BillOf(who);
        var x = r.Right - r.Height * .46f;
        c.Window(
            r.Grow(-16),
            () =>
            {
                Ground(c, r, who, x);
                Show(c, bill, who, x, r.Bottom + r.Height * .12f, r.Height * (bill.AreSeals ? 1.12f : .98f));
            },
            36
        );
        Boards.Signature(c, r, LiveryOf(who), bill.Title);
    }

    /// <summary>
    /// Explains a gacha's rule as a sum: the bill's left subject, its title as the operator, and its right subject. Its call is the
    /// caption.
    /// </summary>
    public static void Tips(SKCanvas c, SKRect r, ArtSubject who)
    {
        var bill = BillOf(who);
        var view = new SKRect(r.Left, r.Top, r.Right, r.Bottom - 150);
        Ground(c, view, who, r.MidX);
        c.DrawRect(new(r.Left, view.Bottom, r.Right, r.Bottom), Ink.Fill(Paper));
        var figures = bill with { AreSeals = false };
        foreach (var (one, side, x) in new[] { (bill.Left, figures, r.MidX - 320), (bill.Right, bill, r.MidX + 320) })
        {
            Show(c, side, one, x, view.Bottom - 80, 420);
            Tag(c, side, one, x, view.Bottom - 48);
        }
        c.Text(bill.Title, r.MidX, view.MidY, 150, White, Center, Night, 16, 220);
        c.Text(bill.Call, r.MidX, r.Bottom - 75, 40, Plum, Center, max: r.Width - 80);
    }

    static Livery LiveryOf(ArtSubject who) => Livery.Of(who.Livery) ?? new("first-star", who.Element.Hue(), Paper, Livery.Hand.Ribbon);

    static ArtBill BillOf(ArtSubject who) =>
        who.Bill ?? new(who.Fair(), who.Call(), who with { Seed = who.Seed + 7 }, who with { Seed = who.Seed + 13 }) { HasWindow = true };

    /// <summary>The land, flooded with light from the main figure's position.</summary>
    static void Ground(SKCanvas c, SKRect r, ArtSubject who, float x)
    {
        var (_, hue, bright, _) = LiveryOf(who);
        Landscapes.Draw(c, r, who.Land, who.Seed, .3f, .8f, .8f);
        c.DrawRect(r, Ink.Glow(new(x, r.MidY), r.Width * .7f, bright.Light(.4f).Fade(.9f), hue.Fade(.5f), hue.Deep(.6f).Fade(.55f)));
        Seals.Rays(c, x, r.Height * .55f, r.Width, White.Fade(.1f), 16);
    }

    static void Show(SKCanvas c, ArtBill bill, ArtSubject who, float x, float foot, float height)
    {
        if (bill.AreSeals)
            Seals.Draw(c, x, foot - height * .52f, height * .38f, who);
        else
            Boards.Someone(c, who, x, foot, height);
    }

    /// <summary>A hero's stars or a seal's rarity, and the name. Without a name there is no tag.</summary>
    static void Tag(SKCanvas c, ArtBill bill, ArtSubject who, float x, float y)
    {
        if (who.Label.Length == 0)
            return;
        var rank =
            bill.AreSeals ? $"{who.Rarity}"
            : who.Being is Being.Thing or Being.Creature ? ""
            : new string('★', (int)who.Rarity);
        var (rankWidth, nameWidth) = (rank.Length == 0 ? 0 : Print.Width(rank, 24) + 10, Math.Min(170, Print.Width(who.Label, 28)));
        var start = x - (rankWidth + nameWidth) / 2;
        c.Sticker(Shape.Round(Box(start - 20, y - 25, rankWidth + nameWidth + 40, 50), 25), Ink.Fill(Night), 4, 3);
        if (rank.Length > 0)
            c.Text(rank, start, y, 24, Gold);
        c.Text(who.Label, start + rankWidth, y, 28, White, max: nameWidth);
    }

    static void Note(SKCanvas c, SKRect r, string call)
    {
        c.Sticker(Shape.Round(r, 26), Ink.Fill(Paper), 7);
        c.DrawPath(Shape.Round(r.Grow(-14), 16), Ink.Stitch(Crease.Deep(.2f), 3));
        var lines = Lines(call, 11);
        foreach (var (row, line) in lines.Index())
            c.Text(line, r.MidX, r.MidY + (row - (lines.Length - 1) / 2f) * 60, 38, Plum, Center, max: r.Width - 64);
    }

    /// <summary>Breaks a long text once: after punctuation or a space, else before "ガチャ", else after the last "の".</summary>
    internal static string[] Lines(string text, int fits)
    {
        var inner = text[..^1];
        int[] breaks =
        [
            inner.IndexOfAny(['、', '。', '！', ' ']) + 1,
            text.IndexOf("ガチャ", StringComparison.Ordinal),
            inner.LastIndexOf('の') + 1,
        ];
        var at = breaks.FirstOrDefault(static place => place > 0);
        return text.Length <= fits || at == 0 ? [text] : [text[..at].Trim(), text[at..].Trim()];
    }
}
