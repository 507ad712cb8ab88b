/*
 * Plays two games one after the other on the same server and the same temporary device folder, to
 * check that a renamed and decorated profile card survives a restart. The first game has to be
 * disposed before the second opens the folder. The seal's place, turn and size are compared
 * through two world points, taken in the first game and measured again in the second.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Home;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Profile;

public sealed class SavedCardTests(ServerFixture server) : IDisposable
{
    readonly DirectoryInfo _device = Directory.CreateTempSubdirectory();

    public void Dispose() => _device.Delete(recursive: true);

    static void OpenCard(HomeGame game)
    {
        game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Menu")!);
        game.Idle();
        game.TapThrough("プロフィール");
    }

    /// <summary>The seal that the test has placed. The card has a face on it from the first day.</summary>
    static DecorationPresenter Decoration(HomeGame game) =>
        Assert.Single(game.Find<ProfileCardView>().Object.GetAllInChildren<DecorationPresenter>(), static decoration =>
            decoration.CurrentDecoration.ItemMaster?.Kind == ItemMaster.ITEM_KIND.Seal
        );

    /// <summary>
    /// Takes the centre of the box and not the local origin, so the result does not depend on where
    /// the origin lies in the box.
    /// </summary>
    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    [Fact]
    public void The_card_looks_the_same_after_a_restart()
    {
        string seal;
        Vector2 centre,
            corner;
        using (var first = new HomeGame(server, folder: _device.FullName))
        {
            OpenCard(first);
            first.TapThrough("名前");
            first.Find<View.InputDialogView>().ChangeText("あしたの子");
            first.TapThrough("決定", "飾る", "シール");
            first.Tap(first.Find<DecorationListItemIconPresenter>().Object);
            first.Idle();
            var placed = Decoration(first).Object;
            first.Drag(Middle(placed), Middle(placed) + new Vector2(420, 60));
            // The handle is looked up after the move, because it has travelled with the seal.
            var handle = Middle(placed.FindDeep("Turn")!);
            first.Drag(handle, handle + new Vector2(90, 140));
            (seal, centre, corner) = (Decoration(first).CurrentDecoration.KindCode, Middle(placed), placed.Place.ToWorld(new(100, 100)));
            first.TapThrough("できあがり");
        }

        using var game = new HomeGame(server, folder: _device.FullName);
        Assert.True(game.Sees("あしたの子"));
        OpenCard(game);
        var found = Decoration(game);
        game.Until(() => !found.IsLoading, "the seal's picture");
        Assert.Equal(seal, found.CurrentDecoration.KindCode);
        // The centre alone would not show a turn or a change of size; the second point, (100, 100)
        // in the seal's own space, does. Both distances together may come to at most 1.
        Assert.InRange(Vector2.Distance(centre, Middle(found.Object)) + Vector2.Distance(corner, found.Place.ToWorld(new(100, 100))), 0, 1);
        Assert.Contains(seal, game.Get<BadgesSaveModel>().ProfileSealCodes);
    }
}
