/*
 * Brings players with different progress onto the quest maps and checks what stands on and beside
 * the road, such as signposts, errands, clouds and star boxes, and the dialogs that open from
 * there. The usual path is to take a player from Winner, who has won the given number of stops,
 * add items or records in the callback, call Enter, and then tap labels or read the client's
 * models. Progress has to be in place before Enter; the test that changes it later enters the map
 * again. The server is handed in, and the test that needs another day makes its own.
 */
using System.Text.RegularExpressions;
using Mirel.Engine;
using Mirel.MVRP;
using SkiaSharp;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter.MainQuest;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.Client.Tests.Quests;

/// <summary>The places beside a map's road.</summary>
public sealed class MapTests(ServerFixture server)
{
    static readonly string _memory = SideStories.GroupOf(SideStories.Memories, 1);
    static readonly string _keepsake = Codes.PieceOf(Codes.Unit(2));

    static void Enter(HomeGame game, string group, SceneCodes screen = SceneCodes.MainQuest)
    {
        game.Wait(game.Scenes.EnterScene(screen, group));
        game.Settle();
        game.Run(1);
    }

    /// <summary>
    /// Asks the client's model, not the server, and takes a missing quest for a closed one.
    /// </summary>
    static bool IsOpen(HomeGame game, string quest) => game.Get<QuestModel>().GetQuestByCode(quest) is not null;

    [Fact]
    public void A_signpost_opens_with_its_quest_and_lists_errands_with_their_rules()
    {
        using var game = server.Winner(Byways.OpenedBy, player => player.Win(server.World, "quest_byway_0001_1", "quest_byway_0001_2"));
        // Names the quest that was cleared last, so that the map is entered as if the player had
        // just come back from winning it.
        game.Get<Model.MainQuest.SceneModel>().SetClearedQuestCode(Chapters.QuestCode(1, Byways.OpenedBy));
        Enter(game, Chapters.GroupCode(1));
        game.Run(2);
        game.Save("map-signs");
        game.TapWhenFree("浜のおてつだい");
        game.Idle();
        game.Save("map-errands");
        game.TapThrough("ちびっこ砂の城大会", "ルール");
        Assert.True(game.Sees("基礎スター（仲間になったときの★）が3のユニットは参加できません"));
        game.TapThrough("わかった");
        Assert.True(game.Sees("審査員はカニ。"));
        game.Tap("スキップ");
        game.UntilSeen("全てのチャレンジ");
        game.Save("map-errand");
    }

    [Fact]
    public void The_land_fills_the_window_however_it_is_dragged()
    {
        using var game = server.Winner(1);
        Enter(game, Chapters.GroupCode(1));
        game.Run(2);
        // Pulls the land 1200 to the left; its right edge must still reach the right edge of the
        // window.
        game.Drag(new(1500, 300), new(300, 300));
        var land = game.Find<MapView>().Object.FindDeep("Content")!.Place;
        Assert.True(land.ToWorld(land.Box.Max).X >= Screen.ReferenceWidth);
    }

    /// <summary>
    /// Zero days is the Wednesday itself, and three days later it is Saturday.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void One_errand_is_open_only_at_weekends(int daysAfterWednesday, bool isThere)
    {
        using var own = ServerFixture.At(ServerFixture.Noon.AddDays(daysAfterWednesday));
        using var game = own.Winner(Byways.OpenedBy);
        Enter(game, Chapters.GroupCode(1));
        game.TapWhenFree("浜のおてつだい");
        // This errand is there on both days. Waiting for it first makes sure that a missing label
        // below means a closed errand and not an unfinished list.
        game.UntilSeen("ちびっこ砂の城大会");
        game.Idle();
        game.Save($"map-errands-{daysAfterWednesday}");
        Assert.Equal(isThere, game.Sees("大潮の宝さがし"));
    }

    [Fact]
    public void A_signpost_leads_to_another_story_and_the_back_key_leads_back()
    {
        using var game = server.Winner(8);
        Enter(game, Chapters.GroupCode(1));
        game.TapWhenFree("ナギと消えない灯り");
        game.UntilSeen("1-1へ進む");
        game.Settle();
        game.Run(4);
        Assert.Equal(_memory, game.Get<Model.MainQuest.SceneModel>().QuestGroupMaster?.Code);
        game.Press(Key.Escape);
        // Eight stops are won, so the ninth comes next, and its label shows that this is chapter 1
        // again.
        game.UntilSeen("1-9へ進む");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_first_reward_beside_a_quest_is_ticked_off_once_it_was_given(bool isWon)
    {
        const string dare = "quest_dare_0002";
        using var game = server.Winner(1, player =>
            player.Win(server.World, [Chapters.QuestCode(2, 1), .. isWon ? [dare] : Array.Empty<string>()])
        );
        Enter(game, Chapters.GroupCode(2));
        var icons = game.Find<MapView>().Object.GetAllInChildren<MapIconPresenter>();
        var reward = icons.Single(icon => icon.QuestMaster.Code == dare).Object.FindDeep("RewardIcon")!;
        // The icon has one child object as long as the reward is open, and a second one, the tick,
        // once it was given.
        Assert.Equal(isWon ? 2 : 1, reward.Children.Count);
    }

    [Fact]
    public void A_landmark_opens_with_its_quest_and_then_does_nothing_more()
    {
        var group = SideStories.GroupOf(SideStories.SecondPart, 1);
        using var game = HomeGame.OfVeteran(server, player =>
        {
            var records = player.Get<QuestsSection>().Records;
            // ToList copies the codes before the removal, so the records are not changed while
            // they are being walked. Without them, the veteran counts as new to this group.
            foreach (var code in records.Keys.Where(code => code.StartsWith($"quest_{group}", StringComparison.Ordinal)).ToList())
                records.Remove(code);
        });
        game.Get<TipsOpenSaveModel>().AddTipsKind(TipsEnum.TIPS_KIND.HardFirst);
        Enter(game, group);
        game.Save("landmark-locked");
        // One fixed point serves both visits, so the second tap lands where the first one got an
        // answer.
        var sign = new System.Numerics.Vector2(655, 308);
        game.Tap(sign);
        game.UntilSeen("さかさまの灯台をクリアで解放");

        // This is won while the game runs, so the map has to be entered again to show it.
        game.Given(player => player.Win(server.World, $"quest_{group}_1", $"quest_{group}_2"));
        game.Get<Model.MainQuest.SceneModel>().SetClearedQuestCode($"quest_{group}_2");
        Enter(game, group);
        game.Run(3);
        game.Save("landmark-open");
        Assert.Single(game.Find<Tarvo.View.MainQuest.MapContentView>().Object.GetAllInChildren<CustomButton>());
        game.Tap(sign);
        game.Run(1);
        Assert.Equal(SceneCodes.MainQuest, game.Scenes.CurrentSceneCode);
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }

    /// <summary>
    /// The rows lie on either side of the limit: one keepsake too few, and exactly enough.
    /// </summary>
    [Theory]
    [InlineData(SideStoryContent.KeepsakesForSecret - 1, false)]
    [InlineData(SideStoryContent.KeepsakesForSecret, true)]
    public void A_cloud_lifts_on_entry_if_the_player_has_enough_and_takes_nothing(int keepsakes, bool opens)
    {
        using var game = server.Winner(8, player =>
        {
            player.Win(server.World, $"quest_{_memory}_1", $"quest_{_memory}_2");
            player.Get<ItemsSection>().Amounts[_keepsake] = keepsakes;
        });
        Enter(game, _memory);
        game.Idle();
        game.Run(8);
        Assert.Equal(opens, IsOpen(game, $"quest_{_memory}_ex"));
        // The cloud only compares the amount and does not spend it, unlike the hidden place in the
        // next test, so the quantity stays the same in both cases.
        Assert.Equal(keepsakes, game.Get<ItemModel>().GetItemByCode(_keepsake)?.Quantity);
        if (!opens)
        {
            game.Tap($"{keepsakes}/{SideStoryContent.KeepsakesForSecret}");
            game.UntilSeen("風の通せんぼ");
            game.Run(.6);
        }
        game.Save($"map-cloud-{opens}");
        if (!opens)
            return;
        game.TapThrough("EX");
        Assert.True(game.Sees("ナギのひみつの場所"));

        // It has no stars, but the server refuses to skip what was never won.
        game.Tap("スキップ");
        game.UntilSeen("一度クリアすると使用できます");
    }

    [Fact]
    public void A_hidden_place_takes_its_ink_and_becomes_the_way_on()
    {
        var key = server.World.Get<QuestReleaseConditionMaster>("quest_hard_0001_3_item");
        using var game = server.Winner(11, player =>
        {
            player.Win(server.World, "quest_hard_0001_1", "quest_hard_0001_2");
            (player.Get<ItemsSection>().Amounts[key.KindCode], player.Get<ItemsSection>().Amounts[Codes.TeaLeaves]) = (
                key.KindValue + 1,
                10
            );
        });
        Enter(game, "hard_0001");
        game.UntilSeen("閉じる");
        game.Save("map-hard-tips");
        game.TapThrough("閉じる", "10/10");
        game.Save("map-area-question");
        game.Tap("開く");
        game.UntilSeen("H1-3へ進む");
        // The player started with one more than the price in KindValue, so a rest of 1 shows that
        // exactly the price was taken.
        Assert.Equal(1, game.Get<ItemModel>().GetItemByCode(key.KindCode)?.Quantity);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Only_the_first_victory_announces_a_chapter(int wins, bool isAnnounced)
    {
        var last = Chapters.QuestCode(1, 11);
        // Winner(11) has already made the record of the last stop, so only its count is set here;
        // a count of 2 is a player who has won it again.
        using var game = server.Winner(11, player => player.Get<QuestsSection>().Records[last, ""]!.TotalClearCount = wins);
        game.Get<Model.MainQuestList.SceneModel>().SetClearedQuestCode(last);
        game.Wait(game.Scenes.EnterScene(SceneCodes.MainQuestList, Chapters.GroupCode(1)));
        game.Settle();
        // An announcement counts if it is on the screen or still to come, which a cleared code
        // that is not yet emptied shows. After a second victory both must be false.
        Assert.Equal(isAnnounced, game.Sees("新しい章が") || game.Get<Model.MainQuestList.SceneModel>().ClearedQuestCode.Length > 0);
        game.Save($"chapters-{wins}");
    }

    [Theory]
    [InlineData(1, 11)]
    [InlineData(4, 10)]
    public void Neither_the_call_of_the_next_stop_nor_the_players_figure_hides_another_stop(int chapter, int stops)
    {
        var before = Enumerable.Range(1, stops - 1).Select(stop => Chapters.QuestCode(chapter, stop));
        // The last quest of chapter 3 opens chapter 4, and all stops but the last are won, so each
        // one can be tapped and the last still has its call. In chapter 4 that means stops 1 to 9
        // of 10.
        using var game = new HomeGame(server, given: player => player.Win(server.World, [Chapters.LastQuest(3), .. before]));
        Enter(game, Chapters.GroupCode(chapter));
        foreach (var stop in Enumerable.Range(1, stops))
        {
            // Opening a stop and closing its dialog again brings the player's figure there.
            game.TapThrough($"{chapter}-{stop}");
            game.Press(Key.Escape);
            game.Idle();
            game.Save($"map-figure-{chapter}-{stop}");
            // The figure stands on its own point: with a height of 130 and its centre raised by
            // 65, the area reaches from 0 to 130 above it.
            var figure = AreaOf(game.Find<UnitPreviewView>(), new(90, 130), 65);
            // Matches the labels of stops, such as 1-11, and leaves out the stop on which the
            // figure stands.
            foreach (var other in game.Labels().Where(label => Regex.IsMatch(label.Text, @"^\d-\d+$") && label.Text != $"{chapter}-{stop}"))
                Assert.False(
                    figure.IntersectsWith(AreaOf(other, new(80, 80))),
                    $"{other.Text} is hidden by the figure on {chapter}-{stop}."
                );
        }
        Assert.True(game.Sees("次はここ！"));
        // Only the stops of bosses show a figure.
        Assert.All(game.Find<MapView>().Object.GetAllInChildren<MapIconPresenter>(), stop =>
            Assert.Equal(stop.QuestMaster.IsBoss, stop.Object.FindDeep("GuestParent")!.GetInChildren<ChipController>() is not null)
        );
    }

    [Fact]
    public void The_call_of_the_next_stop_leads_there_like_the_stop()
    {
        using var game = server.Winner(3);
        Enter(game, Chapters.GroupCode(1));
        game.Save("map-call");

        game.TapWhenFree("次はここ！");

        game.UntilSeen("パーティへ");
    }

    [Fact]
    public void A_press_on_a_boss_above_its_stop_opens_the_stop()
    {
        using var game = server.Winner(9);
        Enter(game, Chapters.GroupCode(1));
        game.Settle();
        var boss = game.Find<MapView>().Object.GetAllInChildren<MapIconPresenter>().First(static stop => stop.QuestMaster.IsBoss);

        // The point lies 130 above the stop's own, on the figure of the boss.
        game.Tap(boss.Place.ToWorld(new(0, 130)));

        game.UntilSeen("パーティへ");
    }

    /// <summary>
    /// Builds a rectangle around a part in the local space of its MapView, so that parts with
    /// different parents can be compared; the part must lie inside such a view. Y grows upwards
    /// here, while SKRect calls the smaller Y its top, which makes no difference to an
    /// intersection. Edges that only touch do not count as an overlap.
    /// </summary>
    static SKRect AreaOf(Component part, SKSize size, float above = 0)
    {
        var middle = part.Object.GetInParents<MapView>()!.Place.ToLocal(part.Place.ToWorld(default));
        return SKRect.Create(middle.X - size.Width / 2, middle.Y + above - size.Height / 2, size.Width, size.Height);
    }

    [Fact]
    public void A_map_that_does_not_load_says_so_and_leads_back()
    {
        using var game = server.Winner(1);
        // The map cannot load under this name, so the game is told beforehand to put up with the
        // error.
        game.Tolerate("map_lost");
        // The group's code is a valid one and only the asset is wrong. The master is set by hand
        // and the scene loaded directly, because Enter passes on nothing but a code.
        game.Get<Model.MainQuest.SceneModel>()
            .SetMaster(new() { Code = Chapters.GroupCode(1), MapAssetName = "map_lost" }, isEventMap: false, openQuestGroup: false);
        game.Wait(game.Scenes.LoadScene(SceneCodes.MainQuest));

        game.UntilSeen("マップを開けませんでした。");
        game.TapWhenFree("OK");

        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.Home, "home");
    }

    [Fact]
    public void A_star_box_gives_its_gems()
    {
        using var game = server.Winner(4);
        Enter(game, Chapters.GroupCode(1));
        // The total is read before the tap and must then rise by exactly 50.
        var gems = game.Get<PlayerDataModel>().Gem.TotalGem;
        game.Tap(game.Find<Tarvo.Presenter.ScentBoxPresenter>().Object.GetAllInChildren<CustomButton>().First().Object);
        game.Until(() => game.Get<PlayerDataModel>().Gem.TotalGem == gems + 50, "the gems");
    }

    [Fact]
    public void A_skip_shows_its_runs_the_perk_party_and_what_surplus_points_became()
    {
        using var game = server.Winner(3, player =>
        {
            var unit = player.Get<UnitsSection>().Units[0];
            // Gives the first unit the points required at its own level, so that what the skip
            // adds comes on top of them as surplus.
            unit.PerkPoint = server.World.Rows<PerkLevelMaster>().First(row => row.Level == unit.PerkLevel).RequiredPoint;
        });
        Enter(game, Chapters.GroupCode(1));
        game.TapThrough("1-3", "スキップ");
        game.Tap("スキップする");
        game.UntilSeen("スキップ完了");
        game.SeeRewards();
        game.Save("skip-result");
        Assert.True(game.Sees("1回目") && game.Sees("交換"));
    }

    [Fact]
    public void A_skip_colours_what_a_campaign_has_raised_and_nothing_else()
    {
        using var game = server.Winner(11, player => player.Win(server.World, "quest_hard_0001_1"));
        Enter(game, "hard_0001");
        game.TapWhenFree("閉じる");
        game.Idle();
        game.TapThrough("H1-1", "スキップ");
        game.Tap("スキップする");
        game.UntilSeen("スキップ完了");
        game.SeeRewards();
        game.Save("skip-campaign");

        SkiaSharp.SKColorF raised = game.Get<CampaignDefineModel>().CampaignTargetItemNumTextColor;
        var row = game.Find<Tarvo.View.Shared.SkipResultItemView>().Object.GetAllInChildren<Label>().ToList();
        // Single fails on none as well as on two, so just one label of the row may have the
        // campaign's colour, and it has to be the one with the plus.
        Assert.StartsWith("+", Assert.Single(row, label => label.Color == raised).Text);
    }

    [Fact]
    public void A_player_with_too_little_for_the_buff_can_go_without_it()
    {
        // A stamina of 7 is enough for quest 1-2 without the buff, but not with it.
        using var game = server.Winner(3, player =>
            (player.Get<PlayerSection>().Stamina, player.Get<PlayerSection>().StaminaSince) = (7, ServerFixture.Noon)
        );
        var settings = game.Get<AutoBattleSettingSaveModel>();
        settings.SetUseQuestBuff(true);
        Enter(game, Chapters.GroupCode(1));
        game.TapThrough("1-2");
        game.Save("quest-buff");
        game.Tap("スキップ");
        game.UntilSeen("クエストバフを切れば足ります");
        game.TapWhenFree("やめる");
        game.Idle();
        game.TapThrough("バフでパーティへ");
        game.Save("quest-buff-shortage");
        game.Tap("バフなし");
        // The quest may begin with the party screen or with a scenario, and either one means that
        // the player got in.
        game.Until(() => game.Scenes?.CurrentSceneCode is SceneCodes.PartyEdit or SceneCodes.Scenario, "the quest");
        game.Settle();
        // Going without the buff also switches off the setting that was turned on above.
        Assert.False(settings.IsUseQuestBuff);
    }

    [Fact]
    public void A_fair_sends_a_guest_into_a_quest_and_its_friends_are_listed()
    {
        using var game = HomeGame.OfVeteran(server);
        var dialog = game.Get<Model.Shared.QuestDetailDialogModel>();
        var contents = game.Get<Model.Shared.QuestContents>();
        // Looks for the first quest to which an event adds something, so the test is not tied to
        // one code. First throws if the data has no such quest.
        var quest = game.Get<Model.Master.QuestMasterModel>()
            .GetQuestMaster(server.World.Rows<QuestMaster>().First(row => contents.EventsOf(row).Extensions.Count > 0).Code)!;
        dialog.SetQuestMaster(quest, isBossQuest: false);
        // Show is not waited for; the text that appears tells that the dialog is open.
        _ = game.Dialogs.Show(dialog);
        game.UntilSeen("追加");
        game.Idle();
        game.Save("quest-extension");

        var effects = game.Get<Model.Dialog.EventEffectDialogModel>();
        effects.SetEventCodes([Fairs.NightMarket]);
        _ = game.Dialogs.Show(effects);
        game.UntilSeen("ドロップ数アップ");
        game.Idle();
        game.Save("event-effects");
    }

    /// <summary>Otherwise a quest would list the friends of another open event, which have no effect there.</summary>
    [Fact]
    public void The_friends_of_a_fair_help_in_its_own_quests_only()
    {
        using var game = new HomeGame(server);
        var enemies = game.Get<QuestEnemies>();

        // Goes through each pair of a quest and a fair that favours it. The contents of that fair
        // must name either the group of the quest or the category of the group.
        foreach (var quest in server.World.Rows<QuestMaster>())
        foreach (var fair in Fairs.All.Where(fair => enemies.Favours(fair.Code, quest)))
        {
            var category = server.World.Get<QuestGroupMaster>(quest.QuestGroupCode).CategoryCode;
            Assert.Contains(server.World.Of<EventContentsMaster>(row => row.EventCode, fair.Code), row =>
                row.KindCode == quest.QuestGroupCode || row.KindCode == category
            );
        }
    }

    [Fact]
    public void The_party_of_another_player_who_has_beaten_a_boss_can_be_viewed()
    {
        using var game = HomeGame.OfVeteran(server);
        var masters = game.Get<Model.Master.QuestMasterModel>();
        var dialog = game.Get<Model.Shared.QuestDetailDialogModel>();
        dialog.SetQuestMaster(
            masters.GetQuestMaster(server.World.Rows<QuestMaster>().First(row => row.IsBossRematch).Code)!,
            isBossQuest: true
        );
        _ = game.Dialogs.Show(dialog);
        game.TapWhenFree("クリア編成");
        game.Idle();
        game.Save("cleared-parties");
        game.TapThrough("見る");
        // Three dialogs lie on one another: the quest, the list of parties and the party being
        // viewed.
        Assert.Equal(3, game.Dialogs.GetDisplayDialogCount());
    }

    [Fact]
    public void A_campaign_at_home_leads_to_its_quests()
    {
        using var game = server.Winner(8);
        game.TapThrough("キャンペーン");
        game.Save("campaigns");
        // Chooses the first open campaign whose first content is for quests. The index 0 needs
        // each campaign that is looked at to have content.
        game.Tap(
            game.Get<Model.Master.CampaignMasterModel>()
                .GetNowOpenCampaignMasters()
                .First(campaign => server.World.Of<CampaignContentMaster>(row => row.CampaignCode, campaign.Code)[0].IsQuestCampaign)
                .Name
        );
        game.UntilSeen("第1部へ");
    }
}
