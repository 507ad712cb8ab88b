/*
 * Checks the controller that plays a figure's motions: its callbacks, pausing, effects, fading and
 * control by a clip. The constructor puts the controller on a figure and shows it; time then
 * passes only while a test runs the game. Callbacks write to `_heard`, so one comparison covers
 * which were called, how often and in what order.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

public sealed class FigureControlTests : GameTest
{
    readonly ChipController _chip = new();
    readonly List<string> _heard = [];

    public FigureControlTests()
    {
        GameTemplates.Figure(ArtSubject.Of("unit_sd_0001")).Add(_chip);
        Show(_chip).Initialize();
    }

    [Theory]
    [InlineData("attack")]
    [InlineData("no_such_motion")]
    public void Waiting_for_a_word_or_for_the_end_completes_once(string motion)
    {
        _chip.AddUserDataCallback("never_said", word => _heard.Add($"word '{word}'"));
        _chip.Play(motion, playEndCallback: () => _heard.Add("end"));
        Game.Run(5);
        // A word that the motion never says is reported as an empty one when the motion ends, just
        // before the end itself. A motion that doesn't exist completes in the same way, so nobody
        // waits forever.
        Assert.Equal(["word ''", "end"], _heard);
        Assert.False(_chip.IsPlaying());
    }

    [Fact]
    public void A_paused_motion_ends_later_and_a_stopped_one_never()
    {
        _chip.Play("attack", playEndCallback: () => _heard.Add("paused"));
        _chip.Pause(true);
        Game.Run(5);
        Assert.Empty(_heard);
        _chip.Pause(false);
        Game.Run(5);

        _chip.Play("attack", playEndCallback: () => _heard.Add("stopped"));
        _chip.Stop();
        Game.Run(5);
        _chip.Play("attack", playEndCallback: () => _heard.Add("next"));
        Game.Run(5);
        // Stopping drops the callback for good: it isn't called later by the next motion either.
        Assert.Equal(["paused", "next"], _heard);
    }

    [Fact]
    public void A_clip_controls_the_figure_in_a_slot()
    {
        var stage = new ChipControlAnimationEvent(_chip.Object);
        stage.PlayUnitMotion(new(0, "", Int: 1, "attack"));
        // The figure is in slot 0, so an event for slot 1 must leave it alone.
        Assert.False(_chip.IsPlaying("attack"));
        stage.PlayUnitMotionWithLoop(new(0, "", Int: 0, "attack"));
        Game.Run(5);
        // Still playing after five seconds, since this event repeats the motion.
        Assert.True(_chip.IsPlaying("attack"));

        _chip.Object.Destroy();
        Game.Step();
        Assert.Null(stage.GetChipController(0));
    }

    [Fact]
    public void Effects_of_one_name_end_oldest_first()
    {
        var spark = new ObjectTemplate("Spark", static () => new SceneObject("Spark"));
        var (older, newer) = (_chip.CreateInstanceEffect(spark, "glow")!, _chip.CreateInstanceEffect(spark, "glow")!);
        _chip.RemoveInstanceEffect("glow");
        // The removal shows only after a step of the game.
        Game.Step();
        Assert.Equal((true, false), (older.IsGone, newer.IsGone));
    }

    /// <summary>
    /// A fade of 0 seconds is over almost at once; a negative length is accepted too and is over
    /// within .24 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, .02)]
    [InlineData(-1, .24)]
    public void A_fade_ends_in_its_time(float seconds, double over)
    {
        _chip.StartFadeOut(seconds);
        Game.Run(over);
        Assert.Equal(0, _chip.color.Alpha);
    }
}
