/*
 * Checks work that runs in each frame and the life of scenes from loading to unloading. Nothing
 * moves on until the test calls Step, so the states between two steps can be looked at, such as a
 * scene that is loaded but waits to be activated.
 */
namespace Mirel.Engine.Tests;

public sealed class SceneTests : StageTest
{
    [Fact]
    public void Work_for_each_frame_that_disposes_of_itself_stops()
    {
        var runs = 0;
        IDisposable? work = null;
        work = Stage.Each(Phase.Animations, () =>
        {
            runs++;
            // The variable is set by now, because the work first runs in Step. Disposing wins over
            // the true that is returned.
            work!.Dispose();
            return true;
        });
        Step(3);
        Assert.Equal(1, runs);
    }

    [Fact]
    public async Task Scenes_load_beside_each_other_wait_to_be_activated_and_leave_the_earliest_active()
    {
        foreach (var name in new[] { "Title", "Loading", "Home" })
            Stage.Scenes.Register(name, scene => scene.Place(new SceneObject(name + " root")));
        var title = Stage.Scenes.Load("Title");
        Step(3);
        // Only Step drives the stage, so the load must be complete here or the await would never
        // end.
        Assert.Same(await title.Completed, Stage.Scenes.Active);
        Stage.Scenes.Load("Loading");
        var home = Stage.Scenes.Load("Home", activate: false);
        Step(5);
        // A load that may not activate stops at 0.9 and isn't listed among the loaded scenes.
        Assert.Equal(0.9f, home.Progress);
        Assert.Equal(["Title", "Loading"], Stage.Scenes.Loaded.Select(s => s.Name));
        home.MayActivate = true;
        Step(2);
        Assert.Equal(1, home.Progress);

        var keeper = new SceneObject("keeper");
        Stage.Scenes.Find("Title root")!.Put(keeper);
        // Keep has to come before the unloading, which would otherwise take the object along with
        // its parent.
        keeper.Keep();
        var unloaded = Stage.Scenes.Unload(Stage.Scenes.Active);
        // The next loaded scene is active at once, before any step has finished the unloading.
        Assert.Equal("Loading", Stage.Scenes.Active.Name);
        Step(2);
        Assert.True(unloaded.IsCompleted);
        Assert.Null(Stage.Scenes.Find("Title root"));
        Assert.True(Stage.Scenes.Find("keeper")!.ActiveInTree);
    }
}
