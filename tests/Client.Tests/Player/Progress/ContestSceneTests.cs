/*
 * Runs the scene models of events, towers, boss quests and all-out battles in a whole HomeGame
 * against the server of the fixture, and checks what their screens would show. Each test makes its
 * own game, brings a scene model into a state and reads the values meant for display. Tests of
 * events enter through In, which fills the one EventScene that the game holds. Calls to the server
 * run as tasks that game.Wait finishes, and the last test also copies presenters onto the canvas
 * and looks for their texts.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Presenter.EventMap;
using Tarvo.Server.Content;
using EventScene = Tarvo.Model.EventMap.SceneModel;

namespace Tarvo.Client.Tests.Player;

/// <summary>The data that the models of events and contests give to their screens.</summary>
public sealed class ContestSceneTests(ServerFixture server)
{
    /// <summary>
    /// Entering another event refills the same scene model, so a scene returned earlier shows the
    /// new event too. Tests rely on this when they keep reading their first variable.
    /// </summary>
    static EventScene In(HomeGame game, string eventCode)
    {
        var scene = game.Get<EventScene>();
        scene.SetEventSceneData(game.Get<EventMasterModel>().GetEventMaster(eventCode), isRefresh: true);
        return scene;
    }

    [Fact]
    public void The_floor_list_reaches_eleven_floors_up_and_ends_above_the_top_plate()
    {
        using var game = new HomeGame(server);
        var scene = game.Get<TowerSceneModel>();
        // The tower must have more than 12 floors, or the list for level 1 would meet the top
        // before it reaches floor 12.
        var tower = server.World.Rows<TowerMaster>().First(row => row.MaxLevel > 12);

        Assert.Equal((12, false, 1), RowsAt(1));
        // Eleven floors up from MaxLevel - 5 would be MaxLevel + 6, but the list stops at MaxLevel
        // + 2. With 20 floors and the player on 15, the first row is 22, not 26.
        Assert.Equal((tower.MaxLevel + 2, true, 1), RowsAt(tower.MaxLevel - 5));
        // Rows run from the top down, so index 1 is the row just below the first. This reads the
        // list that the last call of RowsAt left in the scene.
        Assert.Equal(tower.TowerEndPlateAssetName, scene.TowerListChildren[1].BgSpriteName);

        // The first selection after this restores the remembered level 7 instead of the level
        // asked for, and the start stays disabled. Only the second selection takes effect.
        scene.SetPrevSelectedLevel(7);
        scene.SelectLevel(tower.MaxLevel - 5);
        Assert.Equal((7, false), (scene.SelectedLevel, scene.IsEnableStart()));
        scene.SelectLevel(tower.MaxLevel - 5);
        Assert.True(scene.IsEnableStart());

        (int Top, bool IsTopSelectable, int Current) RowsAt(int level)
        {
            game.Get<TowerModel>().UpdateTowers([new TowerDTO(tower.Code) { CurrentLevel = level }]);
            scene.SelectTower(tower.Code);
            var rows = scene.TowerListChildren;
            // Counts the rows that are neither cleared nor closed. The checks expect exactly one,
            // the floor the player stands on.
            return (rows[0].Level, rows[0].Selectable, rows.Count(row => row is { Cleared: false, Closed: false }));
        }
    }

    [Fact]
    public void A_stage_counts_as_locked_until_its_lock_has_been_broken()
    {
        using var game = new HomeGame(server);
        var scene = game.Get<Tarvo.Model.EXBossQuest.SceneModel>();
        scene.Enter("");
        scene.Initialize(new Dictionary<string, IReadOnlyList<QuestGroupMaster>> { [""] = [scene.QuestGroupMaster!] });
        var (first, second) = (scene.TargetStageMasters[0], scene.TargetStageMasters[1]);
        Assert.False(scene.IsReleaseQuestStageCleared(second));

        game.Get<QuestStageRewardModel>().UpdateQuestStageReward(new() { QuestStageCode = first.Code });
        // The task is kept instead of being waited for, so that the state in between can be
        // checked: the stage stays locked until FinishReleaseStage has been called and the task
        // has ended.
        var release = scene.ReleaseNextStage(first.Code);
        Assert.False(scene.IsReleaseQuestStageCleared(second));

        scene.FinishReleaseStage();
        game.Wait(release);
        Assert.True(scene.IsReleaseQuestStageCleared(second));
    }

    /// <summary>
    /// The second number counts the open stages. It grows at exactly 24 hours, not at 23.99, and
    /// after nine days it is still 3, not 10.
    /// </summary>
    [Theory]
    [InlineData(23.99, "みつろう祭 1 / 1")]
    [InlineData(24, "みつろう祭 1 / 2")]
    [InlineData(24 * 9, "みつろう祭 1 / 3")]
    public void An_adventure_opens_a_stage_each_day(double hours, string title)
    {
        using var game = new HomeGame(server);
        var scene = In(game, Fairs.WaxFeast);

        // Counts from the beginning of the event's section, so the cases hold whatever its date
        // is. The scene has already been entered, so the title must follow the time at which it is
        // asked for.
        ServerTime.Set(scene.GetCurrentEventSectionMaster!.BeginningAtDateTime.AddHours(hours));

        Assert.Equal(title, scene.GetAdventureSceneTitle());
    }

    [Fact]
    public void An_adventure_goes_on_at_the_furthest_stage_and_leaves_nothing_to_the_next_event()
    {
        using var game = HomeGame.OfVeteran(server, player => player.Win(server.World, Fairs.QuestOf(Fairs.WaxFeast, 1, 3)));
        var scene = In(game, Fairs.WaxFeast);

        Assert.True(game.Wait(scene.LiberationNextAdventureQuest()));

        // The order inside the tuple matters: In refills the scene first, and HasQuestMap is read
        // after that. The next line does the same with an event that is no adventure.
        Assert.Equal((2, false), (In(game, Fairs.WaxFeast).StageNumber, scene.HasQuestMap));
        Assert.Equal((false, true), (In(game, Fairs.NightMarket).IsAdventure, scene.HasQuestMap));

        // The map of the first stage no longer opens, so the list of places leaves out the boxes that are still closed there.
        var places = game.Get<ReverseLookupDataModel>();
        // A stage can have several boxes, hence the Distinct below. Stages 2 and 3 remain, and
        // stage 1 is missing.
        game.Wait(places.Initialize(Codes.FreeGem, false));
        Assert.Equal(
            [Fairs.GroupOf(Fairs.WaxFeast, 2), Fairs.GroupOf(Fairs.WaxFeast, 3)],
            places
                .QuestGroupAchievementInfoBinders.Select(static box => box.QuestGroupMaster)
                .Where(static stage => stage.CategoryCode == Fairs.CategoryOf(Fairs.WaxFeast))
                .Select(static stage => stage.Code)
                .Distinct()
        );
    }

    [Fact]
    public void A_running_all_out_challenge_is_found_again()
    {
        using var game = HomeGame.OfVeteran(server);
        var scene = game.Get<Tarvo.Model.AllOutBattleChallenge.SceneModel>();
        // Starts the challenge through AllOutBattleModel, so the scene model hasn't heard of it.
        // SetAllOutBattleData alone therefore finds no quest, and only LoadAllOutBattle brings it
        // back.
        game.Wait(game.Get<AllOutBattleModel>().SelectDifficulty(AllOutContent.AllOutBattle + "_1", mock: false));

        game.Wait(scene.SetAllOutBattleData(Fairs.AllOut, reset: false));
        Assert.Null(scene.CurrentQuestMaster);

        game.Wait(scene.LoadAllOutBattle(Fairs.AllOut));
        Assert.Equal((true, "よいしょ級"), (scene.IsChallengeStatus, scene.CurrentQuestMaster?.Title));
    }

    [Fact]
    public void The_login_fetches_the_contests_that_are_on()
    {
        using var game = new HomeGame(server);

        // The test requests nothing itself, so these values can only come from the start of the
        // game.
        Assert.Equal("先鋒　にじみ組", game.Get<Tarvo.Model.Tournament.SceneModel>().CurrentQuestMaster?.Title);
        Assert.NotNull(game.Get<AllOutBattleModel>().GetCurrentAllOutBattle);
        Assert.Equal(DamageChallengeContent.DamageQuest, game.Get<Tarvo.Model.DamageRanking.SceneModel>().QuestCode);
    }

    [Fact]
    public void An_event_shows_its_last_day_its_timer_and_its_pages()
    {
        using var game = new HomeGame(server);
        // The result isn't needed, but the call is: it fills the scene model with the event that
        // the presenters below show.
        In(game, Fairs.WaxFeast);
        var canvas = SceneManager.GetSceneParentObj(SceneManager.SceneParent.UICanvas)!;
        ObjectTemplate.Of<LogoPresenter>().Copy<LogoPresenter>(canvas).Initialize();
        var timer = ObjectTemplate.Of<TimerPresenter>().Copy<TimerPresenter>(canvas);
        timer.Place.AnchoredPosition = new(0, -200);
        timer.Initialize();
        game.Idle();
        game.Save("event-logo");
        Assert.True(game.Sees("開催期間：2031/05/15 04:00まで"));
        // From noon to 4:00 in the morning it is 16 hours. The clock goes on while the screen is
        // built, so anything from 16:00 down to 15:50 is accepted.
        Assert.True(game.Sees("日付が変わる朝4時まで 15:5") || game.Sees("日付が変わる朝4時まで 16:00"));

        ObjectTemplate.Of<EventTipsButtonPresenter>().Copy<EventTipsButtonPresenter>(canvas).OnClickTipsButton();
        game.Idle();
        game.Save("event-tips");
        Assert.True(game.Sees("1 / 2"));
    }
}
