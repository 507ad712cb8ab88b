using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Presenter.SealPictorialBook;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View;

namespace Tarvo.Client.Tests.Seals;

public sealed class SealScreenTests(ServerFixture server) : IAsyncLifetime
{
    HomeGame _game = null!;

    public async ValueTask InitializeAsync()
    {
        // Painted once for all tests; that takes longer than a player would wait.
        await server.Get<AssetLibrary>().Catalog();
        _game = new HomeGame(server, before: game =>
        {
            var world = server.Get<GameWorld>();
            game.Wait(server.Get<PlayerStore>().Change(game.Get<PlayerDataModel>().Player.ID, player => Provide(player, world)));
            game.PassTitle(server);
        });
    }

    public ValueTask DisposeAsync()
    {
        _game.Dispose();
        return ValueTask.CompletedTask;
    }

    /// <summary>Many seals, not all, and plenty of what makes them grow.</summary>
    static void Provide(PlayerState player, GameWorld world)
    {
        var seals = player.Get<SealsSection>().Seals;
        var items = player.Get<ItemsSection>().Amounts;
        foreach (var master in world.Rows<SealMaster>().Where(static master => master.Id % 4 != 0).Take(40).ToArray())
        {
            if (seals.TrueForAll(seal => seal.SealCode != master.Code))
                seals.Add(
                    new SealDTO
                    {
                        Id = 1000 + seals.Count,
                        SealCode = master.Code,
                        Level = 1 + (int)master.Id % 5,
                        LimitBreakCount = (int)master.Id % 5,
                    }
                );
            items[Codes.PieceOf(master.Code)] = 5;
        }
        items[Codes.SealCoin] = 1_000_000;
    }

    void Tap(string label)
    {
        _game.TapAndSettle(label);
        Idle();
    }

    void Idle()
    {
        _game.Run(.3);
        _game.Until(() => !OverlayLoadingManager.IsShown, "the server");
        _game.Run(.5);
    }

    SealDTO Selected => _game.Get<Model.SealReinforce.SceneModel>().SelectedSeal!;

    [Fact]
    public void Seals_rise_by_levels_and_break_their_limits()
    {
        Tap("シール");
        Save("seals");
        var before = Selected;
        Tap("レベルアップ");
        Assert.Equal((before.SealCode, before.Level + 1), (Selected.SealCode, Selected.Level));

        Tap("限界突破");
        Save("seals-limit-break");
        Assert.Equal(before.LimitBreakCount, Selected.LimitBreakCount);
        Tap("やめる");
        Assert.Equal(before.LimitBreakCount, Selected.LimitBreakCount);
        Tap("限界突破");
        _game.Tap("限界突破");
        _game.Until(() => Selected.LimitBreakCount == before.LimitBreakCount + 1, "the server");
        _game.Run(.5);
        Save("seals-broken");
        _game.Run(1.5);
        _game.Tap(_game.Find<SealReinforceView>().Object.FindDeep("FavoriteToggle")!);
        _game.Until(() => Selected.IsFavorite != before.IsFavorite, "the server");
        Tap("つながり");
        Tap("とじる");
        Tap("入手できる場所");
        Save("seals-places");

        // Whoever goes to one of the places finds the seal and its places again.
        Tap("島めくりガチャ");
        Assert.Equal(SceneCodes.Gacha, _game.Scenes.CurrentSceneCode);
        _game.Wait(_game.Scenes.LoadPrevScene());
        _game.Settle();
        Idle();
        Save("seals-again");
        Assert.Equal(before.SealCode, Selected.SealCode);
        Assert.True(_game.Sees("島めくりガチャ"));
        Tap("とじる");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    SceneModel Book => _game.Get<SceneModel>();

    [Fact]
    public void The_album_is_leafed_through_and_its_seals_are_looked_at()
    {
        Tap("ずかん");
        Save("album");
        Assert.Equal(1, Book.CurrentTurnCount);
        _game.Tap(_game.Find<TurnPagePresenter>().Object.FindDeep("Next")!);
        Idle();
        Assert.Equal(2, Book.CurrentTurnCount);
        Tap("うらを見る");
        Save("album-back");
        Tap("うらを見る");

        Tap("全て");
        Assert.Equal((SealEnum.CATEGORY.All, 1), (Book.CurrentCategory, Book.CurrentTurnCount));
        _game.Get<FilterSortModel>().SetSortKind(FilterSortEnum.SORT_KIND.ThreeDeadLock);
        Book.SetFilteredMasters();
        Idle();
        Save("album-volumes");
        Assert.True(Book.IsThreeDeadlockSort);
        var (volume, lines) = Book.GetLines(1);
        Assert.Equal((1, SceneModel.LINE_CONTENT_NUM), (volume, lines.Count));

        var owned = lines.SelectMany(static line => line).First(static cell => cell.Seal is not null).Master!;
        var cells = _game.Find<SealListPresenter>().Object.GetAllInChildren<SealPresenter>();
        _game.Tap(cells.First(cell => cell.CurrentSealMaster == owned).Object);
        Idle();
        Save("album-look");
        Assert.True(_game.Sees(owned.Name));
        Tap("入手できる場所");
        Tap("とじる");
        Assert.True(_game.Sees("ながめる"));
        Tap("ながめる");
        _game.Run(1);
        Save("album-preview");
        Assert.True(Book.ShowSealPreview);
        _game.Press(Key.Escape);
        Idle();
        Assert.False(Book.ShowSealPreview);
        Assert.True(_game.Sees(owned.Name));

        // The same after a trip to one of its places, wherever in the album it is.
        Tap("入手できる場所");
        Tap("島めくりガチャ");
        Assert.Equal(SceneCodes.Gacha, _game.Scenes.CurrentSceneCode);
        _game.Wait(_game.Scenes.LoadPrevScene());
        _game.Settle();
        Idle();
        Save("album-again");
        Tap("とじる");
        Assert.True(_game.Sees("ながめる"));
        Tap("とじる");
        Assert.Null(Book.SelectedSeal);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("PICTURES") is { } folder)
            _game.SavePicture(Path.Combine(folder, name + ".png"));
    }
}
