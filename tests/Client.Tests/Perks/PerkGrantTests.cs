using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Perks;

public sealed class PerkGrantTests(ServerFixture server) : IAsyncLifetime
{
    HomeGame _game = null!;

    public async ValueTask InitializeAsync()
    {
        await server.Get<AssetLibrary>().Catalog();
        _game = new HomeGame(server, before: game =>
        {
            var items = server
                .Get<GameWorld>()
                .Rows<ItemMaster>()
                .Where(item => item.Kind is ItemMaster.ITEM_KIND.PerkTable or ItemMaster.ITEM_KIND.PerkExpItem)
                .ToArray();
            game.Wait(
                server
                    .Get<PlayerStore>()
                    .Change(game.Get<PlayerDataModel>().Player.ID, player =>
                    {
                        foreach (var item in items)
                            player.Get<ItemsSection>().Amounts[item.Code] = 500;
                    })
            );
            game.PassTitle(server);
        });
        _game.Scenes.LoadScene(SceneCodes.PerkGrant).Forget();
        _game.Settle();
        Idle();
    }

    public ValueTask DisposeAsync()
    {
        _game.Dispose();
        return ValueTask.CompletedTask;
    }

    void Idle()
    {
        _game.Run(.3);
        _game.Until(() => !OverlayLoadingManager.IsShown, "the server");
        _game.Run(.5);
    }

    void Tap(string label)
    {
        _game.Tap(label);
        Idle();
    }

    void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("PICTURES") is { } folder)
            _game.SavePicture(Path.Combine(folder, name + ".png"));
    }

    [Fact]
    public void A_perk_is_drawn_drawn_again_and_kept()
    {
        Save("perk-party");
        Tap("パーク");
        Save("perk-dialog");
        Tap("付与する");
        Save("perk-catalysts");
        Tap("×500");
        Tap("決定");
        Save("perk-select");
        Tap("ひきなおす");
        Tap("★");
        Tap("決定");
        Save("perk-kept");
        Tap("とじる");
        Assert.Contains(_game.Get<UnitModel>().Units, unit => unit.PerkPassiveAbilityCodes.Count == 1);
        Tap("はずす");
        Save("perk-removed");
        Tap("決定");
        Assert.Contains(_game.Get<PerkGrantModel>().PerkPartyUnits, place => place.UnitId == 0);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void What_a_catalyst_can_bring_is_listed()
    {
        var item = _game.Get<PerkGrantModel>().GetPerkCatalystsInInventory()[0];
        _game.Dialogs.Show(new PerkTableItemDetailDialogData { PerkTableItem = item }, SharedDialogs.PerkTableItemDetail).Forget();
        Idle();
        Save("perk-table");
        Assert.True(_game.Sees("★"));
        Tap("とじる");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }
}
