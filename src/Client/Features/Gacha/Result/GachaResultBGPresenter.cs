using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Presenter.Gacha;

/// <summary>A little theatre with a spotlight, unless the gacha brings its own background.</summary>
public sealed class GachaResultBGPresenter : BasePresenter
{
    readonly Sticker _defaultBG = new("gacha theatre", DrawTheatre, 0);

    public GachaResultBGPresenter()
    {
        Place.Stretch();
        this.Put(_defaultBG.Placed(static p => p.Stretch()));
    }

    public void SetUpBG(ObjectTemplate? bgPrefab)
    {
        if (bgPrefab is null)
            return;
        _defaultBG.Object.Active = false;
        bgPrefab.Copy(Object);
    }

    static void DrawTheatre(SKCanvas c, SKRect r)
    {
        var (floor, light) = (r.Height * .8f, Palette.Gold.Light(.6f));
        c.DrawRect(r, Ink.Down(r, Palette.Night.Deep(.3f), Palette.Night, Palette.Dusk.Deep(.25f)));
        for (var i = 0; i < 26; i++)
        {
            var (x, y) = (r.Width * (i * .755f % 1), r.Height * (.1f + i * .57f % 1 * .6f));
            c.DrawPath(Shape.Star(x, y, 7 + i % 4 * 4), Ink.Fill(light.Fade(.1f + i % 3 * .06f)));
        }
        var boards = new SKRect(r.Left, floor, r.Right, r.Bottom);
        c.DrawRect(boards, Ink.Down(boards, Palette.Dusk.Deep(.1f), Palette.Night));
        for (var i = -8; i <= 8; i++)
            c.DrawLine(r.MidX + i * 130, floor, r.MidX + i * 210, r.Bottom, Ink.Line(Palette.Night.Fade(.35f), 3));
        using var beam = Shape.Make(b =>
            b.AddPoly([new(r.MidX - 120, 0), new(r.MidX + 120, 0), new(r.MidX + 460, floor + 40), new(r.MidX - 460, floor + 40)], true)
        );
        c.DrawPath(beam, Ink.Down(new(0, 0, r.Width, floor + 40), light.Fade(.2f), light.Fade(0)));
        c.DrawOval(r.MidX, floor + 50, 460, 64, Ink.Fill(light.Fade(.2f)));
        DrawCurtains(c, r);
    }

    static void DrawCurtains(SKCanvas c, SKRect r)
    {
        var cloth = Palette.Wine.Deep(.3f);
        foreach (var (edge, side) in ((float, int)[])[(r.Left, 1), (r.Right, -1)])
            for (var fold = 3; fold >= 1; fold--)
            {
                using var drape = Shape.Make(b =>
                {
                    b.MoveTo(edge, 0);
                    b.LineTo(edge + side * 76 * fold, 0);
                    b.QuadTo(edge + side * 60 * fold, r.Height * .45f, edge + side * 16 * fold, r.Height * .62f);
                    b.QuadTo(edge + side * 36 * fold, r.Height * .75f, edge + side * 36 * fold, r.Height * .9f);
                    b.LineTo(edge, r.Height * .92f);
                    b.Close();
                });
                c.DrawPath(drape, Ink.Fill(cloth.Deep(.14f * (3 - fold))));
            }
        for (var x = r.Left + 80; x < r.Right + 80; x += 160)
        {
            c.DrawOval(x, 0, 92, 44, Ink.Fill(cloth));
            c.DrawOval(x, 0, 84, 34, Ink.Stitch(Palette.Gold.Fade(.6f), 3));
        }
    }
}
