using System.Numerics;
using Mirel.Engine;

namespace Tarvo.Presenter.Battle;

/// <summary>The ways that fighters take over the field, as seen from the spot where they stand.</summary>
static class FighterPaths
{
    public const string MoveIn = "MoveIn";
    public const string MoveOut = "MoveOut";
    public const string StartWait = "StartWait";
    public const string ResultOut = "ResultOut";
    public const string ResultIn = "ResultIn";
    public const string Stand = "Stand";
    public const string OffScreen = "OffScreen";
    public const string Charge = "Charge";

    /// <summary>Beyond the edge of the widest window.</summary>
    const float Away = 1300;

    /// <param name="result">Where the fighter celebrates, from the middle of its party.</param>
    public static Animator OfPlayer(Vector2 result) =>
        new(
            AnimatorGraph.Of(
                new AnimatorState(StartWait, Still(new(-Away, 0))),
                new AnimatorState(Stand, Still(default)),
                new AnimatorState(MoveIn, Walk(1, new(-Away, 0), default, Ease.OutQuad), Stand),
                new AnimatorState(MoveOut, Walk(.9f, default, new(Away * 1.4f, 0), Ease.InQuad), StartWait),
                new AnimatorState(ResultOut, Walk(.7f, default, new(Away * 1.4f, 0), Ease.InQuad), StartWait),
                new AnimatorState(ResultIn, Walk(.9f, result - new Vector2(Away * .8f, 0), result, Ease.OutQuad).Event(.89f, "Celebrate"))
            )
        );

    public static Animator OfEnemy() =>
        new(
            AnimatorGraph.Of(
                new AnimatorState(Stand, Still(default)),
                new AnimatorState(StartWait, Still(new(Away, 0))),
                new AnimatorState(OffScreen, Still(new(Away, 0))),
                // As long as one round of the walking motion.
                new AnimatorState(Charge, Walk(.6f, new(Away, 0), default, Ease.OutQuad), Stand),
                new AnimatorState(MoveIn, Walk(1.1f, new(Away, 0), default, Ease.OutQuad), Stand)
            )
        );

    static Clip Still(Vector2 at) => new Clip("Still", 0).Position("", new Frame<Vector2>(0, at));

    static Clip Walk(float seconds, Vector2 from, Vector2 to, Ease ease) =>
        new Clip("Walk", seconds).Position("", new Frame<Vector2>(0, from, ease), new Frame<Vector2>(seconds, to));
}
