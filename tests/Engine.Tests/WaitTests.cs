/*
 * Checks how waits, delays, posted work and repeated ticks follow the frames that Step runs.
 * Waiting code resumes inside Step, so the tests compare what has happened before and after it.
 * Step takes a number of frames and their length, which is 0.02 seconds unless given.
 */
using R3;

namespace Mirel.Engine.Tests;

public sealed class WaitTests : StageTest
{
    [Fact]
    public void A_wait_is_first_tested_in_the_next_frame_and_resumes_its_caller_before_the_next_wait_is_tested()
    {
        var told = new List<string>();
        var free = true;
        async Task Take(string name)
        {
            await Wait.Until(() => free);
            free = false;
            told.Add(name);
        }
        Take("first").Forget();
        Take("second").Forget();
        Assert.Empty(told);
        Step();
        // "first" resumes and clears free before the second wait is tested, so only one gets
        // through.
        Assert.Equal(["first"], told);
        free = true;
        Step();
        Assert.Equal(["first", "second"], told);
    }

    [Fact]
    public void A_delay_follows_game_time_unless_it_is_unscaled()
    {
        var (game, real) = (Wait.Delay(100), Wait.Delay(100, unscaled: true));
        Time.Scale = 0;
        Step(5);
        Assert.True(real.IsCompleted && !game.IsCompleted);
        Time.Scale = 2;
        Step(2);
        Assert.False(game.IsCompleted);
        // At double speed a frame adds 40 ms, so two give 80 and the third passes 100.
        Step();
        Assert.True(game.IsCompleted);
    }

    [Fact]
    public async Task A_cancelled_wait_ends_silently()
    {
        var thing = Place(new SceneObject());
        var wait = Wait.Until(() => false, thing.Gone);
        wait.Forget();
        thing.Destroy();
        Step();
        Assert.True(await wait.OrCancelled());
        Assert.Empty(Lines);
    }

    [Fact]
    public void Work_of_other_threads_comes_back_in_order_and_only_between_frames()
    {
        var told = new List<int>();
        var thread = new Thread(() =>
        {
            for (var i = 0; i < 5; i++)
            {
                // Closures share the variable of a for loop, so each needs a copy of its own.
                var n = i;
                MainThread.Post(() => told.Add(n));
            }
        });
        thread.Start();
        thread.Join();
        Assert.Empty(told);
        Step();
        Assert.Equal([0, 1, 2, 3, 4], told);
    }

    [Fact]
    public void Ticks_that_were_missed_during_a_night_of_sleep_are_not_made_up_for()
    {
        var times = 0;
        using var watching = Watch.Every(1, unscaled: true).Subscribe(_ => times++);
        Step(seconds: 30_000);
        Step(5, .1);
        // The 30,000 seconds tick just once, and the next tick is due a full second later, not
        // after the 0.5 seconds run here.
        Assert.Equal(1, times);
        Step(6, .1);
        Assert.Equal(2, times);
    }

    [Fact]
    public void A_long_frame_advances_game_time_by_a_tenth_of_a_second_and_real_time_fully()
    {
        Step(1, 30);
        Assert.Equal((0.1f, 30f), (Time.Delta, Time.UnscaledDelta));
    }
}
