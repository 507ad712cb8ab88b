namespace Tarvo.Art;

/// <summary>
/// The cards under the seals of the mini game. Colour, sign and word identify a family at a glance; seals without a family are heads. The
/// colours beat each other as the elements do.
/// </summary>
public static class PlayingCards
{
    const string Wings = "M-2 11C-13 11-19 2-19-9C-12-9-4-6-2 3ZM2 11C13 11 19 2 19-9C12-9 4-6 2 3ZM-8-14A8 3 0 1 1 8-14A8 3 0 1 1-8-14Z";
    const string Horns = "M-15-17L-6-7Q0-10 6-7L15-17L14 1C14 20-14 20-14 1Z";
    const string Pouch = "M-6-10H6L12-3V17H-12V-3ZM0-11L-8-18H8Z";
    const string Crown = "M-16-11L-8-1L0-14L8-1L16-11L13 13H-13Z";

    public static (string Name, string Sign, SKColor Hue) Of(Being family) =>
        family switch
        {
            Being.Angel => ("天使", Wings, Element.Green.Hue()),
            Being.Thing => ("お守り", Pouch, Element.Blue.Hue()),
            Being.Devil => ("悪魔", Horns, CoralDeep),
            _ => ("ヘッド", Crown, GoldDeep),
        };

    public static void Draw(SKCanvas c, SKRect r, Being family, string caption)
    {
        var ((_, sign, hue), foot, edge) = (Of(family), r.Height * .21f, r.Width * .054f);
        c.Sticker(Shape.Round(r, r.Width * .12f), Ink.Down(r, hue.Light(.2f), hue.Deep(.1f)));
        c.DrawPath(
            Shape.Round(new(r.Left + edge, r.Top + edge, r.Right - edge, r.Bottom - foot), r.Width * .08f),
            Ink.Fill(hue.Light(.62f))
        );
        Sign.Draw(c, sign, r.Left + foot * .68f, r.Bottom - foot / 2, foot * .62f, White);
        c.Text(caption, r.MidX + foot * .42f, r.Bottom - foot / 2, foot * .6f, White, Center, max: r.Width - foot * 1.5f);
    }

    /// <summary>Draws the bubble in a card's corner: a crown, with room below for the number of hits until a head appears.</summary>
    public static void DrawCountdown(SKCanvas c, SKRect r)
    {
        c.Sticker(Shape.Round(r, r.Width * .31f), Ink.Fill(Paper), 5, 3);
        Sign.Draw(c, Crown, r.MidX, r.Top + r.Height * .22f, r.Width / 3, GoldDeep);
    }
}
