/*
 * Checks tweens by running frames of 0.02 seconds with Step and comparing _value with the curve at
 * that time. Run makes a tween that reads its start from _value and writes back to it, so the
 * tweens of one test share that field. They move on in Step without being started by hand, while
 * Complete finishes them without a frame.
 */
namespace Mirel.Engine.Tests;

public sealed class TweenTests : StageTest
{
    float _value;

    ValueTween<float> Run(float end, float seconds) => Tweens.To(() => _value, v => _value = v, end, seconds);

    [Fact]
    public async Task A_tween_eases_out_waits_for_its_delay_and_calls_back_once()
    {
        var called = 0;
        var tween = Run(10, 0.1f).Delay(0.04f).OnComplete(() => called = 100).OnComplete(() => called++);
        Step(2);
        Assert.Equal(0, _value);
        Step(2);
        // Two frames after the delay are 0.4 of the way, and easing out gives 10 * (1 - 0.6 * 0.6)
        // = 6.4.
        Assert.InRange(_value, 6.3f, 6.5f);
        Step(4);
        // The second OnComplete replaces the first, or called would be 101.
        Assert.Equal((10f, 1), (_value, called));
        await tween;
    }

    [Fact]
    public async Task Killing_a_tween_resumes_its_caller_and_a_destroyed_owner_cancels_it()
    {
        var owner = Place(new SceneObject());
        var (killed, orphan) = (Run(10, 1), Run(10, 1).With(owner));
        Step();
        killed.Kill();
        await killed;
        owner.Destroy();
        Step(2);
        Assert.True(await orphan.ToTask().OrCancelled());
        Assert.InRange(_value, 0.1f, 9);
    }

    [Fact]
    public void A_new_target_starts_from_the_current_value_with_the_full_duration()
    {
        var tween = Run(10, 0.1f).Ease(Ease.Linear);
        Step(3);
        tween.ChangeEnd(0);
        Assert.Equal(6, _value, 3);
        Step(2);
        // The full 0.1 seconds start again at 6, so after 0.04 the value is 6 * 0.6 = 3.6.
        Assert.Equal(3.6f, _value, 3);
        Step(3);
        Assert.Equal(0, _value, 3);
    }

    [Theory]
    [InlineData(0.06f, 3)]
    [InlineData(0.12f, 4)]
    [InlineData(0.2f, 0)]
    public void Loops_go_back_and_forth(float until, float expected)
    {
        Run(5, 0.1f).Ease(Ease.Linear).Loops(2, LoopKind.BackAndForth);
        // A float quotient may fall just short of a whole number, and the cast alone would then
        // lose a frame.
        Step((int)MathF.Round(until / 0.02f));
        Assert.Equal(expected, _value, 3);
    }

    [Fact]
    public void A_sequence_runs_members_in_time_and_completes_with_all_that_belongs_to_it()
    {
        var told = new List<string>();
        Sequence Make() =>
            new Sequence()
                .Append(Run(1, 0.04f).OnComplete(() => told.Add("one")))
                .Join(Run(2, 0.02f).OnComplete(() => told.Add("short")))
                .Interval(0.02f)
                .Call(() => told.Add("call"))
                .Append(Run(3, 0.02f).OnComplete(() => told.Add("last")))
                .OnComplete(() => told.Add("end"));
        Make();
        Step(2);
        Assert.Equal(["short", "one"], told);
        Step(10);
        Assert.Equal(["short", "one", "call", "last", "end"], told);
        told.Clear();
        Make().Complete();
        // Complete calls back in the order of adding and not by time, so "one" comes before
        // "short".
        Assert.Equal(["one", "short", "call", "last", "end"], told);
        told.Clear();
        Make().Loops(2);
        Step(12);
        Assert.Equal((2, 1), (told.Count(t => t == "call"), told.Count(t => t == "end")));
    }
}
