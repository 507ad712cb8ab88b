using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.EXBossQuest;

/// <summary>Floating rocks and chains, between which the stage's background is visible, and the place of the box.</summary>
public sealed class MapView : MainQuest.MapView
{
    /// <summary>The distance from an icon down to the top of its rock.</summary>
    const float RockBelow = 62;

    readonly SceneObject _boxParent = new("Box");

    /// <param name="boss">The index of the boss's place; -1 for none.</param>
    public MapView(SKPoint[] places, int boss, SKPoint box)
        : base(new(Land.Night, 0, []))
    {
        HideLand();
        var rocks = new Sticker((places.Length, boss, "lair rocks"), (c, r) => Draw(c, r, places, boss, box), 0) { TakesHits = false };
        Add(rocks.Sized(Screen.ReferenceWidth, Screen.ReferenceHeight), new(Screen.ReferenceWidth / 2f, Screen.ReferenceHeight / 2f));
        Add(_boxParent, box);
    }

    public static SKPoint ChainMiddle(SKPoint place, SKPoint box) => new((place.X + box.X) / 2, (place.Y + RockBelow + box.Y) / 2);

    /// <summary>Replaces the box with one in the difficulty's colour.</summary>
    public TreasureBoxPresenter SetBoxData(int difficulty)
    {
        _boxParent.DestroyAllChildren();
        return new ObjectTemplate("TreasureBox", () => new TreasureBoxPresenter(difficulty).Object).Copy<TreasureBoxPresenter>(_boxParent);
    }

    static void Draw(SKCanvas c, SKRect r, SKPoint[] places, int boss, SKPoint box)
    {
        c.Save();
        c.Translate(r.Left, r.Top);
        foreach (var (index, place) in places.Index())
        {
            DrawChain(c, new(place.X, place.Y + RockBelow), box);
            // The boss's rock is larger: the player's figure is on it too.
            DrawRock(c, place, index == boss ? 1.35f : 1);
        }
        DrawRock(c, new(box.X, box.Y + 14), 1.2f);
        c.Restore();
    }

    static void DrawChain(SKCanvas c, SKPoint from, SKPoint to)
    {
        var way = to - from;
        var (links, degrees) = ((int)(way.Length / 28), float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        for (var i = 0; i < links; i++)
        {
            var link = Shape.Oval(0, 0, 18, i % 2 == 0 ? 10 : 2).At(from.X + way.X * i / links, from.Y + way.Y * i / links, 1, degrees);
            c.DrawPath(link, Ink.Line(Palette.Night, 11));
            c.DrawPath(link, Ink.Line(Palette.Haze.Light(.5f), 6));
        }
    }

    static void DrawRock(SKCanvas c, SKPoint under, float scale)
    {
        var (x, y) = (under.X, under.Y + RockBelow);
        var body = Shape.Svg("M-140 0L-112 48L-78 54L-48 92L-16 82L8 112L44 72L76 76L106 40L140 0Z").At(x, y, scale);
        c.DrawPath(body, Ink.Down(body.Bounds, Palette.Dusk, Palette.Night.Light(.12f)));
        var top = Shape.Oval(x, y, 142 * scale, 40 * scale);
        c.DrawPath(top, Ink.Down(top.Bounds, Palette.Haze.Light(.45f), Palette.Haze));
        c.DrawPath(Shape.Oval(x, y, 118 * scale, 28 * scale), Ink.Stitch(Palette.Paper.Fade(.7f), 3));
    }
}
