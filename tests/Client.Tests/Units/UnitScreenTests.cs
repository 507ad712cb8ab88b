/*
 * Plays the unit screen: growth in its menus, its dialogs, trips to other scenes, and what becomes
 * of growth when the server refuses it or can't be reached. The client shows a step at once and
 * sends it later, when the player changes the tab or unit, asks for a material, leaves or quits.
 * Tests therefore act through UnitScreen, make one of these moves, and then compare the client's
 * unit with OnServer(). The veteran's hero starts at level 40, so 41 means one step taken.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Units;

public sealed class UnitScreenTests(ServerFixture server)
{
    static readonly string _ink = Codes.InkOf(Heroes.All[0].Element);

    /// <summary>
    /// Ignores the present growth. In order: level, stars, evolution, ability, special ability,
    /// equipment and bond, each at its highest.
    /// </summary>
    static UnitGrowth FullGrown(UnitGrowth now) => new(60, 5, HeroContent.MaxEvolution, 10, 5, 10, 10);

    [Fact]
    public void A_unit_grows_in_every_menu_and_the_server_agrees()
    {
        using var screen = new UnitScreen(server);
        var (game, before) = (screen.Game, screen.OnServer());
        game.Save("boost");
        game.TapThrough("レベルアップ", "レベルアップ");
        screen.TapNamed("More");
        screen.Grow("ブーストする", "boost-show", .9);
        game.Save("boost-gains");
        // The steps so far were taken within one menu, so the server must not know of them yet.
        Assert.Equal(before, screen.OnServer());

        game.TapThrough("スター");
        // The change of tab has sent both kinds of growth together: two levels and two evolution
        // steps.
        Assert.Equal(before with { Level = 42, Evolutions = 2 }, screen.OnServer());
        game.Save("star");
        game.TapThrough("一覧");
        game.Save("star-list");
        Assert.True(game.Sees("専用装備「ハルノの剣」を解放"));
        game.TapThrough("閉じる");
        screen.Grow("スター解放", "star-show", 2);

        game.TapThrough("スキル");
        game.Save("skill");
        screen.Grow("スキル強化", "skill-show");
        screen.TapNamed("Detail");
        game.Save("skill-levels");
        game.TapThrough("閉じる", "奥義覚醒");
        screen.Grow("覚醒する", "awakening-show", 2.05);
        game.Save("awakening");
        game.TapThrough("専用装備");
        game.Save("equipment");
        screen.Grow("作成", "equipment-show", 1.2);
        Assert.False(game.Sees("まだ作成していません"));
        // Noted while the screen is still open, to be compared with the unit that the model holds
        // after the server's answer.
        var power = screen.Selected.GetPower();

        screen.Back();
        game.Settle();
        // Leaving the screen sends the equipment, the one step that no change of tab has followed.
        // The bond is still closed, hence -1.
        Assert.Equal(new UnitGrowth(42, 2, 2, before.Ability + 1, before.SpecialAbility + 1, 1, -1), screen.OnServer());
        Assert.Equal(power, game.Get<UnitModel>().GetUnitByCode(UnitScreen.Hero)!.GetPower());
    }

    [Fact]
    public void A_fully_grown_unit_has_nothing_left_to_pay_for()
    {
        using var screen = new UnitScreen(server, growth: FullGrown);
        foreach (var tab in new[] { "スター", "ブースト", "スキル", "奥義覚醒", "専用装備" })
        {
            screen.Game.TapThrough(tab);
            screen.Game.Save("max-" + tab);
            // The awakening tab has a wording of its own for the maximum. The tab's name is passed
            // along to tell which one failed.
            Assert.True(screen.Game.Sees("です") || screen.Game.Sees("完全覚醒"), tab);
            Assert.False(screen.Game.Sees("必要な素材"), tab);
        }
        Assert.True(screen.SeesToast("レベルアップ", "レベルが最大です"));
        screen.Game.TapThrough("奥義覚醒");
        Assert.True(screen.SeesToast("覚醒する", "すでに完全覚醒しています"));
        screen.Game.TapThrough("専用装備");

        // For a unit without equipment, the equipment tab can't stay open.
        screen.ChooseAnother();
        // The menu falls back to the awakening, whose button is seen in the next line.
        Assert.Equal(MenuKind.MENU.LimitBreak, screen.State.SelectedMenuKind);
        Assert.True(screen.Game.Sees("覚醒する"));
    }

    [Fact]
    public void An_awakening_raises_all_three_special_abilities_of_a_hero()
    {
        // Index() counts from 0 and the unit codes from 1. Two further finales beside the hero's
        // usual one make three.
        var hero = Codes.Unit(Heroes.All.Index().First(static one => one.Item.MoreFinales.Count == 2).Index + 1);
        using var screen = new UnitScreen(server, player => player.Get<ItemsSection>().Amounts[Codes.PieceOf(hero)] = 50, hero: hero);
        var (game, before) = (screen.Game, screen.OnServer().SpecialAbility);
        game.TapThrough("奥義覚醒");
        game.Save("three-specials");
        screen.Grow("覚醒する", "three-specials-show");
        var (shown, power) = (screen.Selected.SpecialAbilityCodes, screen.Selected.GetPower());
        Assert.Equal([before + 1, before + 1, before + 1], screen.Selected.SpecialActiveAbilities.Select(static one => one.Level));

        // The change of tab sends the awakening, and the server's answer must then leave the codes
        // and the power as the client foretold them.
        game.TapThrough("スキル", "詳細");
        Assert.Equal(before + 1, screen.OnServer().SpecialAbility);
        Assert.Equal(shown, screen.Selected.SpecialAbilityCodes);
        Assert.Equal(power, screen.Selected.GetPower());
        var page = game.Find<View.DetailDialogView>();
        page.ScrollPosition = .72f;
        game.Save("three-specials-detail");
        Assert.Equal(3, page.SpecialAbilities.AbilityInfoItemPresenters.Count);
    }

    [Fact]
    public void The_gains_of_a_step_rise_without_covering_each_other()
    {
        // From evolution 3 the next step raises several figures at once, which the count below
        // makes sure of.
        using var screen = new UnitScreen(server, growth: now => now with { Evolutions = 3 });
        screen.Grow("ブーストする", "many-gains-show");
        screen.Game.Save("many-gains");

        var heights = screen.All<View.EnhancedDiffView>().Select(static gain => gain.Place.Position.Y).Order().ToArray();
        Assert.True(heights.Length > 3);
        // The heights are sorted, so each is compared with the next one up: at least 30 apart, or
        // the texts would overlap.
        Assert.All(heights.Zip(heights.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= 30));
    }

    [Fact]
    public void An_interrupted_press_raises_no_level_and_a_long_one_many_up_to_the_players_own()
    {
        // The player's own level is the limit for the unit's, so the long press below has to stop
        // at 55.
        using var screen = new UnitScreen(server, player => player.Get<PlayerSection>().Level = 55);
        var button = screen.Game.Labels().First(label => label.Text == "レベルアップ").Place;
        var middle = button.ToWorld(button.Box.Center);
        // The window's pointer counts Y from the opposite edge to the world's, hence the
        // subtraction.
        screen.Game.Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, middle.X, Screen.ReferenceHeight - middle.Y));
        screen.Game.Run(.1);
        // The pointer is never released; the loss of focus alone has to end the press without a
        // level.
        screen.Game.Stage.Input.Push(new WindowEvent(WindowEventKind.FocusLost));
        screen.Game.Run(.1);
        Assert.Equal(40, screen.Selected.Level);

        // A slow click
        screen.Game.Drag(middle, middle, 12);
        Assert.Equal(41, screen.Selected.Level);
        screen.Game.Drag(middle, middle, 45);
        // The range proves that the press repeats, as it gains at least 3 levels, and that it ends
        // before the limit of 55.
        Assert.InRange(screen.Selected.Level, 44, 54);
        screen.Game.Drag(middle, middle, 200);
        Assert.Equal(55, screen.Selected.Level);
        Assert.True(screen.Game.Sees("ランクアップで解放"));

        // The player has skipped a quest for a material, and gained a rank by it.
        screen.Game.Get<PlayerDataModel>().Player.Level = 56;
        // The note must go as soon as the player's level changes, with no tap or reload.
        screen.Game.Run(.1);
        Assert.False(screen.Game.Sees("ランクアップで解放"));
    }

    [Fact]
    public void Boxes_are_opened_and_rare_items_spent_only_after_a_confirmation()
    {
        // The step to grade A takes 14 of the hero's ink, and gold leaf.
        using var screen = new UnitScreen(
            server,
            player => (player.Get<ItemsSection>().Amounts[_ink], player.Get<ItemsSection>().Amounts[BoxContent.InkBox]) = (10, 5),
            now => now with { Evolutions = 11 }
        );
        var game = screen.Game;
        // The test needs the switch off at first, so it is tapped only if it is on.
        if (game.Get<PlayerConfigModel>().IsAutoUseItemBox)
            game.TapThrough("箱を自動で使う");
        // Without boxes, 10 ink fall short of the 14 needed.
        Assert.True(screen.SeesToast("ブーストする", "強化素材が不足しています"));
        game.TapThrough("箱を自動で使う");
        game.Save("boost-boxes");
        game.TapThrough("ブーストする");
        game.Save("boost-box-notice");
        game.TapThrough("使う");
        // The first consent covers only the boxes; the gold leaf has a question of its own, and a
        // refusal there must leave the step untaken.
        Assert.True(game.Sees("貴重なアイテム"));
        game.TapThrough("やめる");
        Assert.Equal(11, screen.Selected.EvolutionCount);

        game.TapThrough("ブーストする", "使う");
        screen.Grow("使う", "boost-grade");
        game.TapThrough("スキル");
        Assert.Equal(12, screen.OnServer().Evolutions);
        // 14 less the 10 ink leaves 4 to come from boxes, so one of the 5 remains. The change of
        // tab before has sent the step.
        Assert.Equal(
            (0, 1),
            (game.Get<ItemModel>().GetItemByCode(_ink)!.Quantity, game.Get<ItemModel>().GetItemByCode(BoxContent.InkBox)!.Quantity)
        );
    }

    [Fact]
    public void After_a_trip_for_a_material_the_menu_and_the_dialog_are_as_they_were()
    {
        using var screen = new UnitScreen(server);
        var game = screen.Game;
        // Chooses a menu other than the one the screen opens with, so that its return can be told
        // from a fresh start.
        game.TapThrough("スキル", "レベルアップ");
        screen.TapMaterial();
        // Asking where a material is found has already sent the new level, before any trip begins.
        Assert.Equal(41, screen.OnServer().Level);
        screen.Back();

        // No unit is named for the return, so the screen has to remember the hero and the menu by
        // itself, while the flag asks for the list of places again.
        screen.State.SetFirstSelectUnit(null, showReverseLookUpDialog: true);
        game.Wait(game.Scenes.LoadScene(SceneCodes.QuestList));
        game.Settle();
        screen.Back();
        game.Settle();
        game.UntilSeen("入手できる場所");
        screen.Back();
        Assert.Equal((UnitScreen.Hero, MenuKind.MENU.Skill), (screen.Selected.UnitCode, screen.State.SelectedMenuKind));
        // The list, once closed, must not come up again with the next change of tab.
        game.TapThrough("スター");
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }

    [Theory]
    [InlineData("tab")]
    [InlineData("unit")]
    [InlineData("material")]
    [InlineData("leave")]
    public void Growth_that_the_server_refuses_is_undone_and_the_screen_goes_on(string occasion)
    {
        using var screen = new UnitScreen(server);
        var game = screen.Game;
        var coins = game.Get<ItemModel>().GetItemByCode(Codes.UnitCoin)!.Quantity;
        // Only the server loses the items. The client still counts its own and shows level 41, so
        // the refusal comes when the step is sent.
        game.OnServer(player => player.Get<ItemsSection>().Amounts.Clear());
        game.TapThrough("レベルアップ");
        // Four moves that send growth. The refusal must work out the same for each of them, except
        // for the scene it ends in.
        Action send = occasion switch
        {
            "tab" => () => game.Tap("スター"),
            "unit" => screen.ChooseAnother,
            "material" => screen.TapMaterial,
            _ => () => game.Press(Key.Escape),
        };
        send();
        screen.CloseRefusal();

        // Both the level and the price paid for it must be back in the client.
        Assert.Equal(
            (40, coins),
            (game.Get<UnitModel>().GetUnitByCode(UnitScreen.Hero)!.Level, game.Get<ItemModel>().GetItemByCode(Codes.UnitCoin)!.Quantity)
        );
        // Neither a dialog nor the loading overlay may stay behind and block the screen.
        Assert.False(game.Dialogs.IsShowAnyDialog() || OverlayLoadingManager.IsShown);
        Assert.Equal(occasion == "leave" ? SceneCodes.Home : SceneCodes.UnitList, game.Scenes.CurrentSceneCode);
        Assert.DoesNotContain("41", game.Texts());
    }

    [Fact]
    public async Task Growth_that_got_no_answer_is_kept_and_reaches_the_server_on_the_way_to_the_title()
    {
        await using var relay = await Relay.Start(server.Address);
        using var screen = new UnitScreen(server, address: relay.Address);
        var game = screen.Game;
        game.TolerateLostAnswers();
        // The request is turned to a path that isn't the server's, so the growth never arrives;
        // the next line also breaks the answer, so the client learns nothing of it.
        relay.Redirect = static path => path.EndsWith("reinforce") ? "/nowhere" : path;
        relay.Spoil = static answer => answer.Path.EndsWith("reinforce") ? answer.Break() : Task.CompletedTask;
        game.TapThrough("レベルアップ", "スター");
        game.UntilSeen("通信エラー");
        game.Run(.5);
        // The client keeps its level 41 while the server still has 40, so there is something left
        // to send.
        Assert.Equal((41, 40), (screen.Selected.Level, screen.OnServer().Level));

        (relay.Redirect, relay.Spoil) = (static path => path, null);
        // The relay passes requests on again by now, so the growth can be sent once more on the
        // way to the title.
        game.Tap("OK");
        game.Until(() => game.Stage.Scenes.Active.Name == "Title", "the title");
        Assert.Equal(41, screen.OnServer().Level);
    }

    [Fact]
    public async Task A_lost_connection_is_reported_once_though_growth_is_sent_again_on_the_way_to_the_title()
    {
        await using var relay = await Relay.Start(server.Address);
        using var screen = new UnitScreen(server, address: relay.Address);
        var game = screen.Game;
        game.TolerateLostAnswers();
        // The request itself gets through here and only the answer is lost. This stays so until
        // the end, so sending again fails as well.
        relay.Spoil = static answer => answer.Path.EndsWith("reinforce") ? answer.Break() : Task.CompletedTask;
        game.TapThrough("レベルアップ", "スター");
        game.UntilSeen("通信エラー");
        game.Run(.5);

        game.Tap("OK");
        game.Until(() => game.Stage.Scenes.Active.Name == "Title", "the title");
        // Leaves time for a second message to appear, which the last assertion rules out.
        game.Run(2);
        game.Save("title-after-lost-growth");
        Assert.DoesNotContain("通信エラー", game.Texts());
    }

    [Fact]
    public void Growth_of_the_evening_counts_even_if_another_call_learns_of_the_new_day_first()
    {
        // A server of its own, as the test moves the clock: from 15.9 hours past Noon to 16.1,
        // with the change of day in between.
        using var night = ServerFixture.At(ServerFixture.Noon.AddHours(15.9));
        using var screen = new UnitScreen(night);
        var game = screen.Game;
        game.TolerateLostAnswers();
        game.TapThrough("レベルアップ");
        night.Now = night.Now.AddHours(.2);
        // Sent without waiting while the level is still unsent, so this call is the one that
        // learns of the new day.
        _ = screen.State.UpdateFavorite();
        game.UntilSeen("日付が変わりました");
        game.Run(.5);
        game.Tap("OK");
        game.Until(() => game.Stage.Scenes.Active.Name == "Title", "the title");
        // The level was gained before the day changed and must have reached the server by the time
        // the title is shown.
        Assert.Equal(41, screen.OnServer().Level);
    }

    [Fact]
    public void Only_the_first_episode_is_open_and_a_yes_to_it_closes_the_list()
    {
        using var screen = new UnitScreen(server);
        var (game, episodes) = (screen.Game, screen.Selected.EpisodeMasters);
        game.Find<Presenter.DetailPresenter>().OnClickScenarioButton(screen.Selected);
        game.Idle();
        screen.TapNamed("Cover");
        Assert.True(game.Sees("Confirmation"));
        // A no to the episode's question leaves the list as the one open dialog; the yes below
        // closes it too.
        game.TapThrough("OK", episodes[0], "いいえ");
        Assert.Equal(1, game.Dialogs.GetDisplayDialogCount());
        game.TapThrough(episodes[0], "はい");
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void The_perk_screen_leads_back_to_the_unit_whose_perks_were_asked_for()
    {
        using var screen = new UnitScreen(server);
        var game = screen.Game;
        game.Get<TipsOpenSaveModel>().AddTipsKind(Data.Enum.Share.TipsEnum.TIPS_KIND.PerkGrant);
        game.TapThrough("レベルアップ", "天啓数", "天啓付与へ");
        // Leaving for the perk screen sends the level, as other ways out do.
        Assert.Equal((SceneCodes.PerkGrant, 41), (game.Scenes.CurrentSceneCode, screen.OnServer().Level));
        screen.Back();
        game.Settle();
        game.TapThrough("レベルアップ");
        // Level 42 shows that the step after the return was added to the same unit, with the
        // earlier one kept.
        Assert.Equal((UnitScreen.Hero, 42), (screen.Selected.UnitCode, screen.Selected.Level));
    }

    [Fact]
    public void Growth_is_sent_before_the_program_ends()
    {
        using var screen = new UnitScreen(server);
        screen.Game.TapThrough("レベルアップ");
        // Nothing before this sends the level, so quitting has to do it, and the wait lasts until
        // it is done.
        screen.Game.Wait(screen.Game.Stage.Quit());
        Assert.Equal(41, screen.OnServer().Level);
        screen.Game.OnServer(player =>
            Assert.Equal(screen.Game.Get<UnitModel>().GetTotalPower(), player.Get<ProfileSection>().Profile.TotalPower)
        );
    }

    [Fact]
    public void The_details_show_what_a_unit_has_and_what_it_will_learn()
    {
        // With 3 stars and bond level 2, the next abilities come at star 5 and bond level 3, the
        // two notes expected below.
        using var screen = new UnitScreen(server, growth: now => now with { Attainments = 3, Equipment = 0, Evolutions = 6, Bond = 2 });
        var game = screen.Game;
        screen.TapNamed("Favorite");
        Assert.True(screen.Selected.IsFavorite);
        game.TapThrough("天啓数");
        game.Save("perk-list");
        game.TapThrough("閉じる", "詳細");
        game.Save("detail");
        Assert.Equal(
            ["5で解放", "Lv3で解放"],
            game.Find<View.DetailDialogView>()
                .Object.GetAllInChildren<Label>()
                .Select(label => label.Text)
                .Where(text => text.EndsWith("で解放", StringComparison.Ordinal))
                .Take(2)
        );
        // The switch to the fully grown state isn't offered for the player's own unit, only in the
        // second half, where a unit is shown by its master alone.
        Assert.False(game.Sees("最大まで強化したとき"));
        game.TapThrough("閉じる");

        var model = game.Get<DetailDialogModel>();
        model.UnitMaster = game.Get<Model.Master.UnitMasterModel>().GetUnitMaster(Codes.Unit(40));
        game.Dialogs.Show(model).Forget();
        game.Idle();
        var page = game.Find<View.DetailDialogView>();
        page.ScrollPosition = .5f;
        game.TapThrough("最大まで強化したとき");
        game.Save("detail-max");
        // In the fully grown state nothing is left to unlock, so no such note may remain.
        Assert.DoesNotContain(page.Object.GetAllInChildren<Label>(), label => label.Text.EndsWith("で解放", StringComparison.Ordinal));
        // The switch fills the page anew, which must not throw the reader back to the top.
        Assert.Equal(.5f, page.ScrollPosition, .01f);
    }
}
