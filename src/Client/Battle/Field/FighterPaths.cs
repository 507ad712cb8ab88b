using System.Numerics;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// The paths of units across the field, relative to their place in the formation. Master rows name the paths that a player's unit has
/// besides the default one: "MoveInHop", "ResultInFly".
/// </summary>
public static class FighterPaths
{
    public const string MoveIn = "MoveIn";
    public const string MoveOut = "MoveOut";
    public const string StartWait = "StartWait";
    public const string ResultOut = "ResultOut";
    public const string ResultIn = "ResultIn";
    public const string Stand = "Stand";
    public const string OffScreen = "OffScreen";
    public const string Charge = "Charge";

    const string ShadowPath = nameof(UnitView) + "/Shadow";

    /// <summary>Beyond the edge of the window, however wide it is.</summary>
    static float Away => Stage.Current.Screen.Width / 2 + 340;

    /// <summary>How a player's unit may arrive: the suffix of the path's name, and the clip for seconds, start and end.</summary>
    static readonly (string Name, Func<float, Vector2, Vector2, Clip> Clip)[] _gaits =
    [
        ("", static (seconds, from, to) => Walk(seconds, from, to, Ease.OutQuad)),
        ("Dash", static (seconds, from, to) => Walk(seconds, from, to, Ease.OutBack)),
        ("Hop", static (seconds, from, to) => Leap(seconds, from, to, static t => 70 * MathF.Abs(MathF.Sin(t * MathF.PI * 4)))),
        ("Fly", static (seconds, from, to) => Leap(seconds, from, to, static t => 420 * (1 - t) * (1 - t))),
    ];

    public static Animator OfPlayer() =>
        new(
            AnimatorGraph.Of([
                new AnimatorState(StartWait, Still(new(-Away, 0))),
                new AnimatorState(Stand, Still(default)),
                new AnimatorState(MoveOut, Walk(.9f, default, new(Away * 1.4f, 0), Ease.InQuad), StartWait),
                new AnimatorState(ResultOut, Walk(.7f, default, new(Away * 1.4f, 0), Ease.InQuad), StartWait),
                .. _gaits.Select(static gait => new AnimatorState(MoveIn + gait.Name, gait.Clip(.8f, new(-Away, 0), default), Stand)),
                .. _gaits.Select(static gait => new AnimatorState(
                    ResultIn + gait.Name,
                    gait.Clip(.9f, new(-Away * .8f, 0), default).Event(.89f, "Celebrate")
                )),
            ])
        );

    public static Animator OfEnemy() =>
        new(
            AnimatorGraph.Of(
                new AnimatorState(Stand, Still(default)),
                new AnimatorState(StartWait, Still(new(Away, 0))),
                new AnimatorState(OffScreen, Still(new(Away, 0))),
                // As long as one cycle of the walking motion.
                new AnimatorState(Charge, Walk(.6f, new(Away, 0), default, Ease.OutQuad), Stand),
                new AnimatorState(MoveIn, Walk(1.1f, new(Away, 0), default, Ease.OutQuad), Stand)
            )
        );

    static Clip Still(Vector2 at) => new Clip("Still", 0).Position("", new Frame<Vector2>(0, at));

    static Clip Walk(float seconds, Vector2 from, Vector2 to, Ease ease) =>
        new Clip("Walk", seconds).Position("", new Frame<Vector2>(0, from, ease), new Frame<Vector2>(seconds, to));

    /// <summary>A path through the air. The shadow stays on the ground.</summary>
    /// <param name="height">The height above the ground, for a position from 0 (start of the path) to 1 (end).</param>
    static Clip Leap(float seconds, Vector2 from, Vector2 to, Func<float, float> height)
    {
        const int steps = 32;
        return new Clip("Leap", seconds)
            .Position("", Frames(t => Vector2.Lerp(from, to, Ease.OutQuad.At(t)) + new Vector2(0, height(t))))
            .Position(ShadowPath, Frames(t => new(0, -height(t))));

        Frame<Vector2>[] Frames(Func<float, Vector2> at) =>
            [
                .. Enumerable
                    .Range(0, steps + 1)
                    .Select(static step => (float)step / steps)
                    .Select(t => new Frame<Vector2>(t * seconds, at(t), Ease.Linear)),
            ];
    }
}
