using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View;
using Tarvo.View.UnitList;

namespace Tarvo.Client.Tests.Units;

public sealed class UnitScreenTests(ServerFixture server) : IAsyncLifetime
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
        Tap("ユニット");
    }

    public ValueTask DisposeAsync()
    {
        _game.Dispose();
        return ValueTask.CompletedTask;
    }

    /// <summary>Many units, and plenty of everything that makes them grow.</summary>
    static void Provide(PlayerState player, GameWorld world)
    {
        player.Get<PlayerSection>().Level = 40;
        var units = player.Get<UnitsSection>().Units;
        foreach (
            var code in world
                .Rows<UnitMaster>()
                .Select(master => master.Code)
                .Except(units.Select(unit => unit.UnitCode))
                .Take(30)
                .ToArray()
        )
            units.Add(UnitRules.Create(world, 1000 + units.Count, player.ID, code));
        var items = player.Get<ItemsSection>().Amounts;
        foreach (
            var code in world
                .Rows<UnitLevelRequiredItemMaster>()
                .Select(row => row.ItemCode)
                .Concat(world.Rows<UnitEvolutionRequiredItemMaster>().Select(row => row.ItemCode))
                .Concat(world.Rows<UnitAttainmentRequiredItemMaster>().Select(row => row.ItemCode))
                .Concat(world.Rows<UnitNormalAbilityRequiredItemMaster>().Select(row => row.ItemCode))
                .Concat(world.Rows<UnitSpecialAbilityRequiredItemMaster>().Select(row => row.ItemCode))
                .Concat(world.Rows<BondLevelRequiredMaster>().Select(row => row.ItemCode))
                .Concat(world.Rows<EquipmentRequiredItemMaster>().Select(row => row.ItemCode))
                .Distinct()
                .ToArray()
        )
            items[code] = 1_000_000;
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

    UnitDTO Selected => _game.Get<Model.UnitList.SceneModel>().SelectedUnit!;

    UnitDTO Stored(UnitDTO unit)
    {
        _game.Wait(_game.Get<UnitModel>().GetUnits(false, false));
        return _game.Get<UnitModel>().GetUnitByID(unit.Id)!;
    }

    [Fact]
    public void Levels_are_shown_at_once_and_known_to_the_server_when_the_player_leaves()
    {
        var before = Selected;
        Tap("レベルアップ");
        Tap("レベルアップ");
        Assert.Equal((before.Id, before.Level + 2), (Selected.Id, Selected.Level));
        Save("units");
        _game.Tap("レベルアップ");
        _game.Run(.8);
        Save("units-rise");

        Tap("くわしく");
        Save("units-detail");
        Tap("とじる");
        _game.Press(Key.Escape);
        _game.Settle();
        Assert.Equal(before.Level + 3, Stored(before).Level);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_unit_grows_in_every_menu_and_the_server_agrees()
    {
        var before = Selected;
        Tap("ほかの強化");
        Save("grow-boost");
        Tap("最大");
        Save("grow-boost-max");
        Tap("ブーストする");
        Tap("スター");
        Save("grow-star");
        Tap("スターの 一覧");
        Save("grow-stars");
        Tap("とじる");
        Tap("スターを ふやす");
        Tap("スキル");
        Save("grow-skill");
        Tap("スキルを みがく");
        Tap("奥義覚醒");
        Save("grow-limit");
        Tap("覚醒する");
        Tap("専用装備");
        Save("grow-equipment");
        Tap("作成");
        Save("grow-equipment-made");
        Tap("一覧へ");
        Save("grow-list");
        var grown = Selected;
        Assert.True(grown.EvolutionCount > before.EvolutionCount + 1);

        _game.Press(Key.Escape);
        _game.Settle();
        var stored = Stored(before);
        Assert.Equal(Growth(grown), Growth(stored));
        Assert.Equal(
            (before.AttainmentCount + 1, before.GetCurrentNormalAbilityLevel + 1, before.GetCurrentLimitBreakLevel() + 1),
            (stored.AttainmentCount, stored.GetCurrentNormalAbilityLevel, stored.GetCurrentLimitBreakLevel())
        );
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_friend_who_gets_closer_has_something_to_say()
    {
        var before = Selected;
        var place = _game.Find<UnitInfoView>().Place;
        _game.Tap(place.ToWorld(new(place.Box.Max.X - 48, place.Box.Max.Y - 232)));
        Idle();
        Save("bond");
        Tap("おくる");
        Save("bond-line");
        Assert.Contains(_game.Texts(), text => text == Selected.BondDialogMasterDic[before.BondLevel + 1].Message);
        _game.Press(Key.Escape);
        Idle();
        Tap("とじる");
        _game.Tap(place.ToWorld(new(place.Box.Max.X - 46, place.Box.Max.Y - 44)));
        Idle();
        Assert.True(Selected.IsFavorite);
        Assert.Equal((before.BondLevel + 1, true), (Stored(before).BondLevel, Stored(before).IsFavorite));
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_long_press_raises_many_levels_until_the_players_own()
    {
        var button = _game.Labels().First(label => label.Text == "レベルアップ").Place;
        var middle = button.ToWorld(button.Box.Center);
        _game.Drag(middle, middle, 60);
        Idle();
        Assert.InRange(Selected.Level, 5, 39);
        _game.Drag(middle, middle, 200);
        Idle();
        Assert.Equal(40, Selected.Level);
        _game.Tap("レベルアップ");
        _game.Run(.2);
        Assert.True(_game.Sees("レベルが最大です"));
        Assert.Equal(40, Selected.Level);
    }

    [Fact]
    public void Whoever_lacks_material_is_told_where_to_get_it()
    {
        _game.Get<ItemModel>().Items.ToList().ForEach(item => item.UpdateQuantity(0));
        Tap("ほかの強化");
        _game.Tap("ブーストする");
        _game.Run(.2);
        Assert.True(_game.Sees("強化素材が不足しています"));
        _game.Run(1.5);
        var icon = _game.Find<GrowthMenuView>().Object.Parent!.GetAllInChildren<ItemIconView>().First(icon => icon.IsLive);
        _game.Tap(icon.Object);
        Idle();
        Save("where-to-get");
        _game.Press(Key.Escape);
        Idle();

        // Whoever went to one of the places finds the same question open on the way back.
        var asked = Selected.Id;
        _game.Get<Model.UnitList.SceneModel>().SetFirstSelectUnit(null, showReverseLookUpDialog: true);
        _game.Scenes.LoadScene(SceneCodes.QuestList).Forget();
        _game.Settle();
        _game.Press(Key.Escape);
        _game.Settle();
        Idle();
        Assert.True(_game.Sees("入手できる場所"));
        Assert.Equal(asked, Selected.Id);
        _game.Press(Key.Escape);
        Idle();
        Assert.True(_game.Sees("ブーストする"));
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void What_the_server_refuses_is_taken_back()
    {
        var before = Selected;
        _game.Wait(
            server.Get<PlayerStore>().Change(_game.Get<PlayerDataModel>().Player.ID, player => player.Get<ItemsSection>().Amounts.Clear())
        );
        Tap("レベルアップ");
        Assert.Equal(before.Level + 1, Selected.Level);
        _game.Press(Key.Escape);
        _game.Until(() => _game.Get<Model.UnitList.SceneModel>().EnhancementUnit is null, "the refusal");
        _game.Run(1);
        Save("refused");
        Assert.Equal(before.Level, _game.Get<UnitModel>().GetUnitByID(before.Id)!.Level);
    }

    [Fact]
    public void A_unit_the_player_lacks_is_shown_as_it_starts_and_full_grown()
    {
        var master = server.Get<GameWorld>().Rows<UnitMaster>()[0];
        var model = _game.Get<DetailDialogModel>();
        model.UnitMaster = _game.Get<Model.Master.UnitMasterModel>().GetUnitMaster(master.Code);
        _game.Dialogs.Show(model).Forget();
        Idle();
        Save("master");
        Tap("いちばん 強いとき");
        Save("master-max");
        Assert.True(_game.Sees($"Lv.{model.MaxUnit!.Level}"));
        Tap("とじる");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    static (int, int, int, int, int, int) Growth(UnitDTO unit) =>
        (
            unit.EvolutionCount,
            unit.AttainmentCount,
            unit.GetCurrentNormalAbilityLevel,
            unit.GetCurrentLimitBreakLevel(),
            unit.CurrentEquipment?.Level ?? -1,
            unit.GetPower()
        );

    void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("PICTURES") is { } folder)
            _game.SavePicture(Path.Combine(folder, name + ".png"));
    }
}
