/*
 * Checks four small helpers: a tween sequence as an observable, a queue of jobs, a random range,
 * and injection into copied templates. The tests share no state of their own beyond the game from
 * the base class, whose clock moves only when a test runs it.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Mirel.MVRP.View;
using R3;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

public sealed class SmallHelperTests : GameTest
{
    [Fact]
    public void A_sequence_waits_for_its_subscriber_and_ends_with_the_subscription()
    {
        var (value, ends) = (0f, 0);
        Observable<Sequence> Rise() => new Sequence().Append(Tweens.To(() => 0f, v => value = v, 1, 1)).PlayAsObservable();

        // Creating the sequence doesn't start it: after two seconds the value is still 0. Its one
        // second begins with the subscription.
        var first = Rise();
        Game.Run(2);
        Assert.Equal(0, value);
        first.Subscribe(_ => ends++);
        Game.Run(1.1);
        Assert.Equal((1, 1), (value, ends));

        // Leaving the block disposes the subscription halfway. The value stays between its ends
        // and no further end is counted.
        using (Rise().Subscribe(_ => ends++))
            Game.Run(.5);
        Game.Run(2);
        Assert.InRange(value, .1f, .99f);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_job_that_is_put_first_while_another_runs_is_not_lost()
    {
        var (jobs, played, finish) = (new SingleTask(), "", new Action(() => { }));
        // A job stores its done callback instead of calling it, so it counts as running until the
        // test calls finish.
        Action<Action> Job(string name) => done => (played, finish) = (played + name, done);
        jobs.Add(Job("a"));
        jobs.Add(Job("c"));
        jobs.Play();
        jobs.Insert(Job("b"));
        jobs.Play();
        Assert.Equal("a", played);
        // Three jobs need three rounds. The fourth calls the last callback again on an empty
        // queue, which must not replay anything.
        for (var i = 0; i < 4; i++)
        {
            finish();
            jobs.Play();
        }
        Assert.Equal("abc", played);
    }

    /// <summary>
    /// In 200 draws from three values, missing one is practically impossible, so both 3 and 5 have
    /// to turn up.
    /// </summary>
    [Fact]
    public void A_random_range_includes_both_its_ends() =>
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 200).Select(_ => new MinMax(3, 5).RandomValue).Distinct().Order());

    sealed class Part : Component
    {
        [Inject]
        public ViewComponent View { get; private set; }
    }

    [Fact]
    public void The_parts_of_a_template_with_a_scope_get_their_own_view_component()
    {
        var template = new ObjectTemplate("Screen", static () => new ViewComponent().With(new PrefabLifetimeScope()).Put(new Part()));
        // Two copies are made because a single one couldn't show a part that was given the view of
        // another copy.
        foreach (var copy in new[] { template.Copy(Screen), template.Copy(Screen) })
            Assert.Same(copy.Get<ViewComponent>(), copy.GetInChildren<Part>()!.View);
    }
}
