/*
 * Checks in which order components hear that they are created, enabled, started, stepped, disabled
 * and destroyed. Each Teller appends its name and the hook to the list it shares with the test,
 * and Told() joins and empties that list, so an assertion covers only what happened since the last
 * reading. Place puts a component on the stage and Step runs frames. A test that has to act in the
 * middle of a hook sets Does.
 */
namespace Mirel.Engine.Tests;

public sealed class LifeTests : StageTest
{
    readonly List<string> _told = [];

    sealed class Teller(List<string> told, string name) : Component
    {
        public Action<string>? Does;

        void Tell(string what)
        {
            // Recorded before Does runs, so a hook that throws is still in the list.
            told.Add($"{name} {what}");
            Does?.Invoke(what);
        }

        protected override void OnCreated() => Tell("created");

        protected override void OnEnabled() => Tell("enabled");

        protected override void OnStarted() => Tell("started");

        protected override void OnFrame() => Tell("frame");

        protected override void OnDisabled() => Tell("disabled");

        protected override void OnDestroyed() => Tell("destroyed");
    }

    Teller Make(string name) => new(_told, name);

    string Told()
    {
        var all = string.Join(", ", _told);
        _told.Clear();
        return all;
    }

    [Fact]
    public void A_tree_is_fully_created_before_anything_is_enabled()
    {
        var (parent, child, idle) = (Make("parent"), Make("child"), Make("idle"));
        parent.Object.Put(child, idle);
        // Switched off before it is placed, so even its creation waits until it first becomes
        // active.
        idle.Object.Active = false;
        Assert.Empty(_told);

        Place(parent);
        Assert.Equal("parent created, child created, parent enabled, child enabled", Told());
        Step();
        Assert.Equal("parent started, child started, parent frame, child frame", Told());

        idle.Object.Active = true;
        Assert.Equal("idle created, idle enabled", Told());
        parent.Object.Active = false;
        Assert.Equal("parent disabled, child disabled, idle disabled", Told());
        parent.Object.Active = true;
        // Drops the messages about enabling, so that the next reading begins with the frame.
        Told();
        Step();
        // The first 12 characters are exactly "idle started". Parent and child have started before
        // and don't start again, and the frame messages behind are cut off.
        Assert.Equal("idle started", Told()[..12]);
    }

    [Fact]
    public void A_child_that_its_parent_disables_during_creation_stays_inactive()
    {
        var (parent, child) = (Make("parent"), Make("child"));
        parent.Object.Put(child);
        parent.Does = what =>
        {
            // Runs between the creation of the parent and that of the child, so the child must not
            // even hear "created".
            if (what == "created")
                child.Object.Active = false;
        };
        Place(parent);
        Assert.Equal("parent created, parent enabled", Told());
    }

    [Fact]
    public void A_destroyed_object_exists_until_the_frame_ends()
    {
        var (parent, child) = (Make("parent"), Make("child"));
        parent.Object.Put(child);
        Place(parent);
        Step();
        Told();
        var gone = child.Gone;

        child.Object.Destroy();
        // A second call in the same frame must not lead to a second "disabled" or "destroyed".
        child.Object.Destroy();
        Assert.Single(parent.Object.Children);
        Assert.False(gone.IsCancellationRequested);
        Step();
        Assert.Equal("parent frame, child frame, child disabled, child destroyed", Told());
        Assert.Empty(parent.Object.Children);
        Assert.True(gone.IsCancellationRequested && child.IsGone && child.Object.IsGone);

        // Changing an object that is gone throws nothing and only logs one warning.
        child.Object.Active = false;
        Assert.Equal(LogLevel.Warning, Assert.Single(Lines).Level);
    }

    [Fact]
    public void A_component_that_throws_in_every_hook_stops_no_other()
    {
        var (bad, good) = (Make("bad"), Make("good"));
        bad.Does = what => throw new InvalidOperationException(what);
        Place(bad);
        Place(good);
        Step(2);
        bad.Object.Destroy();
        Step();
        Assert.Equal(3, _told.Count(t => t == "good frame"));
        // Created, enabled and started give 3 errors, the three frames 3 more, disabled and
        // destroyed the last 2. The third frame counts because a destroyed object lives until the
        // frame ends.
        Assert.Equal(8, Lines.Count(l => l.Level == LogLevel.Error));
    }

    [Fact]
    public void An_object_may_destroy_itself_in_its_own_hook()
    {
        var teller = Make("brief");
        teller.Does = what =>
        {
            if (what == "frame")
                teller.Object.Destroy();
        };
        Place(teller);
        // Only the first of the three steps reaches the object, which is gone when that frame
        // ends.
        Step(3);
        Assert.Equal("brief created, brief enabled, brief started, brief frame, brief disabled, brief destroyed", Told());
    }
}
