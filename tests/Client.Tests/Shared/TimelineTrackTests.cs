/*
 * Checks the timeline tracks that hold playback until a tap and that skip ahead on request. The
 * player and the skip adapter sit on the same screen object, while pausing goes through a
 * WaitClickModel shared by the whole stage. That model outlives a single player, so a test also
 * makes sure that a destroyed timeline doesn't leave it paused.
 */
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Shared;

public sealed class TimelineTrackTests : GameTest
{
    readonly TimelinePlayer _player = new();
    readonly SkipAreaAdapter _adapter = new();

    public TimelineTrackTests() => Screen.With(_player).With(_adapter);

    WaitClickModel Tap => Game.Stage.Shared.Get<WaitClickModel>();

    [Fact]
    public void A_timeline_waits_at_the_end_of_a_clip_and_notifies_the_objects_that_the_clip_names()
    {
        var heard = new List<string>();
        // This listener starts hidden, so its message has to reach an object that isn't shown.
        var late = new Listener(heard).Named("Late").Hidden();
        Screen.Put(new Listener(heard).Named("Sign"), late);
        var wait = new WaitClickBehaviour
        {
            HasToPause = true,
            PauseTargetObjectName = "Sign",
            PauseSendMessage = nameof(Listener.Show),
            ResumeTargetObjectName = "Sign",
            ResumeSendMessage = nameof(Listener.Hide),
            ResumeTargetObjectName2 = "Late",
            ResumeSendMessage2 = nameof(Listener.Show),
        };
        // The marker at 0.2 has HasToPause off and lets the time pass. The clip starts at 0.5 and
        // lasts 0.5, so playback halts at its end, at 1, however long the game runs.
        _player.Timeline = new Timeline()
            .AddTrack(new WaitClickTrack().PauseAt(.2f, wait with { HasToPause = false }).With(new(.5f, .5f, wait)))
            .Until(2);
        _player.Play();
        Game.Run(5);
        Assert.True(Tap.IsPause);
        Assert.InRange(_player.Elapsed, 1, 1.1f);
        // A second pause keeps the targets of the first.
        Tap.Pause(_player);
        Tap.Resume();
        Tap.Resume();
        // One of the two seconds is left, so 1.2 is enough to reach the end.
        Game.Run(1.2);
        Assert.False(_player.IsPlaying);
        // Resume was called twice, yet each message arrives once.
        Assert.Equal(["Sign shown", "Sign hidden", "Late shown"], heard);
    }

    [Fact]
    public void A_timeline_that_is_destroyed_leaves_nobody_waiting()
    {
        var player = new TimelinePlayer(new Timeline().AddTrack(new WaitClickTrack().PauseAt(.1f)).Until(1));
        Screen.Put(player);
        player.Play();
        Game.Run(.5);
        Assert.True(Tap.IsPause);
        // The player is destroyed while paused, when no tap could resume it any more; the shared
        // pause has to end with it.
        player.Object.Destroy();
        Game.Step(2);
        Assert.False(Tap.IsPause);
    }

    [Fact]
    public void A_request_to_skip_counts_only_inside_a_skip_area()
    {
        _player.Timeline = new Timeline().AddTrack(new SkipAreaTrack("inner").Area(1, 8).Area(9, 5)).Until(20);
        _player.Play();
        // At time 0 no area has begun, so this request is lost and not saved up: 1.5 seconds later
        // the time is about 1.5, not 9.
        _adapter.RequireSkip("inner");
        Game.Run(1.5);
        Assert.InRange(_player.Elapsed, 1.3f, 1.6f);
        _adapter.RequireSkip("other");
        _adapter.RequireSkip("inner");
        // The first area runs from 1 to 9, the second from 9 to 14. Two requests before the next
        // step make one jump, to 9; if both counted, the time would be 14. The name "other"
        // matches no area.
        _adapter.RequireSkip("inner");
        Game.Step(2);
        Assert.InRange(_player.Elapsed, 9, 9.1f);
    }

    sealed class Listener(List<string> heard) : Component
    {
        public void Show() => heard.Add($"{Object.Name} shown");

        public void Hide() => heard.Add($"{Object.Name} hidden");
    }
}
