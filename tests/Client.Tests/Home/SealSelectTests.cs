/*
 * Chooses seals for the slots on home and checks the swap, the cancelling and the removal. Every
 * round starts with TapSlot, which opens the select dialog, and ends by reading the
 * ReservedSealCode of the slots in HomeModel. The rounds share one game and build on each other,
 * so their order matters.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Home;

public sealed class SealSelectTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    HomeModel Home => _game.Get<HomeModel>();

    void TapSlot(int index)
    {
        var slot = _game.Find<HomeSealsView>().Object.GetAllInChildren<HomeSealView>()[index].Object.FindDeep("Touch")!;
        // Turns the place in the world into a point on the screen, whose middle is (960, 540); a
        // slot at the world's origin is tapped exactly there.
        var at = slot.Place.Position * HomeWorld.UnitsPerWorld;
        _game.Tap(new Vector2(960 + at.X, 540 + at.Y));
        _game.UntilSeen("ホームに貼るシール");
        _game.Run(1);
    }

    [Fact]
    public void A_seal_from_another_place_swaps_and_cancel_changes_nothing()
    {
        _game.Tap("もようがえ");
        _game.Run(0.6);
        // ToArray keeps the codes as they are now; a lazy query would read the changed slots later
        // and the comparisons would prove nothing.
        var codes = Home.HomeSeals.Select(seal => seal.ReservedSealCode).ToArray();
        TapSlot(0);
        var list = _game.Get<SealListModel>();
        var icons = _game.Stage.Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<SealIconPresenter>());
        // The same seal can also have an icon outside the list, so only an icon inside a
        // SealListItemView will do.
        _game.Tap(
            icons
                .First(icon => icon.CurrentSeal?.SealCode == codes[1] && icon.Object.GetInParents<View.SealListItemView>() is not null)
                .Object
        );
        Assert.Equal(codes[1], list.SelectedSeal?.SealCode);
        Assert.Equal([codes[1]], Marked());
        _game.Tap("やめる");
        _game.Until(() => !_game.Sees("ホームに貼るシール"));
        Assert.Equal(codes, Home.HomeSeals.Select(seal => seal.ReservedSealCode));

        TapSlot(0);
        list.SetSelectedSealByCode(codes[1]);
        _game.Tap("貼る");
        _game.Until(() => !_game.Sees("ホームに貼るシール"));
        // The chosen seal was in slot 1, so slot 1 receives the old seal of slot 0 rather than
        // both holding the same one.
        Assert.Equal((codes[1], codes[0]), (Home.HomeSeals[0].ReservedSealCode, Home.HomeSeals[1].ReservedSealCode));

        TapSlot(0);
        _game.Tap("外す");
        _game.Tap("貼る");
        _game.Until(() => !_game.Sees("ホームに貼るシール"));
        // Taking a seal off also needs the confirming tap, and leaves an empty code, not null.
        Assert.Equal("", Home.HomeSeals[0].ReservedSealCode);
        Assert.Empty(_game.LinesOf(LogLevel.Error));

        // The seals that the list shows as chosen.
        IEnumerable<string?> Marked() =>
            _game
                .Stage.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<View.SealListItemFrame_SingleSelectView>())
                .Where(static frame => frame.IsMarked)
                .Select(static frame => frame.Object.GetInChildren<SealIconPresenter>()!.CurrentSeal?.SealCode);
    }
}
