namespace Tarvo.Art;

/// <summary>Whole landscapes, for battles, the home screen and stories.</summary>
static class Scenes
{
    /// <summary>The background of a story, with the landmark visible between the speakers.</summary>
    public static void Stage(SKCanvas c, SKRect r, ArtSubject who) => Landscapes.Draw(c, r, who.Land, who.Seed, .5f, .62f, .8f);

    public static void Thumbnail(SKCanvas c, SKRect r, ArtSubject who) => Landscapes.Draw(c, r, who.Land, who.Seed, .3f, .7f);

    public static void Home(SKCanvas c, SKRect r, ArtSubject who) => Landscapes.Draw(c, r, who.Land, who.Seed, .24f, .72f, .95f);

    public static void Poster(SKCanvas c, SKRect r, ArtSubject who)
    {
        Landscapes.Draw(c, r, who.Land, who.Seed, .18f, .74f, .9f);
        Boards.Someone(c, who, r.Width * .68f, r.Bottom - r.Height * .06f, r.Height * .74f);
    }

    /// <summary>A moment of a story: two people meet in the evening light.</summary>
    public static void Still(SKCanvas c, SKRect r, ArtSubject who)
    {
        Landscapes.Draw(c, r, who.Land, who.Seed, .5f, .72f, .9f);
        var other = who with { Seed = who.Seed + 11, Look = "", Element = (Element)(1 + (int)who.Element % 7) };
        (who.Figure with { Pose = Pose.Idle }).Draw(c, r.Width * .34f, r.Height * .97f, r.Height * .62f);
        (other.Figure with { Pose = Pose.Idle }).Draw(c, r.Width * .66f, r.Height * .97f, r.Height * .62f, true);
        c.DrawRect(r, Ink.Glow(new(r.MidX, r.MidY), r.Width * .62f, SKColors.Transparent, SKColors.Transparent, Night.Fade(.45f)));
    }
}
