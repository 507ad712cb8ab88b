/*
 * Plays the maps of the fairs from the player's side, against a test server whose date decides
 * which fairs are open. A test first wins quests on the server to reach the wanted progress, then
 * enters the map, taps its signs and reads the texts on screen or the client's models. Every
 * change of scene or dialog has to be waited for before the next tap, which is why the steps
 * alternate between tapping and arriving. Tests that need another day start a server of their own,
 * so that the shared one keeps its date.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Client.Tests.Ways;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View.Shared;
using static Tarvo.Client.Tests.Events.Fairgoing;
using EventScene = Tarvo.Model.EventMap.SceneModel;

namespace Tarvo.Client.Tests.Events;

public sealed class EventMapTests(ServerFixture server)
{
    const string Market = Fairs.NightMarket;
    const string Feast = Fairs.WaxFeast;

    /// <summary>The usual Wednesday is day 2 of its round.</summary>
    static ServerFixture OnDay(int day) => ServerFixture.At(ServerFixture.Noon.AddDays(day - 2));

    /// <summary>
    /// Wins the given quests before the game is used, so the client finds them done when it opens a
    /// map. With no quests the player has yet to see the fair.
    /// </summary>
    HomeGame Having(params string[] won) => HomeGame.OfVeteran(server, player => player.Win(server.World, won));

    /// <summary>
    /// This test walks in through the quest list, where the others use Revisit, because the
    /// prologue and the tips belong to the first visit.
    /// </summary>
    [Fact]
    public void The_first_visit_plays_the_prologue_and_a_first_victory_breaks_a_lock()
    {
        using var game = Having();
        game.TapThrough("クエスト");
        game.TapWhenFree("星ふる夜市");
        game.SkipStory("いらっしゃい");
        game.UntilSeen("1 / 2", 90);
        game.ArriveAtMap();
        // Turns the page of the tips with the button that is furthest to the right.
        game.Tap(
            game.Find<Tarvo.View.TipsDialogView>()
                .Object.GetAllInChildren<Tarvo.Shared.CustomButton>()
                .MaxBy(button => button.Place.Position.X)!
                .Object
        );
        game.Close();
        game.Look("market");
        // The lots are locked until 1-1 is won, and the tap is answered with the condition. After
        // the victory the same sign opens them.
        game.Tap(game.Thing("Gacha"));
        game.UntilSeen("提灯横丁/ひとつめの提灯をクリアで解放");

        game.TapWhenFree("1-1へ進む");
        game.Win();
        game.ArriveAtMap();

        Assert.True(game.Sees("1-2へ進む") && game.Sees("+2%") && !game.Texts().Contains("0pt"));
        game.TapWhenFree("福引き");
        game.UntilSeen("夜市の福引き");
        game.Idle();
        // A tap on the dialog's own panel must leave it open. The pause gives it time to close by
        // mistake, and the tap at the screen's edge then does close it.
        game.Tap(game.Find<ItemGachaDialogView>().Object.GetInChildren<Tarvo.Kit.Panel>()!);
        game.Idle();
        Assert.True(game.Sees("夜市の福引き"));
        game.Tap(new System.Numerics.Vector2(40, 300));
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the map");
        game.Idle();
        game.Press(Key.Escape);
        // The way out depends on the way in: this map was entered from the quest list, while those
        // entered with Revisit lead home. Leaving also clears the event from the scene's model, so
        // the next map doesn't start with an old one.
        game.Until(() => game.IsOn(SceneCodes.QuestList), "the hub");
        Assert.Null(game.Get<EventScene>().EventMaster);
    }

    [Fact]
    public void The_party_editor_shows_the_bonus_beside_the_enemies()
    {
        using var game = Having();
        game.Revisit(Market);
        game.TapWhenFree("1-1へ進む");
        game.TapWhenFree("パーティへ");
        game.UntilSeen("特効");
        game.Settle();
        game.Save("party-for-event");

        // Being on screen isn't enough: neither label may be covered by the other or by anything
        // else.
        Assert.All(["特効", "敵の情報"], text => Assert.True(game.IsFree(game.Labels().First(label => label.Text == text).Object), text));
    }

    [Fact]
    public void Coins_from_anywhere_count_as_points_while_the_map_is_open()
    {
        using var game = Having();
        game.Revisit(Market);
        Assert.Contains("0pt", game.Texts());
        // The coins arrive as a present after the map has been loaded, and are collected through
        // the model instead of a screen. The map has to notice the change by itself, as nothing
        // reloads it.
        game.OnServer(static player => player.Send(Fairs.CoinOf(Market), 77, ""));

        game.Wait(game.Get<PresentBoxModel>().ReceiveAll(false, ""));

        game.Run(.5);
        Assert.Contains("77pt", game.Texts());
    }

    [Fact]
    public void Each_sign_opens_what_it_stands_for()
    {
        // Three victories are enough to open the signs that are tapped below.
        using var game = Having(QuestsOf(Market, 1, 3));
        game.Revisit(Market);
        game.Look("market-open");

        // Each sign is paired with a text that its own dialog shows, so a sign that opens the
        // wrong dialog fails.
        foreach (
            var (sign, shown) in new[]
            {
                ("うら通り", "おかわり"),
                ("ランキング", "位"),
                ("ミッション", "またたく星を"),
                ("ボーナス", "%"),
                ("報酬", "100"),
            }
        )
        {
            game.TapWhenFree(sign);
            game.Until(() => game.Dialogs.IsShowAnyDialog(), sign);
            game.Look("sign-" + sign);
            Assert.True(game.Sees(shown), sign);
            // The next sign lies under the open dialog, which therefore has to be gone before the
            // loop goes on.
            game.Press(Key.Escape);
            game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the end of " + sign);
            game.Idle();
        }

        game.Tap(game.Thing("CollectorRank"));
        game.Until(() => game.Find<Tarvo.View.Shared.CollectionBonus.MainDialogView>() is not null, "the album's bonuses");
    }

    [Fact]
    public void Lanterns_bought_at_their_stall_show_in_its_list_and_on_the_map()
    {
        using var game = Having();
        game.Revisit(Market);

        game.TapWhenFree("提灯のちから");
        game.TapWhenFree("赤い提灯");
        game.Look("lantern-buy");
        game.TapWhenFree("購入する");
        // The purchase counts once the client's model has the status. Since the entry then exists,
        // the wait after the second lantern can read its Bp without a null check.
        game.Until(() => game.Get<QuestRevisedStatusModel>().GetQuestRevisedStatuesByCode(CharmContent.StatusOf(Market)) is not null);
        game.SeeRewards(left: 0);
        game.TapWhenFree("紫の提灯");
        game.TapWhenFree("購入する");
        game.Until(() => game.Get<QuestRevisedStatusModel>().GetQuestRevisedStatuesByCode(CharmContent.StatusOf(Market))!.Bp > 0);
        game.SeeRewards(left: 0);
        game.TapWhenFree("効果一覧");
        game.UntilSeen("+2%");
        game.Look("buff-list");
        // One line for each of the two lanterns. The list was opened at the stall itself, and has
        // no way to the shop.
        Assert.Equal(2, game.Texts().Count(static text => text == "+2%"));
        Assert.False(game.Sees("お店へ"));
        game.Close();
        game.Press(Key.Escape);
        game.ArriveAtMap();
        Assert.True(game.Sees("+2%"));

        game.TapWhenFree("絵日記");
        game.Until(() => game.IsOn(SceneCodes.BattlePass), "the pass");
        // The regular pass and the pass of an event share one scene, so the scene code alone
        // doesn't tell which of them was opened.
        Assert.True(game.Get<Tarvo.Model.BattlePass.SceneModel>().IsEventBattlePass);
    }

    /// <summary>
    /// Four victories leave the player short of the five keys that the second chapter asks for. The
    /// test after this one wins five, and gets in.
    /// </summary>
    [Fact]
    public void A_locked_chapter_names_its_keys()
    {
        using var game = Having(QuestsOf(Market, 1, 4));
        game.Revisit(Market);
        game.Tap(game.Thing("ChapterTab"));
        game.ArriveAtMap();
        game.Tap(game.Thing(Fairs.GroupOf(Market, 2)));

        game.UntilSeen("星くず広場の鍵を5個収集で解放");
    }

    [Fact]
    public void A_new_chapter_is_presented_once_and_begins_with_its_story()
    {
        using var game = Having(QuestsOf(Market, 1, 5));
        game.Revisit(Market);
        var menu = game.Find<Tarvo.View.EventMap.EventMapTransitionView>();
        game.Look("chapters");
        // With the fifth victory the list of chapters opens without a tap. Escape then closes the
        // list and not the map.
        Assert.True(menu.IsShowList);

        game.Press(Key.Escape);
        game.ArriveAtMap();
        Assert.False(menu.IsShowList);
        game.Tap(game.Thing("ChapterTab"));
        game.ArriveAtMap();
        game.Tap(game.Thing(Fairs.GroupOf(Market, 2)));
        game.SkipStory("横丁をぬけたら");
        game.ArriveAtMap();

        game.Look("market-second");
        Assert.True(game.Sees("星くず広場") && game.Sees("おはなし"));
        // The menu is looked up again because a story was played since, and the map after it has
        // its own. This time the list stays closed: the chapter has been presented.
        Assert.False(game.Find<Tarvo.View.EventMap.EventMapTransitionView>().IsShowList);
        game.Press(Key.Escape);
        game.Until(() => game.IsOn(SceneCodes.Home), "home");
        Assert.Null(game.Get<EventScene>().EventMaster);
    }

    [Fact]
    public void An_adventure_goes_on_for_gems_once_its_stage_is_won()
    {
        using var game = Having(QuestsOf(Feast, 1, 2));
        game.Revisit(Feast);
        var motions = new List<string?>();
        // The subscription starts before the battle, because the motion for the cleared map plays
        // while the map comes back and would be missed later.
        using var watch = game.Get<UnitPreviewModel>().OnUnitMotionDataObservable.Subscribe(motion => motions.Add(motion?.MotionName));
        game.TapWhenFree("1-3へ進む");
        game.Win(story: "お昼にしよう");
        game.ArriveAtMap();
        Assert.Contains("map_clear", motions);
        // Read after the battle, so that the price of 50 is the one difference between this number
        // and the later ones.
        var gems = game.Get<PlayerDataModel>().Gem.TotalGem;
        game.Look("feast");
        game.Tap(game.Thing("Quest"));
        game.UntilSeen("蝋とかしから使用できます");

        game.Tap(game.Thing("NextChapter"));
        // The dialog shows what would be left after paying. The same number is checked in the
        // model once the stage is open.
        game.UntilSeen($"{gems - 50}");
        game.Look("liberation");
        game.TapWhenFree("解放する");
        game.SkipStory("ひと晩ねかせた");
        game.ArriveAtMap();

        game.Look("feast-second");
        Assert.True(game.Sees("みつろう祭 2 / 3"));
        // The first stage's special quest was never played, and isn't among its stories.
        Assert.DoesNotContain(game.Thing("Quest").GetAllInChildren<Label>(), static label => label is { Text: "!", IsLive: true });
        Assert.Equal(gems - 50, game.Get<PlayerDataModel>().Gem.TotalGem);
        Assert.Contains("in", motions);
        // The entrance of the second map is noted as seen, by the code of its quest group.
        Assert.True(game.Get<ShowedMapInMotionSaveModel>().IsQuestGroupCodeContains(Fairs.GroupOf(Feast, 2)));
        game.Tap(game.Thing("NextChapter"));
        // The second stage now sets its own condition for going on, so the sign no longer offers a
        // purchase.
        game.UntilSeen("最後のクエストをクリアすると");
        game.TapWhenFree("思い出");
        game.UntilSeen("ぶんぶん通り");
        Assert.False(game.Sees("花粉の雪"));
    }

    /// <summary>
    /// The fifth quest is followed by a story, so the victory leads to the scenario scene and from
    /// there to the map. Escape must then lead home and not back into the story or the battle.
    /// </summary>
    [Fact]
    public void The_story_after_a_last_battle_leads_to_the_map_and_the_way_back_leads_home()
    {
        using var own = OnDay(10);
        using var game = HomeGame.OfVeteran(own, player => player.Win(own.World, QuestsOf(Fairs.LampNight, 1, 4)));
        game.Revisit(Fairs.LampNight);
        game.Look("lamp-night");

        game.TapWhenFree("1-5へ進む");
        game.Win(then: SceneCodes.Scenario);
        game.SkipStory("灯りは、家出ではなかった");
        game.ArriveAtMap();

        game.Press(Key.Escape);
        game.Until(() => game.IsOn(SceneCodes.Home), "home");
    }

    [Fact]
    public void An_event_that_ends_on_the_way_says_so_and_leads_back()
    {
        using var game = Having();

        // This fair isn't open on the shared server's day. Its entrance is called directly, as a
        // player would do who tapped it just before the end.
        game.Wait(
            game.Get<Tarvo.Shared.EventEntranceModel>()
                .Open(game.Scenes, server.World.Get<Tarvo.Data.Master.EventMaster>(Fairs.RainyLibrary))
        );

        game.UntilSeen("イベント期間外です。");
        game.TapWhenFree("OK");
        game.Until(() => game.IsOn(SceneCodes.Home), "home");
    }

    [Fact]
    public void A_player_who_lacks_the_gems_for_a_stage_is_offered_the_shop()
    {
        using var game = Having(QuestsOf(Feast, 1, 3));
        // One gem short of the price of 50, hence the -1 in the dialog. The gems are set before
        // the map is entered, so the client knows about them and offers the shop without trying to
        // buy.
        game.Given(player => (player.Get<ItemsSection>().FreeGems, player.Get<ItemsSection>().PaidGems) = (49, 0));
        game.Revisit(Feast);

        game.Tap(game.Thing("NextChapter"));
        game.TapWhenFree("解放する");

        game.UntilSeen("ショップを開きますか");
        Assert.Contains("-1", game.Texts());
    }

    [Fact]
    public void A_stage_that_the_server_keeps_closed_leaves_the_map_usable()
    {
        using var game = Having(QuestsOf(Feast, 1, 3));
        game.Revisit(Feast);
        // Set after the map has loaded, so the client still counts on its old gems and sends the
        // purchase. The server refuses it, and the errors that follow are announced as expected
        // beforehand.
        game.OnServer(player => (player.Get<ItemsSection>().FreeGems, player.Get<ItemsSection>().PaidGems) = (0, 0));
        game.Tolerate("Connection Error");
        game.Tolerate("の最初のクエストが解放できませんでした");
        game.Tap(game.Thing("NextChapter"));
        game.TapWhenFree("解放する");
        game.TapWhenFree("OK");
        game.ArriveAtMap();
        // The refused purchase leaves the player on the first of the three stages, and the map
        // still reacts to Escape.
        Assert.True(game.Sees("みつろう祭 1 / 3"));
        game.Press(Key.Escape);
        game.Until(() => game.IsOn(SceneCodes.Home), "home");
    }

    [Fact]
    public void The_sign_of_an_ended_pass_says_so_and_the_map_is_loaded_again()
    {
        // On day 15 the map of the market is still open, but its pass has ended.
        using var later = OnDay(15);
        using var game = HomeGame.OfVeteran(later);
        // The regular battle pass continues.
        game.Visit("pass");
        game.Revisit(Market);
        // A part of the present map, kept to notice when that map is destroyed. Waiting for a map
        // alone could be satisfied by the old one.
        var map = game.Thing("BattlePass");

        game.TapWhenFree("絵日記");
        game.UntilSeen("開催期間が終了しました");
        Assert.False(game.Sees("旅の絵日記"));
        game.Look("pass-over");
        game.Press(Key.Escape);

        game.Until(() => map.IsGone, "another map");
        game.ArriveAtMap();
        Assert.True(game.Sees("絵日記"));
    }

    [Fact]
    public void Lots_that_are_unknown_or_over_say_so()
    {
        using var game = Having(QuestsOf(Feast, 1, 1));
        game.Revisit(Feast);
        game.Tolerate("no_such_gacha");
        // The call is kept and not awaited here: it goes on while its message is open, so the
        // message has to be closed before the wait can end.
        var opening = game.Get<EventMapModels>().OpenItemGacha(game.Dialogs, "no_such_gacha");
        game.UntilSeen("ガチャ情報が取得できませんでした");
        game.TapWhenFree("閉じる");
        game.Wait(opening);
        game.Idle();

        // Moves the time on under an open map, which isn't loaded again. The sign is still there,
        // and the lots must check the date when they are tapped.
        Data.ServerTime.Set(Data.ServerTime.Now.AddDays(3));
        game.TapWhenFree("福引き");
        game.UntilSeen("このガチャは開催期間外です");
    }

    [Fact]
    public void The_lots_of_a_fair_are_free_once_and_end_for_the_day()
    {
        using var game = Having(QuestsOf(Feast, 1, 1));
        var coins = Coins();
        game.Revisit(Feast);
        game.TapWhenFree("福引き");
        game.UntilSeen("1回無料！");

        // Five lots a day. Waiting for the number that is left makes sure that the previous lot
        // has been counted before the next tap.
        for (var left = 5; left > 0; left--)
        {
            game.UntilSeen($"あと{left}回");
            game.Look($"lots-{left}");
            game.Tap(game.Find<ItemGachaButtonView>().Object);
            game.Run(1.4);
            game.Save("lots-show");
            game.UntilSeen("獲得報酬");
            game.Look("lots-won");
            game.SeeRewards();
        }

        Assert.True(game.Sees("あと0回"));
        Assert.False(game.Find<ItemGachaButtonView>().Object.GetInChildren<Tarvo.Shared.CustomButton>()!.Interactable);
        // The first of the five lots was free, and the other four cost 20 coins each: 80 in all.
        Assert.Equal(coins - 4 * 20, Coins());

        // Each lot gave a point, which the gacha screen exchanges.
        game.Press(Key.Escape);
        game.Idle();
        game.Wait(game.Scenes.EnterScene(SceneCodes.Gacha, "gacha_0013"));
        game.Until(() => game.Get<GachaSceneModel>().GetCurrentGachaCeiling() is { Point: 5 }, "the lots' points");
        game.Settle();
        game.Run(2);
        game.Look("lots-points");

        // Reads the model anew at each call, so the same function gives the coins before and after
        // the lots.
        int Coins() => game.Get<ItemModel>().GetItemByCode(Fairs.CoinOf(Feast))!.Quantity;
    }

    [Fact]
    public void A_scenario_reopens_its_list_after_a_battle_and_closes_its_signs_when_it_is_over()
    {
        using var own = OnDay(19);
        using (var game = HomeGame.OfVeteran(own, player => player.Win(own.World, QuestsOf(Fairs.RainyLibrary, 1, 2))))
        {
            game.Revisit(Fairs.RainyLibrary);
            game.Look("library");
            game.Tap(game.Thing("Ranking"));
            game.UntilSeen("04:00 から解放されます");
            game.TapWhenFree("プロローグ");
            game.TapWhenFree("再生する");
            game.SkipStory("雨の日は、本の文字");
            game.ArriveAtMap();

            game.TapWhenFree("一階・絵本の部屋");
            game.TapWhenFree("しおれた挿絵");
            game.Win();
            game.ArriveAtMap();
            // The list of the room that the battle was started from is open again without a tap,
            // and now has the next quest.
            game.UntilSeen("泳ぐ句読点");
            game.Look("library-list");
            Assert.Equal("", game.Get<EventScene>().OpenQuestGroupCode);
            // The room that has just opened has its badge at once.
            var cellar = game.Labels()
                .First(label => label.Text == "地下・ないしょの書庫")
                .Object.GetInParents<View.EventMap.ContentView>()!;
            Assert.Contains("!", cellar.Object.GetAllInChildren<Label>().Select(label => label.Text));
        }

        // The first game has been closed by now, while its server lives on. Six days later the map
        // can still be entered, but its quests answer that the event is over.
        own.Now = own.Now.AddDays(6);
        using var late = HomeGame.OfVeteran(own);
        late.Revisit(Fairs.RainyLibrary);
        late.Look("library-over");
        late.Tap(late.Thing("Quest"));
        late.UntilSeen("このイベントは終了しています");
    }
}
