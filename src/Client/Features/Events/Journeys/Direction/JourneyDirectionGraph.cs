/*
 * Builds the animator graph for a cutscene's direction. Layer puts a "Loading" state before the
 * states that Of lists and a Done state after them. JourneyDirectionPresenter sets the triggers
 * Start and Leave, which share their names with states, and waits for the tags WaitButtonClick and
 * EndState.
 */
using System.Numerics;
using Direction = Tarvo.Data.Enum.JourneyEnum.DIRECTION_ENUM;

namespace Tarvo.View;

/// <summary>The cutscenes of a journey. They move the objects "Party" and "Words"; a state's first tag is the party's motion.</summary>
static class JourneyDirectionGraph
{
    public const string Start = "Start",
        Leave = "Leave",
        Arrived = "Arrived",
        IsGreatSuccess = "IsGreatSuccess",
        WaitButtonClick = "WaitButtonClick",
        EndState = "EndState";

    const string Done = "Done";
    const string Party = "Ground/Party";
    /// <summary>
    /// Counted from the resting place, so the party stands at x = 190 + 1700 = 1890 when it is out
    /// of sight.
    /// </summary>
    const float Offstage = 1700;

    static readonly Vector2 _rest = new(190, -230);

    /// <summary>
    /// The last case serves the homecoming. Its "Success" and "GreatSuccess" states name no next
    /// state, so the graph stays there until Leave is triggered.
    /// </summary>
    public static AnimatorGraph Of(Direction direction) =>
        direction switch
        {
            Direction.StartJourney => Graph(
                new(Start, FadeIn(.25f).Position(Party, At(0, 0)), Arrived, JourneyPartyView.Stand),
                new(Arrived, Words(.8f), Leave, JourneyPartyView.Cheer),
                new(Leave, FadeOut(1.2f).Position(Party, At(0, 0, Ease.InQuad), At(1.2f, Offstage)), Done, JourneyPartyView.Walk)
            ),
            Direction.SuspendJourney => Graph(
                ComeBack(),
                new(Arrived, Words(1.2f), Leave, JourneyPartyView.Stand),
                new(Leave, FadeOut(.3f), Done, JourneyPartyView.Stand)
            ),
            _ => new(
                Layer(
                    ComeBack(),
                    new(Arrived, new Clip(Arrived, .3f).Alpha("Words", (0, 0), (.2f, 1)), "Success", JourneyPartyView.Stand),
                    new("Success", null, null, JourneyPartyView.Stand, WaitButtonClick),
                    new("GreatSuccess", null, null, JourneyPartyView.Cheer, WaitButtonClick),
                    new(Leave, FadeOut(.3f), Done, JourneyPartyView.Stand)
                ) with
                {
                    Ways = [new("Success", "GreatSuccess", static animator => animator.GetBool(IsGreatSuccess))],
                }
            ),
        };

    static AnimatorGraph Graph(params AnimatorState[] states) => new(Layer(states));

    /// <summary>
    /// Done keeps the whole scene at alpha 0, so nothing flashes up after the fade-out.
    /// </summary>
    static AnimatorLayer Layer(params AnimatorState[] states) =>
        new(
            AnimatorGraph.BaseLayer,
            [new("Loading"), .. states, new(Done, new Clip(Done, 0).Alpha("", (0, 0)), null, JourneyPartyView.Stand, EndState)]
        );

    static AnimatorState ComeBack() =>
        new(Start, FadeIn(1.5f).Position(Party, At(0, Offstage, Ease.OutQuad), At(1.4f, 0)), Arrived, JourneyPartyView.Walk);

    static Frame<Vector2> At(float time, float x, Ease ease = Ease.Linear) => new(time, _rest + new Vector2(x, 0), ease);

    /// <summary>
    /// The fade takes the first .25 seconds whatever the length; a longer clip leaves time for the
    /// party's walk.
    /// </summary>
    static Clip FadeIn(float seconds) => new Clip(Start, seconds).Alpha("", (0, 0), (.25f, 1));

    /// <summary>
    /// Fades during the last .25 seconds: a clip of 1.2 stays opaque until .95. A length under .25
    /// would put the first key before zero.
    /// </summary>
    static Clip FadeOut(float seconds) => new Clip(Leave, seconds).Alpha("", (seconds - .25f, 1), (seconds, 0));

    /// <summary>
    /// The words shrink from 1.4 to .96, settle at 1 after .3 seconds, and then hold for the rest
    /// of the clip.
    /// </summary>
    static Clip Words(float seconds) =>
        new Clip(Arrived, seconds).Alpha("Words", (0, 0), (.1f, 1)).Scale("Words", (0, 1.4f), (.15f, .96f), (.3f, 1));
}
