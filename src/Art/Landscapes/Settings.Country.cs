/*
 * Paints the outdoor settings, from meadow and tea terraces to snow, clouds and crags, straight
 * onto an Easel. Most settings take three methods from here: one for the land behind, one for the
 * floor and one for the pieces at the edges, which the table All joins with a Terrain. CombField,
 * FirOrSheep and Scrap serve the Terrain instead. Y grows downwards, with Ground as the far edge
 * of the floor, and later paint covers earlier paint, so each method works from far to near.
 * Nothing is stored between calls; shapes vary through the Easel's own draws.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

static partial class Settings
{
    /// <summary>
    /// Three ridges, the farthest first. Their base lines lie at .76, .845 and .93 of Ground, and
    /// the value given to Far falls from .55 to .33 to .11, so the nearer ridges keep more of their
    /// own colour.
    /// </summary>
    static void Hills(Easel e)
    {
        for (var i = 0; i < 3; i++)
        {
            // The loop variable is one variable shared by all closures, so its value is copied to
            // depth, which is new for each ridge.
            var (ridge, depth) = (e.Rolling(e.Ground * (.76f + i * .085f), 34 - i * 8, 300 - i * 40), i);
            e.Far(.55f - i * .22f, () =>
            {
                e.Fill(e.Below(ridge, e.Ground + 20), new SKColor(0xFF6CC47E).To(0xFF54B0A4, .8f - depth * .3f));
                // The test for depth keeps trees off the farthest ridge. On the others it also
                // scales them: .4 to .55 on the middle ridge, .8 to 1.1 on the nearest.
                for (var n = 0; depth > 0 && n < e.Width / 260; n++)
                {
                    // One draw of x serves both the position and the height of the ridge there.
                    // The extra 16 units sink the foot of the tree below the edge, so that it
                    // doesn't float where the ridge slopes.
                    var x = e.Any(0, e.Width);
                    e.At(x, ridge(x) + 16, e.Any(.4f, .55f) * depth, () => Tree(e));
                }
            });
        }
    }

    static void TeaRows(Easel e)
    {
        e.Far(.5f, () => e.Fill(e.Below(e.Rolling(e.Ground * .58f, 50, 260), e.Ground), 0xFF54A0A4));
        var slope = e.Rolling(e.Ground * .66f, 26, 380);
        for (var i = 0; i < 6; i++)
        {
            // Rows drop faster as they come nearer: .04 of Ground for the second, .09 for the
            // third and .3 for the last. The bushes grow along with them from 16 to 46.
            var (drop, bush) = (e.Ground * i * (.035f + i * .005f), 16 + i * 6f);
            // The absolute sine turns the edge into round humps, each π × bush wide and .3 × bush
            // high, about 50 by 5 units in the first row. The darker fill that follows starts half
            // a bush lower and leaves just a band of this green, and the next row covers the rest.
            e.Fill(e.Below(x => slope(x) + drop - MathF.Abs(MathF.Sin(x / bush)) * bush * .3f, e.Ground + 20, 8), 0xFF94D470);
            e.Fill(e.Below(x => slope(x) + drop + bush * .5f, e.Ground + 20), 0xFF3C9460);
        }
    }

    static void Lawn(Easel e)
    {
        Plain(e, 0xFF9CD890, 0xFF5CB878);
        OnFloor(e, 22, () => Tuft(e, Leaf.Fade(.5f)));
    }

    static void Grasses(Easel e) => e.AtEdges(Easel.Height + 20, () =>
        {
            e.At(30, 0, 1.7f, () => Fern(e, 0xFF3C9868));
            e.At(170, 0, 2.2f, () => Flower(e));
            e.At(240, 0, 3, () => Tuft(e, 0xFF3C9868));
        });

    static void Trunks(Easel e)
    {
        e.Wash(-2, e.Ground + 20, 0xFF2C6C60, 0xFF7CC09C, 0xFFE0F0B4);
        // Far to near: trunks get wider and stand farther apart. The third number runs against its
        // name, as 0 is the most distant layer and 1 the nearest, where the blend towards the pale
        // green comes to (1 - 1) * .9 = 0.
        foreach (var (step, wide, haze) in new[] { (130f, 48f, .0f), (250, 84, .45f), (470, 136, 1) })
            e.Row(step, (x, _) => e.At(x + e.Any(-.25f, .25f) * step, e.Ground + 14, 1, e.Any(-4, 4), () =>
                {
                    // Comparing a float with 0 is exact here, because the value comes unchanged
                    // from the literal above. These distant trunks are flat bars that start 46
                    // units above the top of the picture, so that a tilt doesn't bare their ends.
                    if (haze == 0)
                        e.Rect(-wide / 2, -e.Ground - 60, wide, e.Ground + 60, 0x58347C6C);
                    else
                        Spine(e, wide, e.Ground * e.Any(1.1f, 1.35f), e.OneOf(Bindings).To(0xFF74B498, (1 - haze) * .9f));
                }));
        // The shaft of light is 620 units high, and the scale of Ground / 600 makes it end just
        // below the edge of the floor at any size.
        e.Row(520, (x, _) => e.At(x, 0, e.Ground / 600, () => e.Fill("M0 0H60L-90 620H-250Z", 0x20FFFCD0)));
        e.Row(150, (x, _) => e.At(x + e.Any(-40, 40), e.Ground + 20, e.Any(.5f, .8f), () => Fern(e, 0xFF48A070)));
    }

    static void Moss(Easel e)
    {
        Plain(e, 0xFF88C07C, 0xFF3C8464);
        OnFloor(e, 14, () => e.Oval(0, 0, e.Any(40, 100), 11, 0x30FFFCC0));
        OnFloor(e, 12, () => Tuft(e, 0x70286850));
    }

    static void Boughs(Easel e)
    {
        // Even and odd positions hang at different lengths, from .14 or .26 of Ground, before the
        // random part is added.
        e.Row(170, (x, i) =>
            e.At(x + e.Any(-40, 40), 0, e.Any(.7f, 1), () => Bookmark(e, e.Ground * (i % 2 == 0 ? .14f : .26f) + e.Any(20, 80)))
        );
        // The lighter leaves go first, and the darker row, which sits higher on the whole, then
        // overlaps them and hides their upper part.
        e.Row(210, (x, _) => e.Fill(Shape.Scallop(x + 90, e.Any(0, 30), 140, 66, 11), 0xFF388C64));
        e.Row(250, (x, _) => e.Fill(Shape.Scallop(x, e.Any(-30, 0), 160, 62, 11), 0xFF246450));
        e.AtEdges(Easel.Height + 20, () =>
        {
            e.At(10, 0, 1, -2, () => Spine(e, 130, 1200, e.OneOf(Bindings).Deep(.35f)));
            e.At(100, 0, 1.8f, () => Fern(e, 0xFF246450));
        });
    }

    static void CombCliffs(Easel e)
    {
        // The distance from the middle of the picture: 0 at the centre and 1 at either side.
        float Rise(float x) => MathF.Abs(x / e.Width - .5f) * 2;
        e.Far(.5f, () => Cliff(e, .5f, x => e.Ground * (.72f - Rise(x) * .5f), 0));
        // The near cliff's top lies at 1.5 × Ground in the middle, below the floor, so no cell is
        // painted there. Cells begin where 1.5 - 1.7 × Rise drops below 1, at a Rise of about .3,
        // which leaves the middle of the view open to the far cliff.
        Cliff(e, 1.15f, x => e.Ground * (1.5f - Rise(x) * 1.7f), 2);
    }

    /// <summary>
    /// Builds a wall of comb cells from the floor upwards and leaves out those above the line that
    /// top gives for their x. The parameter cell scales both the cells and their spacing; falls is
    /// the number of honey streams.
    /// </summary>
    static void Cliff(Easel e, float cell, Func<float, float> top, int falls)
    {
        for (var row = 0; row * 74 * cell < e.Ground; row++)
        {
            // Odd rows move sideways by 42.5, half of the 85 between cells, so the cells
            // interlock. With a Ground of 600 and a cell of .5, rows are 37 apart and 17 of them
            // fit.
            var (y, shift) = (e.Ground - row * 74 * cell, row % 2 * 42.5f * cell);
            e.Row(85 * cell, (x, _) =>
            {
                if (y > top(x + shift))
                    Comb(e, x + shift, y, cell);
            });
        }
        // Only two places exist: the first stream runs at .1 of the width and any later one at
        // .88, so a third would land on the second.
        for (var i = 0; i < falls; i++)
            e.At(e.Width * (i == 0 ? .1f : .88f), e.Ground, e.Ground / 600, () =>
            {
                e.Fill("M-44-400Q0-430 44-400V-300Q30-270 22-300V-30Q30 0 80 10H-80Q-20 0-16-30V-250Q-34-210-44-260Z", 0xFFFFC440);
                e.Line("M-2-380V-60", 0xFFFFF0B8, 7);
            });
    }

    static void WaxFloor(Easel e)
    {
        Plain(e, 0xFFFFEAB0, 0xFFF0BC60);
        OnFloor(e, 16, () => e.Line("M-60 0L-30-14H30L60 0L30 14H-30Z", 0x40D08420, 4));
        OnFloor(e, 4, () => e.Oval(0, 0, 80, 13, 0x70F6A828));
    }

    /// <summary>The floor of the valley on a map: a honeycomb, with honey in some of its cells.</summary>
    static void CombField(Easel e)
    {
        // Rows start small at the horizon and grow by 7 % each: with sizes .5 and .535 the steps
        // are 25 and 26.75. The right side of the tuple is evaluated before anything is assigned,
        // so y moves on by the size of the row just painted.
        for (var (y, size, row) = (e.Horizon + 10, .5f, 0); y < e.Ground + 60; (y, size, row) = (y + size * 50, size * 1.07f, row + 1))
        {
            var (at, wide, shift) = (y, size * 86, row % 2 * size * 43);
            e.Row(wide, (x, _) => e.At(x + shift, at, size, () =>
                {
                    // A draw below .12 fills the cell. The outline comes afterwards in either
                    // case, so it stays visible on top of the honey.
                    if (e.Any(0, 1) < .12f)
                        e.Fill("M0-30L40-16V16L0 30L-40 16V-16Z", 0x40F6A828);
                    e.Line("M0-30L40-16V16L0 30L-40 16V-16Z", 0x30D08420, 4);
                }));
        }
    }

    static void Drips(Easel e) => e.AtEdges(0, () =>
        {
            e.Fill(
                "M0 0H420Q380 10 370 40Q352 70 338 36Q300 20 286 60V110Q266 146 248 110V60Q200 24 170 70Q150 96 130 66Q100 50 92 100V180Q68 224 46 180V110Q30 80 0 90Z",
                0xFFEE9C20
            );
            e.Line("M60 120V176M260 70V106", 0xFFFFE49C, 7);
            Comb(e, 30, 1040, 1.7f);
            Comb(e, 176, 1090, 1.7f);
        });

    static void Drifts(Easel e)
    {
        e.Strew(6, e.Horizon * .26f, e.Horizon * .74f, 1.9f, .9f, () => Sheep(e), 8);
        for (var i = 0; i < 2; i++)
        {
            var ridge = e.Rolling(e.Ground * (.8f + i * .11f), 30, 190 + i * 60);
            e.Fill(e.Below(ridge, e.Ground + 20), White);
            // The same ridge, moved 50 to the right and 22 down, is laid over the white one. What
            // stays white is a rim of snow whose thickness changes with the slope.
            e.Fill(e.Below(x => ridge(x - 50) + 22, e.Ground + 20), i == 0 ? 0xFFC4D6F2 : 0xFFD8E4F8);
            for (var n = 0; n < e.Width / 420; n++)
            {
                var x = e.Any(0, e.Width);
                e.At(x, ridge(x) + 34, .55f + i * .35f, () => Fir(e));
            }
        }
    }

    static void Snowfield(Easel e)
    {
        Plain(e, 0xFFFCFDFF, 0xFFD8E4F8);
        OnFloor(e, 12, () => e.Fill("M-110 0Q-20-34 30-12Q70 0 120 0Q0 8-110 0Z", 0x60B4C8EC));
    }

    static void Banks(Easel e) => e.AtEdges(Easel.Height, () =>
        {
            e.At(40, -40, 2.4f, () => Fir(e));
            e.Solid("M-20 10V-110Q90-140 170-70Q290-80 380 10Z", White);
        });

    /// <summary>
    /// The growth for the snow map: a draw below .3 gives a sheep, otherwise a fir.
    /// </summary>
    static void FirOrSheep(Easel e)
    {
        if (e.Any(0, 1) < .3f)
            e.At(0, 0, .8f, () => Sheep(e));
        else
            Fir(e);
    }

    static void CloudBanks(Easel e)
    {
        e.Strew(4, e.Horizon * .35f, e.Horizon * .75f, 1.3f, .8f, () => Sheep(e), 10);
        e.Row(300, (x, _) => e.Fill(Shape.Scallop(x, e.Ground - e.Any(0, 70), 190, 90, 11), 0xFFE4DCF8));
    }

    static void CloudFloor(Easel e)
    {
        e.Row(230, (x, _) => e.Fill(Shape.Scallop(x, e.Ground + 36, 150, 48, 11), White));
        // The wash begins at the base line of the scallops and in the same white, so the puffs run
        // into the floor without a seam. It must follow them, as it covers whatever hangs below
        // that line.
        e.Wash(e.Ground + 36, Easel.Height + 2, White, 0xFFFCE4F0);
        OnFloor(e, 12, () => e.Line("M-60 0Q-44-26-20-8Q4-36 30-8Q50-20 62 0", 0x70C8BCEC, 5));
    }

    static void CloudPuffs(Easel e) => e.AtEdges(Easel.Height, () => e.Fill(Shape.Scallop(60, 10, 260, 120, 12), 0xFFDCD4F6));

    /// <summary>The night is a sheet of paper, which is peeling off here.</summary>
    static void TornHills(Easel e)
    {
        for (var i = 0; i < 2; i++)
        {
            var (ridge, bottom) = (e.Rolling(e.Ground * (.72f + i * .17f), 34 - i * 16, 170 + i * 60), e.Ground + 20);
            // The offset is drawn anew at each sampled point, which makes the edge ragged. This
            // pale layer rises 6 to 24 above the ridge and the hill itself starts 0 to 6 below it,
            // so a strip of roughly 6 to 30 units shows as torn paper.
            e.Shining(() => e.Fill(e.Below(x => ridge(x) - e.Any(6, 24), bottom, 22), 0xFFD8D0EE));
            e.Fill(e.Below(x => ridge(x) + e.Any(0, 6), bottom, 16), i == 0 ? 0xFFB4A0E4 : 0xFF7060B8);
        }
    }

    static void Shreds(Easel e)
    {
        Plain(e, 0xFFD0C4F0, 0xFF8070BC);
        OnFloor(e, 9, () => e.Shining(() => e.Fill("M-40 0L-14-12L44-8L22 8Z", 0x38F2EEFA)));
    }

    static void Curls(Easel e) => e.AtEdges(Easel.Height, () => e.Shining(() =>
            {
                e.Fill("M-2 2V-190L270 2Z", 0xFFE8E2F6);
                e.Solid("M0-190Q110-150 220-200Q210-80 270 2Z", 0xFF7C6CC0);
            }));

    static void Scrap(Easel e)
    {
        if (e.Any(0, 1) < .4f)
            e.At(0, -30, .55f, e.Any(-20, 20), () => Patch(e));
        else
            e.At(0, 0, .6f, () => Rock(e, 0xFF8478C4));
    }

    static void Spires(Easel e)
    {
        // The far row is dense and small, the near one sparse and large: scales run from .42 to
        // .77 and from .63 to about 1.16, both times the Easel's Size.
        foreach (var (step, size, haze) in new[] { (190f, .7f, .5f), (430, 1.05f, .1f) })
            e.Far(haze, () => e.Row(step, (x, _) => e.At(x + e.Any(-70, 70), e.Ground + 16, e.Any(.6f, 1.1f) * size * e.Size, () =>
                    {
                        e.Solid("M-130 0L-96-120L-80-130L-66-300L-20-340L44-326L62-190L92-170L134 0Z", 0xFFB07C74);
                        e.Line("M-66-250L50-262M-76-160L40-150M-100-70L100-84", Shade, 7);
                    })));
    }

    static void Ring(Easel e)
    {
        Plain(e, 0xFFF0CCA0, 0xFFB8846C);
        Circle(e, 0x70FFF4D8);
        OnFloor(e, 8, () => e.Line("M-40 0L-14-6L0 4L36-4", Shade, 4));
    }

    static void Boulders(Easel e) => e.AtEdges(Easel.Height + 10, () =>
        {
            e.At(30, 0, 2.4f, () => Rock(e, 0xFF845860));
            e.At(210, 0, 1.1f, () => Rock(e, 0xFF98686C));
        });
}
