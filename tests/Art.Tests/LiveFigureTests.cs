/*
 * Tests animated figures, creatures and effects by drawing single moments and examining the
 * pixels. Draw puts a figure on a fresh bitmap at a fixed origin, and Ink counts the pixels that
 * are more than half opaque. The theories run over the motion names, the creature kinds or listed
 * cases, and each test builds its own figures, since a figure may keep pictures between draws.
 */
using SkiaSharp;

namespace Tarvo.Art.Tests;

public class LiveFigureTests
{
    public static TheoryData<string> Names => [.. Motions.All.Select(m => m.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_motion_is_visible_from_start_to_end(string name)
    {
        using var person = new LiveFigure(new Figure(20, Element.Red), 80);
        using var beast = new LiveFigure(new Creature(4, Element.Purple), 80);
        var motion = Motions.Find(name);
        // Looks at five moments, both ends included: a motion of 2 seconds is drawn at 0, 0.5, 1,
        // 1.5 and 2.
        for (var i = 0; i <= 4; i++)
            foreach (var figure in new[] { person, beast })
                Assert.True(Ink(figure, name, motion.Length * i / 4) > 1000, $"{name} is all but empty at {i}/4");
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Cues_are_within_the_motion(string name)
    {
        var motion = Motions.Find(name);
        Assert.All(motion.Cues, cue => Assert.InRange(cue.Time, 0, motion.Length));
        // A motion that doesn't loop must carry this cue at exactly half its length, so changing
        // the length means moving the cue.
        if (!motion.Loops)
            Assert.Contains(motion.Cues, cue => cue.Text == "PlayEffect" && cue.Time == motion.Length / 2);
    }

    [Theory]
    [InlineData("attack", .16f)]
    [InlineData("magic", .5f)]
    [InlineData("win", .3f)]
    public void Nothing_that_raised_arms_hold_covers_the_face(string motion, float time)
    {
        var who = new Figure(20, Element.Red) { Look = "frying-pan honeycomb-shield" };
        using var armed = new LiveFigure(who, 160);
        // The same figure without its things, so that any difference between the pictures comes
        // from them.
        using var bare = new LiveFigure(who with { Armed = false }, 160);
        var (with, without) = (Draw(armed, motion, time), Draw(bare, motion, time));
        // Makes sure that the things are drawn at all; otherwise the comparison of the face would
        // prove nothing.
        Assert.NotEqual(without.Pixels, with.Pixels);
        // The face lies in this window of 24 by 26 pixels, which holds only for the origin in Draw
        // and a height of 160.
        for (var y = 112; y < 138; y++)
        for (var x = 186; x < 210; x++)
            Assert.Equal(without.GetPixel(x, y), with.GetPixel(x, y));
    }

    public static TheoryData<CreatureKind> Kinds => [.. Enum.GetValues<CreatureKind>()];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_creature_has_a_face_that_follows_its_mood(CreatureKind kind)
    {
        // Both figures share all but the mood, so a difference can only come from the face.
        var who = new Creature(0, Element.Blue) { Shape = kind };
        using var calm = new LiveFigure(who, 80);
        using var hurt = new LiveFigure(who with { Feels = Mood.Ouch }, 80);
        Assert.NotEqual(Draw(calm, "end", 0).Pixels, Draw(hurt, "end", 0).Pixels);

        // A live figure replaces only the cut-out parts of its face, so a wince must look the same whatever mood it began with.
        Assert.Equal(Draw(hurt, "damage", .24f).Pixels, Draw(calm, "damage", .24f).Pixels);
    }

    [Fact]
    public void The_same_moment_always_looks_the_same_and_can_be_mirrored()
    {
        using var first = new LiveFigure(new Figure(3, Element.Blue), 80);
        using var second = new LiveFigure(new Figure(3, Element.Blue), 80);
        var picture = Draw(first, "attack", .3f);
        // Draws another motion in between, so that anything left over from it would show in the
        // next picture.
        Draw(second, "wait", 1);
        Assert.Equal(picture.Pixels, Draw(second, "attack", .3f).Pixels);

        var mirrored = Draw(first, "attack", .3f, -1);
        var same = 0;
        // The origin is at column 200, so column x is held against 400 - x. Column 0 is skipped,
        // because 400 lies outside the bitmap.
        for (var y = 0; y < 300; y++)
        for (var x = 1; x < 400; x++)
            if (Math.Abs(picture.GetPixel(x, y).Alpha - mirrored.GetPixel(400 - x, y).Alpha) < 90)
                same++;
        // More than 117,306 of the 119,700 pixels must agree in alpha within 90, which leaves room
        // for blurred edges.
        Assert.True(same > 300 * 399 * .98);
    }

    [Theory]
    [InlineData(1, 80, 120)]
    [InlineData(-1, 80, 120)]
    [InlineData(1, 200, 40)]
    public void A_cached_picture_of_a_loop_looks_like_its_parts(float side, float height, int visible)
    {
        using var figure = new LiveFigure(new Figure(3, Element.Blue), height);
        // The order matters: the first draw lays out the parts, and the second shows the picture
        // kept from it.
        var (laid, kept) = (Draw(figure, "wait", .5f, side).Pixels, Draw(figure, "wait", .5f, side).Pixels);
        // Fewer than 60 pixels may differ by more than the case allows; the tall figure has the
        // stricter limit.
        Assert.True(laid.Zip(kept).Count(pair => Apart(pair.First, pair.Second) > visible) < 60);
        // A later moment must look different, or one kept picture would pass for the whole loop.
        Assert.NotEqual(kept, Draw(figure, "wait", .9f, side).Pixels);

        // The largest difference in alpha or in any colour, with colours weighted by alpha so that
        // the hidden colour of a clear pixel doesn't count.
        static int Apart(SKColor a, SKColor b) =>
            new[]
            {
                a.Alpha - b.Alpha,
                Ink(a, a.Red) - Ink(b, b.Red),
                Ink(a, a.Green) - Ink(b, b.Green),
                Ink(a, a.Blue) - Ink(b, b.Blue),
            }.Max(Math.Abs);

        // Red 200 at alpha 128 counts as 200 * 128 / 255 = 100.
        static int Ink(SKColor color, byte part) => part * color.Alpha / byte.MaxValue;
    }

    [Fact]
    public void A_faded_figure_is_faint()
    {
        using var figure = new LiveFigure(new Figure(3, Element.Blue), 80);
        // The most opaque pixel should have about the alpha of the paint, 128, with a little room
        // for rounding.
        Assert.InRange(
            Draw(figure, "wait", 0, 1, new SKPaint { Color = SKColors.White.WithAlpha(128) }).Pixels.Max(p => p.Alpha),
            120,
            135
        );
    }

    [Theory]
    [InlineData("skill_effect_red")]
    [InlineData("skill_effect_white_finale")]
    [InlineData("skill_effect_green_finale")]
    [InlineData("skill_effect_blue_stab")]
    [InlineData("skill_effect_black_illusion")]
    [InlineData("skill_effect_heal_finale")]
    [InlineData("skill_effect_weaken")]
    [InlineData("skill_effect_heal")]
    [InlineData("skill_effect_guard")]
    [InlineData("skill_effect_leader")]
    [InlineData("skill_effect_seal")]
    [InlineData("skill_effect_enemy")]
    [InlineData("enemy_repulse_effect_AOB_0001_3")]
    [InlineData("skill_effect_0000_6001")]
    public void An_effect_appears_when_it_strikes_and_then_disappears(string name)
    {
        var effect = LiveEffect.Of(name);
        Assert.InRange(effect.Hit, 0, effect.Length);
        // Looks just after the strike, when the effect must cover more than 500 pixels. At its
        // full length no pixel may be more than half opaque.
        Assert.True(Ink(effect.Hit + .05f) > 500);
        Assert.Equal(0, Ink(effect.Length));

        int Ink(float time)
        {
            using var bitmap = new SKBitmap(400, 400);
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(200, 200);
            effect.Draw(canvas, time);
            return bitmap.Pixels.Count(p => p.Alpha > 128);
        }
    }

    static int Ink(LiveFigure figure, string motion, float time) => Draw(figure, motion, time).Pixels.Count(p => p.Alpha > 128);

    /// <summary>
    /// Moves the origin first and scales second, so a side of -1 mirrors the figure in place around
    /// column 200. The caller owns the bitmap.
    /// </summary>
    static SKBitmap Draw(LiveFigure figure, string motion, float time, float side = 1, SKPaint? paint = null)
    {
        var bitmap = new SKBitmap(400, 300);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(200, 220);
        canvas.Scale(side, 1);
        figure.Draw(canvas, motion, time, paint);
        return bitmap;
    }
}
