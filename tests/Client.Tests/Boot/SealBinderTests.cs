/*
 * Checks that a seal binder has one seal out at a time. Tapping a pocket moves its seal under
 * "PickedUp", a tap on the binder turns it over, and tapping another pocket sends the first seal
 * back under "Seals".
 */
using Mirel.Engine;
using Tarvo.Presenter.Download;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Boot;

public sealed class SealBinderTests : GameTest
{
    [Fact]
    public void A_seal_is_taken_out_turned_over_and_put_back_for_the_next()
    {
        SceneSkeleton.BuildEmpty(Game.Stage.Scenes.Active);
        var binder = Show(new SealBinderPresenter());
        var templates = Enumerable.Range(0, 3).Select(i => new ObjectTemplate($"seal{i}", () => new SceneObject()));
        binder.SetData([.. templates]);
        Game.Step(2);
        var pockets = binder.Object.GetAllInChildren<PocketPresenter>();

        Game.Tap(pockets[0].Object);
        var first = pockets[0].SealObj!;
        Assert.Equal("PickedUp", first.Parent!.Name);
        Game.Tap(binder.Place.ToWorld(new(0, 200)));
        Game.Run(.4);
        Assert.Equal(180, first.Place.LocalRotation.Y, 1);

        Game.Tap(pockets[2].Object);
        Assert.Equal(("Seals", "PickedUp"), (first.Parent!.Name, pockets[2].SealObj!.Parent!.Name));
        Game.Tap(binder.Place.ToWorld(new(0, 200)));
        Game.Run(.4);
        // The second tap hits the same spot but turns only the seal that is out now. Had it turned
        // the first one again, the angle would no longer be 180.
        Assert.Equal(180, first.Place.LocalRotation.Y, 1);
    }
}
