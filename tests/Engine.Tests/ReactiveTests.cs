/*
 * Checks the order, timing and lifetime of subscriptions to signals, properties and watched
 * values. Subscribers write what they hear into one list, whose order is then compared. Whatever
 * is delivered by the stage, such as watched values and main thread delivery, arrives only during
 * Step.
 */
using R3;

namespace Mirel.Engine.Tests;

public sealed class ReactiveTests : StageTest
{
    readonly List<string> _told = [];

    [Fact]
    public void Subscribers_are_called_in_the_order_of_subscription_even_after_one_has_left()
    {
        var signal = new Signal<int>();
        var first = signal.Subscribe(v => _told.Add("a" + v));
        // This subscriber fails at both sends; each failure becomes one log line and the later
        // subscribers are still called.
        signal.Subscribe(v => throw new InvalidOperationException());
        signal.Subscribe(v => _told.Add("b" + v));
        first.Dispose();
        // Subscribed after the first has left, it must not take over the free place ahead of "b".
        signal.Subscribe(v => _told.Add("c" + v));
        signal.Send(1);
        signal.Send(2);
        Assert.Equal(["b1", "c1", "b2", "c2"], _told);
        Assert.Equal(2, Lines.Count);
    }

    [Fact]
    public void A_property_replays_its_value_and_an_inner_round_ends_before_the_outer()
    {
        var property = new ReactiveProperty<int>(1);
        property.Subscribe(v =>
        {
            _told.Add("a" + v);
            if (v == 2)
                property.Value = 3;
        });
        property.Subscribe(v => _told.Add("b" + v));
        property.Value = 1;
        property.Value = 2;
        // Setting 1 again tells nobody. At 2, "a" sets 3 from inside its call, so both hear 3
        // before "b" gets the 2 of the outer round.
        Assert.Equal(["a1", "b1", "a2", "a3", "b3", "b2"], _told);
    }

    [Fact]
    public void A_watched_value_is_sent_at_the_first_sample_and_on_each_change()
    {
        var value = 1;
        using var watch = Watch.Value(() => value).Subscribe(v => _told.Add(v.ToString()));
        Assert.Empty(_told);
        Step(2);
        value = 2;
        Step(2);
        Assert.Equal(["1", "2"], _told);
    }

    [Fact]
    public void Main_thread_delivery_is_never_inside_the_senders_call()
    {
        var signal = new Signal<int>();
        // Delivery waits for the next step even though the sender is on the main thread already.
        signal.OnMainThread().Subscribe(v => _told.Add(v.ToString()));
        signal.Send(1);
        signal.Send(2);
        Assert.Empty(_told);
        Step();
        Assert.Equal(["1", "2"], _told);
    }

    [Fact]
    public void Double_taps_are_ignored_in_real_time()
    {
        var signal = new Signal<int>();
        signal.FirstOfEach(0.1f).Subscribe(v => _told.Add(v.ToString()));
        Time.Scale = 0;
        for (var i = 0; i < 10; i++)
        {
            signal.Send(i);
            Step();
        }
        // Steps of 0.02 seconds go on in real time at scale 0. Value 0 opens the window of 0.1
        // seconds, 1 to 4 fall into it, and 5 comes as it ends.
        Assert.Equal(["0", "5"], _told);
    }

    sealed class Listener(Signal<int> signal, List<string> told) : Component
    {
        /// <summary>
        /// WhileEnabled ends the subscription on disabling. Without it, each enabling would add
        /// another and "1" would be heard twice.
        /// </summary>
        protected override void OnEnabled() => signal.Subscribe(v => told.Add(v.ToString())).WhileEnabled(this);
    }

    [Fact]
    public void Subscriptions_that_are_made_on_each_enabling_are_not_doubled()
    {
        var signal = new Signal<int>();
        var thing = Place(new Listener(signal, _told));
        thing.Active = false;
        thing.Active = true;
        signal.Send(1);
        thing.Destroy();
        Step();
        signal.Send(2);
        Assert.Equal(["1"], _told);
    }
}
