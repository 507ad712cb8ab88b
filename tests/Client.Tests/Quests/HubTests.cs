/*
 * Opens the quest hub on chosen days of a round and checks what it offers, where its buttons lead
 * and what it says when something is closed. The usual path is that OnDay makes a server whose
 * clock stands on the day, InHub starts a game on it and loads the hub, and Arrive taps a label
 * and waits for the screen. The scene models then tell which event, quest or chapter was prepared.
 * Two tests move ServerTime while the hub is open, so that a button outlives what it leads to.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Shared;
using AllOutScene = Tarvo.Model.AllOutBattleChallenge.SceneModel;
using DamageScene = Tarvo.Model.DamageRanking.SceneModel;
using EventScene = Tarvo.Model.EventMap.SceneModel;
using MapScene = Tarvo.Model.MainQuest.SceneModel;

namespace Tarvo.Client.Tests.Quests;

/// <summary>The quest hub through the days of a round.</summary>
public sealed class HubTests
{
    /// <summary>The usual Wednesday is day 2 of its round.</summary>
    static ServerFixture OnDay(double day) => ServerFixture.At(ServerFixture.Noon.AddDays(day - 2));

    /// <summary>
    /// Marks the start story of each event section as opened before the hub loads, for new players
    /// too. The caller disposes both the game and the server.
    /// </summary>
    static HomeGame InHub(ServerFixture server, bool isVeteran = true)
    {
        var game = isVeteran ? HomeGame.OfVeteran(server) : new HomeGame(server);
        foreach (var section in server.World.Rows<EventSectionMaster>())
            game.Get<EventOpenSaveModel>().AddStoryCode(section.StartStoryCode);
        game.Wait(game.Scenes.LoadScene(SceneCodes.QuestList));
        game.Settle();
        game.Idle();
        return game;
    }

    /// <summary>
    /// Replaces the featured rows and loads the hub again, because InHub has already loaded it with
    /// the old ones. The spread reads the query to its end before the setup, which matters when the
    /// rows come from the same model.
    /// </summary>
    static void Feature(HomeGame game, IEnumerable<QuestPickUpMaster> picks)
    {
        game.Get<Model.Master.QuestMasterModel>().MastersSetup<QuestPickUpMaster>([.. picks]);
        game.Wait(game.Scenes.LoadScene(SceneCodes.QuestList));
        game.Settle();
        game.Idle();
    }

    static void Arrive(HomeGame game, string label, SceneCodes screen)
    {
        game.Tap(label);
        game.Until(() => game.Scenes?.ActiveSceneCode == screen.ToString());
    }

    /// <summary>
    /// Feeds the theory below and the check that each type of event has a visit. Day is the number
    /// given to OnDay. Subject is the code that the screen's model must hold, or null where no
    /// quest group is expected, as in the rainy library.
    /// </summary>
    public static readonly IReadOnlyList<(int Day, string Event, SceneCodes Screen, string? Subject)> Visits =
    [
        (2, Fairs.NightMarket, SceneCodes.EventMap, "event_0001_stage_1"),
        (2, Fairs.WaxFeast, SceneCodes.EventMap, "event_0002_stage_1"),
        (20, Fairs.RainyLibrary, SceneCodes.EventMap, null),
        (4, Fairs.AllOut, SceneCodes.AllOutBattleChallenge, "all_out_battle_0001"),
        (4, Fairs.Tournament, SceneCodes.Tournament, "tournament_0001"),
        (15, Fairs.BeachRing, SceneCodes.Tournament, "tournament_0002"),
        (26, Fairs.DrumContest, SceneCodes.DamageRanking, "quest_damage_0003"),
    ];

    /// <summary>
    /// Takes the types of the visited fairs away from the enum's values, so a new type fails here
    /// until Visits has a row for it.
    /// </summary>
    [Fact]
    public void Every_kind_of_event_is_visited_here() =>
        Assert.Empty(
            System
                .Enum.GetValues<EventMaster.EVENT_TYPE>()
                .Except(Visits.Select(visit => Fairs.All.First(fair => fair.Code == visit.Event).Kind))
        );

    /// <summary>
    /// The event code alone would not show that the screen was prepared, so the model of each
    /// screen is asked for its subject. The last arm of the switch serves the damage ranking, the
    /// one screen in Visits that the other arms leave over.
    /// </summary>
    [Theory]
    [MemberData(nameof(Visits))]
    public void An_event_opens_prepared_on_its_own_screen(int day, string eventCode, SceneCodes screen, string? subject)
    {
        using var server = OnDay(day);
        using var game = InHub(server);
        game.Save($"hub-day-{day}");

        Arrive(game, server.World.Get<EventMaster>(eventCode).Name, screen);

        Assert.Equal(eventCode, game.Get<EventScene>().EventCode);
        Assert.Equal(
            subject,
            screen switch
            {
                SceneCodes.EventMap => game.Get<MapScene>().EventQuestGroupMaster?.Code,
                SceneCodes.AllOutBattleChallenge => game.Get<AllOutScene>().CurrentAllOutBattleMaster?.Code,
                SceneCodes.Tournament => game.Get<Tarvo.Model.Tournament.SceneModel>().CurrentTournamentMaster?.Code,
                _ => game.Get<DamageScene>().QuestCode,
            }
        );
    }

    /// <summary>
    /// Day 2 is a Wednesday, so day 14 is a Monday, and seven hours before noon it is five o'clock.
    /// The d in 24d keeps the fraction; 7 / 24 in whole numbers would be 0 and leave the clock at
    /// noon.
    /// </summary>
    [Fact]
    public void Memories_and_returning_bosses_are_announced_as_coming_soon_during_their_maintenance()
    {
        // Monday, five in the morning.
        using var server = OnDay(14 - 7 / 24d);
        using var game = InHub(server);
        game.Save("hub-to-come");
        foreach (var button in new[] { "回想", "EXボス" })
        {
            game.Tap(button);
            game.UntilSeen("近日追加予定です。");
            // Both buttons give the same message, so the first needs time to go, or it could be
            // taken for the answer to the second tap.
            game.Run(1.5);
        }
        Assert.Equal(SceneCodes.QuestList, game.Scenes.CurrentSceneCode);
    }

    [Theory]
    [InlineData(8, "ドドウの寝返り", SceneCodes.AllOutBattleChallenge)]
    [InlineData(8, "ダメチャレ", SceneCodes.DamageRanking)]
    public void A_regular_contest_forgets_the_event_that_the_login_left(int day, string label, SceneCodes screen)
    {
        using var server = OnDay(day);
        using var game = InHub(server);
        game.Save($"hub-day-{day}");
        // Without an event left by the login, the null below would prove nothing.
        Assert.NotNull(game.Get<EventScene>().EventMaster);

        Arrive(game, label, screen);

        Assert.Null(game.Get<EventScene>().EventMaster);
        Assert.Equal("quest_damage_0002", game.Get<DamageScene>().QuestCode);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Featured_buttons_are_centred_however_many_there_are(int count)
    {
        using var server = OnDay(5);
        using var game = InHub(server);
        Feature(game, game.Get<Model.Master.QuestMasterModel>().GetQuestPickUpMastersWithInPeriod().Take(count));
        game.Save($"hub-featured-{count}");

        var row = game.Find<Tarvo.View.QuestList.PickUpContentsView>();
        var middles = row
            .Object.GetAllInChildren<Tarvo.View.QuestList.PickUpContentView>()
            .Select(button => MiddleOf(button.Place))
            .ToList();
        Assert.Equal(count, middles.Count);
        // The middles must average to the middle of the row, within 1: buttons at 100, 200 and 300
        // average 200.
        Assert.Equal(MiddleOf(row.Place), middles.Average(), 1f);

        // Uses world coordinates, since the row and its buttons each have a local space of their
        // own.
        static float MiddleOf(Mirel.Engine.Place place) => place.ToWorld(place.Box.Center).X;
    }

    [Fact]
    public void Of_several_ended_events_the_player_chooses_one()
    {
        using var server = OnDay(5);
        using var game = InHub(server);
        game.Save("hub-day-5");

        game.TapThrough("終わったイベント");
        game.Save("hub-ended-events");
        // The buttons of the dialog are told apart by the name of their parent object, which is
        // the event's code.
        game.Tap(
            game.Find<Tarvo.Presenter.QuestList.EventSelectDialogPresenter>()
                .Object.GetAllInChildren<CustomButton>()
                .First(b => b.Object.Parent!.Name == Fairs.Tournament)
                .Object
        );
        game.Until(() => game.Stage.Scenes.Active.Name == nameof(SceneCodes.Tournament));

        Assert.True(game.Get<EventScene>().IsFinished);
    }

    [Fact]
    public void The_only_ended_event_opens_at_once_unless_its_last_day_has_passed_meanwhile()
    {
        // On this day, only the night market is over. If that changes, choose another day.
        using var server = OnDay(14);
        using var game = InHub(server);
        var now = server.Now;

        // Three days on, the night market can no longer be visited, but the hub was loaded before
        // that and still has the button.
        Tarvo.Data.ServerTime.Set(now.AddDays(3).DateTime);
        game.TapThrough("終わったイベント");
        Assert.True(game.Sees("イベント期間外です。"));
        game.TapThrough("OK");

        // With the clock set back, the same button finds the event within its days. As the only
        // one, it opens without a dialog to choose from.
        Tarvo.Data.ServerTime.Set(now.DateTime);
        Arrive(game, "終わったイベント", SceneCodes.EventMap);
        Assert.Equal(Fairs.NightMarket, game.Get<EventScene>().EventCode);
    }

    [Fact]
    public void Last_weeks_damage_ranking_is_named_by_its_days_and_a_challenge_that_has_ended_says_so()
    {
        using var server = OnDay(6);
        using var game = InHub(server);

        game.TapThrough("前回の結果");
        var ranking = game.Get<ContentsRankingDialogModel>();
        Assert.Equal("前回（5/5 〜 5/12）", ranking.PrefixDialogTitle);
        Assert.True(game.Sees(ranking.RankingDTOs[0].PlayerName));
        game.Press(Mirel.Engine.Key.Escape);
        game.Idle();

        // The hub is not loaded again, so the button from day 6 is tapped on day 7, when the
        // challenge has ended.
        Tarvo.Data.ServerTime.Set(server.Now.AddDays(1).DateTime);
        game.TapThrough("ダメチャレ");
        Assert.True(game.Sees("「夜の館長に、一発」の\n開催期間が終了しました。"));
    }

    [Fact]
    public void A_campaign_of_memories_leads_to_their_button()
    {
        using var server = OnDay(8);
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough("キャンペーン", "思い出のしおり");
        game.Until(() => game.Scenes?.ActiveSceneCode == nameof(SceneCodes.QuestList));
        game.Idle();
        Arrive(game, "回想", SceneCodes.MainQuestList);
    }

    /// <summary>
    /// InHub has opened the event stories for this player as well, so what still locks the button
    /// is the quest named in the message.
    /// </summary>
    [Fact]
    public void Featured_stories_stay_locked_for_a_new_player()
    {
        using var server = OnDay(5);
        using var game = InHub(server, isVeteran: false);
        game.Save("hub-newcomer");

        game.Tap("のりしろの浜");

        game.Until(() => game.Sees("メインクエスト栞ぬき竜パラリをクリアで解放"));
        Assert.Equal(SceneCodes.QuestList, game.Scenes.CurrentSceneCode);
    }

    [Theory]
    [InlineData(SideStories.SecondPart, "メインクエスト", "第2部へ")]
    [InlineData(SideStories.Memories, "回想")]
    [InlineData(SideStories.Outing, "ひつじ雲の遠足")]
    public void Each_story_has_its_list_of_chapters(string story, params string[] taps)
    {
        using var server = OnDay(8);
        using var game = InHub(server);

        foreach (var tap in taps)
        {
            game.TapThrough(tap);
            game.Save($"hub-{story}-{tap}");
        }

        Assert.Equal(SceneCodes.MainQuestList, game.Scenes.CurrentSceneCode);
        // The three stories end in the same scene, and the category tells them apart.
        Assert.Equal(SideStories.CategoryOf(story), game.Get<Tarvo.Model.MainQuestList.SceneModel>().QuestCategoryMaster?.Code);
    }

    [Fact]
    public void On_its_last_day_the_outing_is_featured_by_its_map_and_explains_itself()
    {
        using var server = OnDay(9);
        using var game = InHub(server);
        Arrive(game, "雲の上でおべんとう", SceneCodes.MainQuest);
        game.TapWhenFree("閉じる");
        game.Idle();
        game.Save("map-outing");
        Assert.True(game.Sees("1-1へ進む"));
    }

    /// <summary>
    /// An attribute takes only constants, so the code of the last chapter is worked out from the
    /// number of chapters at run time.
    /// </summary>
    [Theory]
    [InlineData(null)] // the latest chapter
    [InlineData("memories_0001")]
    public void Featured_maps_open_at_once_and_the_first_has_a_balloon_of_its_own(string? group)
    {
        group ??= Chapters.GroupCode(Chapters.All.Count);
        using var server = OnDay(5);
        using var game = InHub(server);
        // The copies carry three fields and leave the rest at their defaults, so NonRemainTime is
        // false in them although it was the reason for choosing the rows.
        Feature(
            game,
            server
                .World.Rows<QuestPickUpMaster>()
                .Where(static pick => pick.NonRemainTime)
                .Select(static pick => new QuestPickUpMaster
                {
                    Code = pick.Code,
                    Kind = pick.Kind,
                    KindCode = pick.KindCode,
                })
        );
        game.Save("hub-maps");
        var balloons = game.Find<Tarvo.View.QuestList.PickUpContentsView>().Object.GetAllInChildren<Tarvo.View.QuestListBalloonView>();
        // OfType drops the nulls of balloons without a sprite, so the count of three is one of
        // pictures and not of balloons.
        var pictures = balloons.Select(balloon => balloon.Object.GetInChildren<Mirel.Engine.Image>()!.Sprite).OfType<object>().ToList();
        Assert.Equal(3, pictures.Count);
        Assert.NotEqual(pictures[0], pictures[1]);

        Arrive(game, server.World.Get<QuestGroupMaster>(group).Title, SceneCodes.MainQuest);

        Assert.Equal(group, game.Get<MapScene>().QuestGroupMaster?.Code);
    }

    [Theory]
    [InlineData(7, "effect_disappear_time")]
    [InlineData(8, null)]
    [InlineData(9, "effect_appear_time")]
    public void Balloons_rise_over_the_outing_on_its_first_and_last_day(int day, string? effect)
    {
        using var server = OnDay(day);
        using var game = InHub(server);
        game.Wait(game.Scenes.EnterScene(SceneCodes.MainQuest, SideStories.GroupOf(SideStories.Outing, 1)));
        game.TapWhenFree("閉じる");
        game.Idle();
        game.Save($"map-outing-{day}");

        var shown = game.Find<Tarvo.Presenter.MainQuest.MapPresenter>()
            .MapEffectPresenters.Where(part => part.Object.Active && part.MapObjectName.EndsWith("time", StringComparison.Ordinal));
        // SingleOrDefault gives null for none and throws for two, so the first and last day must
        // show just one effect and the day between them none.
        Assert.Equal(effect, shown.SingleOrDefault()?.MapObjectName);
    }

    [Fact]
    public void The_way_home_from_the_outing_waits_for_its_last_day()
    {
        using var server = OnDay(8);
        using var game = InHub(server);
        var map = SideStories.GroupOf(SideStories.Outing, 1);
        // Wins places 1 to 3 on the server, which the client learns through GetQuests. The cleared
        // code then lets the map open as if the third had just been won.
        game.OnServer(player => player.Win(server.World, [.. Enumerable.Range(1, 3).Select(place => $"quest_{map}_{place}")]));
        game.Wait(game.Get<QuestModel>().GetQuests());
        game.Get<MapScene>().SetClearedQuestCode($"quest_{map}_3");
        game.Wait(game.Scenes.EnterScene(SceneCodes.MainQuest, map));
        game.TapWhenFree("閉じる");
        game.Idle();

        game.Tap(
            game.Find<Tarvo.Presenter.MainQuest.MapPresenter>().MapIconPresenters.First(icon => icon.MapObjectName == "quest_4").Object
        );
        // The three places before it are won, so it is time alone that still holds the fourth
        // back.
        game.UntilSeen("04:00 に解放");
        game.Save("map-outing-wait");
    }

    [Fact]
    public void A_chapter_raises_its_curtain_only_on_the_first_visit()
    {
        using var server = OnDay(5);
        using var game = InHub(server);

        Arrive(game, "のりしろの浜", SceneCodes.MainQuest);
        game.Until(() => Curtain()?.Get<Mirel.Engine.ClipPlayer>()?.Elapsed > 1);
        game.Save("chapter-curtain");
        game.Until(() => Curtain() is null);
        game.Idle();
        game.Save("chapter-second");

        game.Wait(game.Scenes.LoadPrevScene());
        game.Settle();
        game.Idle();
        Arrive(game, "のりしろの浜", SceneCodes.MainQuest);
        // Waits for whichever comes first, a curtain or the end of the transition. A check made at
        // once could pass before a curtain had the chance to appear.
        game.Until(() => Curtain() is not null || game.Scenes?.EndPreTransitionAnimation == true);
        Assert.Null(Curtain());

        // Searches the active scene at each call, because the scene changes during the test.
        EventTransitionAnimator? Curtain() => game.Stage.Scenes.Active.FindAny<EventTransitionAnimator>();
    }
}
