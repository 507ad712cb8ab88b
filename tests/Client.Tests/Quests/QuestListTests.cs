/*
 * Drives the chapter list, the quest lists over a map and two dialogs about fairs through a
 * running client. A test prepares a player on the server, enters a scene or shows a dialog, taps
 * by text or by view, and then checks labels, the current scene or the open dialogs. Models that a
 * screen reads when it opens are filled before that screen is entered. Waiting calls stand between
 * the taps because the scenes and dialogs need time to appear.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Events;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Players;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Quests;

/// <summary>The list of chapters, and the lists of quests that open over a map.</summary>
public sealed class QuestListTests(ServerFixture server)
{
    /// <summary>
    /// Goes straight to the screen with the first chapter's group as its argument, instead of
    /// tapping through from home, and returns once the scene has settled.
    /// </summary>
    static void Enter(HomeGame game, SceneCodes screen)
    {
        game.Wait(game.Scenes.EnterScene(screen, Chapters.GroupCode(1)));
        game.Settle();
    }

    [Fact]
    public void A_locked_chapter_rattles_and_names_its_key()
    {
        using var game = server.Winner(3);
        Enter(game, SceneCodes.MainQuestList);
        game.Idle();
        game.Save("chapters-locked");
        var side = game.Find<Tarvo.View.MainQuestList.AnotherQuestPanelView>().Object;

        // The tap lands on the object that holds the clip player, so the same component can be
        // asked for its current clip afterwards. Staying in the list's scene shows that the lock
        // led nowhere.
        game.Tap(side.GetInChildren<ClipPlayer>()!.Object);

        Assert.Equal("LockPressed", side.GetInChildren<ClipPlayer>()!.Current?.Name);
        game.UntilSeen("をクリアで解放");
        Assert.Equal(SceneCodes.MainQuestList, game.Scenes.CurrentSceneCode);
    }

    [Fact]
    public void A_seal_on_a_chapters_card_shows_its_details_and_the_rest_of_the_card_leads_to_the_map()
    {
        using var game = server.Winner(3);
        Enter(game, SceneCodes.MainQuestList);
        game.Idle();
        var card = game.Find<Tarvo.View.MainQuestList.ChapterPanelView>().Object;

        // The seal icon lies inside the card, which reacts to taps too. The seal has to take this
        // one, or the map would open in place of the details.
        game.Tap(card.GetInChildren<Presenter.SealIconPresenter>()!.Object);

        game.UntilSeen("いちばん育ったとき");
        game.Save("chapter-seal");
        game.TapWhenFree("閉じる");
        game.Idle();
        game.TapWhenFree("第1章");
        game.Until(() => game.Scenes.CurrentSceneCode == SceneCodes.MainQuest, "the map");
    }

    [Fact]
    public void A_victory_opens_the_next_chapter_before_the_side_story_which_then_leads_to_its_map()
    {
        using var game = server.Winner(11);
        var model = game.Get<Model.MainQuestList.SceneModel>();
        // Has to be set before the scene is entered: the list plays its unlocking for the quest
        // named here, and the code is empty again once that is over.
        model.SetClearedQuestCode(Chapters.QuestCode(1, 11));
        Enter(game, SceneCodes.MainQuestList);
        // Counts the labels that still name chapter 1 as their key. It searches the view anew on
        // each call, so it can be polled while the locks go one by one.
        int Locks() =>
            game.Find<Tarvo.View.MainQuestList.ListUiView>()
                .Object.GetAllInChildren<Label>()
                .Count(label => label.Text.Contains("第1章\nクリアで解放"));

        // With one lock left, the side panel must still hide its title. That proves the order: the
        // chapter's lock went first and the side story's is the one remaining.
        game.Until(() => Locks() == 1, "the first lock to go");
        Assert.Contains(game.Find<Tarvo.View.MainQuestList.AnotherQuestPanelView>().Object.GetAllInChildren<Label>(), label =>
            label.Text == "？？？"
        );
        game.Until(() => model.ClearedQuestCode.Length == 0, "the second");
        Assert.Equal(0, Locks());
        game.Save("chapters-opened");

        game.TapWhenFree("第1章 ハード");
        game.UntilSeen("H1-1へ進む");
    }

    [Fact]
    public void A_skip_from_a_list_uses_up_the_days_try_in_it_and_a_click_beside_it_closes_it()
    {
        // The errand is won while the player is being prepared, on top of the chapter's quests,
        // because the test goes on to skip it.
        using var game = server.Winner(Byways.OpenedBy, player =>
        {
            player.Win(server.World, "quest_byway_0001_1");
        });
        Enter(game, SceneCodes.MainQuest);
        game.TapWhenFree("浜のおてつだい");
        game.Idle();
        game.TapThrough("流れついた空きびん", "スキップ");
        game.Tap("スキップする");
        game.Until(() => game.Stage.Scenes.Active.FindAny<Tarvo.View.Shared.SkipAnimationMainView>() is not null, "the figure");
        game.Run(.3);
        game.Save("skip-play");
        game.Press(Mirel.Engine.Key.Escape);
        // Escape must be ignored without a sound while the figure plays. This is checked straight
        // after the press, before any wait could let a sound run out.
        Assert.False(game.Find<Tarvo.Presenter.BackKeyPresenter>().Object.Get<Mirel.Engine.AudioSource>()!.IsPlaying);
        game.UntilSeen("スキップ完了");
        game.SeeRewards(left: 2);
        game.TapThrough("スキップ完了");

        game.Save("errands-used-up");
        // The list underneath must already show the used try, without being closed and opened
        // again.
        Assert.True(game.Sees("あと0回"));
        // A point near the left edge, outside the dialog. It has to close the list and leave the
        // map with no dialog open.
        game.Tap(new System.Numerics.Vector2(40, 540));
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the map");
    }

    /// <summary>
    /// Chapter 1's errands must come with at least one picture frame and chapter 5's with none, so
    /// an empty frame would fail the second case.
    /// </summary>
    [Theory]
    [InlineData(1, "浜のおてつだい", true)]
    [InlineData(5, "夜のおてつだい", false)]
    public void A_list_shows_its_quests_places_where_there_is_something_to_see(int chapter, string errands, bool hasPictures)
    {
        using var game = HomeGame.OfVeteran(server);
        game.Get<TipsOpenSaveModel>().AddTipsKind(TipsEnum.TIPS_KIND.HardFirst);
        game.Wait(game.Scenes.EnterScene(SceneCodes.MainQuest, Chapters.GroupCode(chapter)));
        game.Settle();
        game.TapWhenFree(errands);
        game.Idle();
        game.Save($"errands-{chapter}");
        Assert.Equal(hasPictures, game.Find<Tarvo.View.QuestGroupDialogView>().Object.GetAllInChildren<Tarvo.Kit.PictureFrame>().Count > 0);
    }

    [Fact]
    public void Each_kind_of_work_lists_its_own_quests_whatever_was_won_last()
    {
        using var game = new HomeGame(server);
        var (quests, list) = (game.Get<QuestMasterModel>(), game.Get<Model.ElementQuestList.SceneModel>());
        var works = quests.GetQuestCategoryMasterByCategory(Data.Enum.Shared.QuestEnum.CATEGORY.Element)!;
        // Starts from a group of the first category. The loop runs backwards, so with several
        // categories the first target differs from this one, and a selection that merely kept the
        // old group would be caught.
        list.SetFirstSelectGroupCode(quests.GetQuestGroupMastersByCategoryCode(works[0].Code)[0].Code);
        foreach (var work in works.Reverse())
        {
            list.SetTargetQuestCategoryMaster(work);
            Assert.Equal(work, quests.GetQuestCategoryMasterByGroupCode(list.SelectGroupCode));
        }
    }

    [Fact]
    public void A_story_that_was_read_can_be_played_again_and_its_list_opens_afterwards()
    {
        // This story needs a server of its own, set 18 days after the usual noon. It is declared
        // before the game, so the game is disposed first and never outlives its server.
        using var own = ServerFixture.At(ServerFixture.Noon.AddDays(18));
        using var game = HomeGame.OfVeteran(own, player =>
            player.Win(own.World, [.. Fairgoing.QuestsOf(Fairs.RainyLibrary, 1, 3), .. Fairgoing.QuestsOf(Fairs.RainyLibrary, 2, 3)])
        );
        game.Revisit(Fairs.RainyLibrary);
        game.TapWhenFree("地下・ないしょの書庫");
        game.TapWhenFree("あとがき");
        game.TapWhenFree("読む");
        game.SkipStory("本がかわくまで");
        // Waits for the win to reach the client's model before going on, since the replay below is
        // for a story already read.
        game.Until(() => game.Get<QuestModel>().IsCleared(Fairs.QuestOf(Fairs.RainyLibrary, 2, 4)), "the victory");
        game.ArriveAtMap();
        game.TapThrough("地下・ないしょの書庫");

        // Finds the story's title, climbs to the cell around it and taps the cell's last button.
        // This relies on the order of the buttons in the cell.
        var title = game.Find<Tarvo.View.QuestGroupDialogView>().Object.GetAllInChildren<Label>().First(label => label.Text == "あとがき");
        game.Tap(
            title.Object.GetInParents<Tarvo.View.QuestGroupCellView>()!.Object.GetAllInChildren<Tarvo.Shared.CustomButton>().Last().Object
        );
        game.TapWhenFree("再生する");
        game.SkipStory("本がかわくまで");
        game.ArriveAtMap();

        // Nothing is tapped after arriving at the map, so the list has to open by itself for this
        // text to appear.
        game.UntilSeen("めでたしの行方");
        game.Save("afterword-list");
    }

    [Theory]
    [InlineData(Fairs.WaxFeast, "回復量", "20%")]
    [InlineData(Fairs.RainyLibrary, "受けるダメージ軽減", "7%")]
    [InlineData(Fairs.LampNight, "ドロップ率アップ", "1.3倍")]
    public void A_fairs_bonuses_are_listed_as_the_player_has_them_and_at_their_best(string fair, string kind, string best)
    {
        using var game = new HomeGame(server);
        var effects = game.Get<Model.Dialog.EventEffectDialogModel>();
        // The unknown code comes first on purpose: it must not keep the fair after it from being
        // listed.
        effects.SetEventCodes(["no_such_event", fair]);
        _ = game.Dialogs.Show(effects);
        game.UntilSeen(kind);
        game.Idle();
        // The best value may show up only after the tap below, so it must be missing while the
        // player's own bonuses are listed.
        Assert.DoesNotContain(best, game.Texts());

        game.TapThrough("すべて見る");

        game.Save("event-effects-" + fair);
        Assert.False(game.Sees("持っていません"));
        Assert.Contains(best, game.Texts());
    }

    [Fact]
    public void On_a_fairs_map_the_list_of_lanterns_leads_to_their_stall()
    {
        using var game = HomeGame.OfVeteran(server);
        game.Revisit(Fairs.NightMarket);
        var lanterns = game.Get<Tarvo.Model.AdventureBuffListDialogModel>();
        // The dialog learns from this code which lanterns to list, so it is set before the dialog
        // is shown.
        lanterns.SetQuestRevisedCode(CharmContent.StatusOf(Fairs.NightMarket));
        _ = game.Dialogs.Show(lanterns);

        game.TapWhenFree("お店へ");

        game.UntilSeen("赤い提灯");
    }
}
