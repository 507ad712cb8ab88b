/*
 * Paints the settings at and under water: sea, beach, headland, raft and reef, with the shells,
 * swell and kelp in front of them. Water fills the view from the horizon down, and Headland calls
 * it first to put its land on top, while Beach and Raft are floors that All lays over the same
 * sea. Every method paints from back to front, since later shapes hide earlier ones. Heights come
 * from Horizon, Ground and Easel.Height, so the parts meet at any proportion of sky to floor.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

static partial class Settings
{
    /// <summary>A level sea of ruled paper.</summary>
    static void Water(Easel e)
    {
        e.Wash(e.Horizon, Easel.Height + 2, 0xFFB8ECF6, 0xFF58B8E8, 0xFF3C9CDC, 0xFF2C80C8);
        for (var i = 0; i < 9; i++)
        {
            // The power of 1.5 crowds the lines near the horizon. The first lies on the horizon,
            // the fifth at .5^1.5 = .35 of the way, not at half, and the ninth on Ground.
            var y = e.Horizon + (e.Ground - e.Horizon) * MathF.Pow(i / 8f, 1.5f);
            e.Line(0, y, e.Width, y, White.Fade(.3f), 2.5f);
        }
        e.Strew(26, e.Horizon + 22, e.Ground - 10, .35f, 1.35f, () => Wave(e));
    }

    static void Beach(Easel e)
    {
        var tide = e.Rolling(e.Ground + 6, 12, 190);
        // Foam: a scalloped white edge 20 to 32 units above the tide line. The wet sand that
        // follows starts at the tide line itself, so only that strip stays white.
        e.Fill(e.Below(x => tide(x) - 20 - MathF.Abs(MathF.Sin(x / 34)) * 12, e.Ground + 50, 8), White);
        e.Fill(e.Below(tide, e.Ground + 50), 0xFFE8CC9C);
        e.Fill(e.Below(x => tide(x + 60) + 18, e.Ground + 50), Sand);
        // Starts 2 units above the lower end of the fills and in the same Sand, so no gap opens
        // between the beach and the floor.
        e.Wash(e.Ground + 48, Easel.Height + 2, Sand, 0xFFF0CE94);
        OnFloor(e, 14, () => e.Line("M-36 0Q-18-7 0 0T36 0", 0x50D0A468, 4));
    }

    static void Shells(Easel e) => e.AtEdges(Easel.Height, () =>
        {
            e.At(20, 16, 1.9f, () => Rock(e, Stone));
            e.At(190, -24, 1, e.Any(-24, 24), () =>
            {
                e.Fill("M-12 0L-42-36Q-36-66 0-68Q36-66 42-36L12 0Z", 0xFFFFC4C4);
                e.Line("M0-6V-60M-5-6L-24-52M5-6L24-52", 0xFFE8949C, 3);
            });
        });

    /// <summary>A grassy slope that climbs out of the sea to the focus, with steps up it.</summary>
    static void Headland(Easel e)
    {
        Water(e);
        // The slope runs down towards the wider part of the picture: side is 1, to the right, if
        // the focus is in the left half, and -1 otherwise.
        var (top, side) = (e.Ground * .69f, e.Focus < e.Width / 2 ? 1 : -1);
        float Slope(float x) =>
            top + (e.Ground + 20 - top) * (.5f - MathF.Cos(Math.Clamp(((x - e.Focus) * side - 110) / 760, 0, 1) * MathF.PI) / 2);
        // The bank is the grass line moved 70 towards the sea and 22 down. Painted first, it shows
        // only where the slope falls by more than 22 within 70 units; on the flat top the grass
        // hides it.
        e.Fill(e.Below(x => Slope(x - side * 70) + 22, e.Ground + 20), 0xFFD4C4B4);
        e.Fill(e.Below(Slope, e.Ground + 20), 0xFF7CC884);
        for (var i = 0; i < 11; i++)
        {
            // Eleven steps wind on a sine from 16 below the top to 10 above Ground. Each is 8
            // wider than the last, and its left edge moves out by 4 so that it stays centred on
            // the path.
            var (x, y) = (e.Focus + side * (i * 34 + MathF.Sin(i * .6f) * 40), top + 16 + (e.Ground - top - 26) * i / 10);
            e.Rect(x - 30 - i * 4, y, 60 + i * 8, 9 + i * .7f, Crease, 6);
        }
        // Fence posts stand 62 apart, from 150 to 584 units from the focus. The distance is taken
        // as an absolute value because x runs leftwards if side is -1.
        for (var x = e.Focus + side * 150; Math.Abs(x - e.Focus) < 640; x += side * 62)
        {
            e.Line(x, Slope(x) + 10, x, Slope(x) - 34, Paper, 8);
            e.Line(x, Slope(x) - 20, x + side * 62, Slope(x + side * 62) - 20, Paper, 5);
        }
    }

    /// <summary>A floating sheet of paper, creased where it was once a boat.</summary>
    static void Raft(Easel e) => e.At(e.Width / 2, 0, 1, () =>
        {
            // Its far edge reaches under the last figure of a full row.
            var (half, back, front) = (e.Width / 2, e.Ground, Easel.Height - 34);
            using var sheet = Shape.Make(b =>
                b.AddPoly([new(-half * .93f, back), new(half * .93f, back), new(half * 1.04f, front), new(-half * 1.04f, front)], true)
            );
            // The broad line is centred on the outline and the fill then covers its inner half,
            // which leaves 17 units of foam around the sheet.
            e.Line(sheet, White.Fade(.45f), 34);
            e.Fill(sheet, 0xFFFAF2E0);
            // Just the right half of the crease is built, and Mirrored supplies its counterpart.
            // Its corners repeat the .93 and 1.04 of the sheet, so those factors must change
            // together.
            using var fold = Shape.Make(b => b.AddPoly([new(0, back), new(half * .93f, back), new(half * 1.04f, front)], true));
            e.Mirrored(() => e.Fill(fold, 0x1C8C6C40));
            e.Line(0, back, 0, front, 0x308C6C40, 4);
        });

    static void Swell(Easel e) =>
        e.Row(250, (x, i) =>
            e.At(x, Easel.Height + 4, 2.2f + i % 2 * .5f, () =>
                e.Fill("M-60 0C-30-4-24-34 8-34C28-34 36-20 24-13C22-22 6-22 6-12C6-2 34 0 60 0Z", i % 2 == 0 ? 0xFF58B8E8 : 0xFF2C80C8)
            )
        );

    static void Reef(Easel e)
    {
        // The shafts are 600 units high, so the scale of Ground / 600 ends them exactly at Ground.
        // The sea bed, corals and fish are painted over them.
        e.Row(380, (x, _) =>
            e.At(x + e.Any(-80, 80), 0, e.Ground / 600, () => e.Shining(() => e.Fill("M0 0H90L20 600H-190Z", 0x1CFFFFFF)))
        );
        e.Fill(e.Below(e.Rolling(e.Ground * .84f, 40, 130), e.Ground + 20), 0xFF4480B4);
        e.Row(210, (x, _) =>
            e.At(x + e.Any(-70, 70), e.Ground + 8, e.Any(.7f, 1.3f), () =>
                e.Line("M0 0V-110M0-30Q-44-36-42-86M0-52Q38-56 36-104M-40-62L-62-76", e.OneOf(0xFFFF8C9C, 0xFFFFB870, 0xFFD89CF0), 17)
            )
        );
        e.Strew(9, e.Ground * .15f, e.Ground * .6f, .7f, 1.1f, () => e.Fill("M-30 0Q0-22 22-3L38-14V14L22 3Q0 22-30 0Z", 0x70D8F8FF));
    }

    static void Kelp(Easel e)
    {
        e.AtEdges(Easel.Height, () =>
        {
            // Three stalks, each 62 further in and smaller than the one before: scales 1.5, 1.08
            // and .66.
            for (var i = 0; i < 3; i++)
                e.At(10 + i * 62, 20, 1.5f - i * .42f, () =>
                    e.Fill("M-20 0C-60-110 20-170-16-270C-40-350 10-400 14-450C50-370 6-340 26-270C60-160-10-110 24 0Z", 0xFF2C9078)
                );
        });
        e.Strew(22, 20, Easel.Height, .6f, 1.2f, () => e.Shining(() => e.Line(Shape.Circle(0, 0, e.Any(6, 16)), White.Fade(.45f), 3)));
    }
}
