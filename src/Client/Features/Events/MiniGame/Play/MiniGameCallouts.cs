/*
 * Builds one Animator that holds the announcements of a run as states. A clip finds the parts it
 * moves by name, so the strings in the clips must match those given to Part. Start, TimeUp and
 * DangerHide lead back to Idle when their clips end, while Danger loops until another state is
 * played.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.MiniGame;

/// <summary>The full-screen announcements of a run: the start, the last seconds, the end.</summary>
static class MiniGameCallouts
{
    public const string Start = "MiniGameStart",
        TimeUp = "MiniGameTimeUp",
        Danger = "MiniGameTimeLimitDanger",
        DangerHide = "MiniGameTimeLimitEffectHide";

    const string Idle = "Idle";

    public static Animator Create()
    {
        // "Ready" has faded out at 1.07 s, before "Go" begins at 1.15 s, so the two words don't
        // overlap. The shade is gone at 1.6 s, while "Go" is still up.
        var start = new Clip(Start, 1.9f).Call("Ready", 0, 1.1f).Call("Go", 1.15f, 1.9f).Alpha("Shade", (0, .6f), (1.1f, .6f), (1.6f, 0));
        var timeUp = new Clip(TimeUp, 1.8f)
            .Call("End", 0, 1.8f)
            .Alpha("Edge", (0, 0))
            .Alpha("Shade", (0, 0), (.15f, .8f), (1.6f, .8f), (1.8f, 0));
        // A clip of no length: coming to rest sets these alphas to 0 at once.
        var rest = new Clip(Idle, 0).Alpha("Shade", (0, 0)).Alpha("Edge", (0, 0)).Alpha("Go", (0, 0)).Alpha("End", (0, 0));
        var graph = AnimatorGraph.Of(
            new(Idle, rest),
            new(Start, start, Idle),
            new(TimeUp, timeUp, Idle),
            new(Danger, new Clip(Danger, 1, loops: true).Alpha("Edge", (0, 1), (.7f, .35f), (1, 1))),
            new(DangerHide, new Clip(DangerHide, .3f).Alpha("Edge", (0, 1), (.3f, 0)), Idle)
        );
        return new Animator(graph) { Unscaled = true }
            .With(new CanvasGroup { BlocksHits = false })
            .Placed(static p => p.Stretch())
            .Put(
                Part("Edge", new Sticker("mini-game-danger", DrawEdge, 0) { Fineness = .25f }.Placed(static p => p.Stretch())),
                Part("Shade", Ui.Shade().Placed(static p => p.Stretch())),
                Part("Ready", Ui.Letters("よーい…", 170, 5, Palette.Mint)),
                Part("Go", Ui.Letters("スタート！", 200, 5, Palette.Gold)),
                Part("End", Ui.Letters("タイムアップ！", 190, 5, Palette.Coral))
            );
    }

    /// <summary>
    /// Parts start invisible and let presses through to the table. The name is what the clips look
    /// up.
    /// </summary>
    static SceneObject Part(string name, SceneObject content) =>
        new CanvasGroup { Alpha = 0, BlocksHits = false }
            .Named(name)
            .Placed(static p => p.Stretch())
            .Put(content);

    /// <summary>Adds words that are slapped on and peeled off again.</summary>
    static Clip Call(this Clip clip, string words, float from, float to) =>
        clip.Alpha(words, (from, 0), (from + .08f, 1), (to - .15f, 1), (to - .03f, 0))
            .Scale(words, (from, 1.8f), (from + .14f, .95f), (from + .24f, 1), (to, 1.06f));

    /// <summary>
    /// Half the line's width is 65 and three sigmas of the blur are 120, together 185, so moving
    /// the bottom by 200 takes its glow out of the sheet.
    /// </summary>
    static void DrawEdge(SKCanvas c, SKRect r)
    {
        using var paint = Ink.Line(Palette.CoralDeep, 130);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 40);
        // Keep the bottom edge free: the hand's colours must be easy to read now more than ever.
        c.DrawRect(r with { Bottom = r.Bottom + 200 }, paint);
    }
}
