using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Shared;

public sealed class TimelineTrackTests : GameTest
{
    readonly TimelinePlayer _player = new();
    readonly SkipAreaAdapter _adapter = new();

    public TimelineTrackTests() => Screen.With(_player).With(_adapter);

    [Fact]
    public void A_timeline_waits_for_a_tap_and_goes_on()
    {
        var seen = new List<string>();
        var wait = Game.Stage.Shared.Get<WaitClickModel>();
        _player.Timeline = new Timeline().WaitClick(_player, 1, () => seen.Add("tap"), () => seen.Add("on")).Until(2);
        _player.Play();
        Game.Run(5);
        Assert.True(wait.IsPause && _player.IsPlaying);
        wait.Pause(_player, () => seen.Add("twice"));
        wait.Resume();
        wait.Resume();
        Game.Run(1.2);
        Assert.False(_player.IsPlaying);
        Assert.Equal(["tap", "on"], seen);
    }

    [Fact]
    public void A_wish_to_skip_counts_only_inside_a_skip_area()
    {
        _player.Timeline = new Timeline().SkipArea(_player, _adapter, "inner", 1, 8).Until(20);
        _player.Play();
        _adapter.RequireSkip("inner");
        Game.Run(1.5);
        Assert.InRange(_player.Elapsed, 1.3f, 1.6f);
        _adapter.RequireSkip("other");
        _adapter.RequireSkip("inner");
        Game.Step(2);
        Assert.InRange(_player.Elapsed, 9, 9.1f);
    }
}
