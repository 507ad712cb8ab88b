/*
 * Plays through the mission and panel dialogs: taking rewards, moving on to the next panel or
 * category, and following a mission to the place it is about. Most tests write progress straight
 * into the server's state with Clear, open a dialog from the home screen with Open, and then tap
 * and read texts. Each test makes its own HomeGame and disposes of it, since the starting state
 * differs. Where one mission has to stand out, the whole category is marked as taken first and
 * then a single entry is reopened or removed.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter.Shared;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using KIND = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Client.Tests.Rewards;

public sealed class MissionDialogTests(ServerFixture server)
{
    /// <summary>
    /// Writes progress for the first count missions of a category, in table order, replacing any
    /// entry under the same key. Cleared without isTaken leaves the reward waiting, and with it the
    /// reward counts as already taken. A count of int.MaxValue means the whole category.
    /// </summary>
    void Clear(PlayerState player, GameWorld world, string category, int count, bool isTaken = false)
    {
        foreach (var row in world.Rows<MissionMaster>().Where(row => row.CategoryCode == category).Take(count))
            player.Get<MissionsSection>().Progress[row.Code, MissionsSection.BeginOf(world, row, server.Now.GameDay())] = new(row.Code)
            {
                KindAmount = row.KindAmount,
                Cleared = true,
                Completed = isTaken,
            };
    }

    static void Open(HomeGame game, string name)
    {
        // The name is that of an object on the screen, and the first button inside it is tapped.
        game.Tap(game.Stage.Scenes.Find(name)!.GetInChildren<Button>()!.Object);
        game.Idle();
    }

    /// <summary>
    /// The bonus of a panel is itself a mission, the one in the panel's category that counts
    /// cleared missions. Completed tells that its reward was taken.
    /// </summary>
    static bool IsBonusTaken(HomeGame game, string panel) =>
        game.Get<MissionModel>()
            .Missions.Any(mission =>
                mission is { Completed: true, MissionMaster.Kind: KIND.ClearCount } && mission.MissionMaster.CategoryCode == panel
            );

    [Fact]
    public void A_panel_pays_for_its_missions_by_itself_and_its_bonus_on_a_tap_which_opens_the_next()
    {
        using var game = new HomeGame(server);
        game.OnServer(player => Clear(player, server.World, MissionPages.FirstPanel, 4));
        Open(game, "パネル");
        game.Save("panel-clear");
        game.SeeRewards();
        // The second tab stands for a panel that is still locked, so a tap on it must explain the
        // condition.
        game.Tap(game.Find<PanelMissionListDialogPresenter>().Object.GetAllInChildren<MissionCategoryTabPresenter>()[1].Object);
        game.UntilSeen("前提のパネルミッションをクリアすると解放されます");
        game.Run(1);
        game.Save("panel-some");
        game.TapThrough("閉じる");

        game.OnServer(player =>
        {
            // The order matters: nine missions are cleared, then the first four are overwritten as
            // taken, which leaves five rewards waiting.
            Clear(player, server.World, MissionPages.FirstPanel, 9);
            Clear(player, server.World, MissionPages.FirstPanel, 4, isTaken: true);
        });
        Open(game, "パネル");
        game.SeeRewards();
        game.Save("panel-all");
        // Opening the panel has paid for the missions but must not take the bonus, which needs the
        // tap below.
        Assert.False(IsBonusTaken(game, MissionPages.FirstPanel));

        game.Tap("受け取る");
        game.SeeRewards();
        game.UntilSeen("2枚目 / 3枚");
        game.Idle();
        Assert.True(IsBonusTaken(game, MissionPages.FirstPanel));
        game.TapThrough("一枚目");
        Assert.True(game.Sees("受け取り済み") && game.Sees("1枚目 / 3枚"));
    }

    [Theory]
    [InlineData(1.5, "1日後　解放")]
    [InlineData(10.5, "あと13日")]
    [InlineData(25, "このパネルミッションは終了しました")]
    public void A_panel_with_a_period_shows_its_progress(double dayOfRound, string told)
    {
        // The test needs a date of its own, so it starts a separate server whose clock stands
        // dayOfRound days after the beginning of the round.
        var round = new Days(0, 1).Begin(ServerFixture.Noon.GameWeek().Begin());
        using var own = ServerFixture.At(round.AddDays(dayOfRound));
        using var game = new HomeGame(own, given: player =>
        {
            Clear(player, own.World, MissionPages.FirstPanel, 10, isTaken: true);
            Clear(player, own.World, MissionPages.SecondPanel, 10);
            // Overwrites nine of the ten entries cleared just above, so exactly one reward of the
            // second panel waits for the tap. Taking it completes that panel, and the view must
            // move on to the text expected for the day.
            Clear(player, own.World, MissionPages.SecondPanel, 9, isTaken: true);
        });
        Open(game, "パネル");
        game.Tap("受け取る");
        game.SeeRewards();
        game.UntilSeen(told);
        game.Idle();
        // The cast cuts off the fraction, so 10.5 gives the picture panel-day-10.
        game.Save($"panel-day-{(int)dayOfRound}");
        Assert.False(game.Sees("二枚目を完成させる") || game.Sees("受け取り済み"));
    }

    [Fact]
    public void The_last_seal_mission_makes_room_for_the_next_category()
    {
        using var game = new HomeGame(server);
        // Two cleared missions are enough to finish the first seal category. Once they are paid
        // its tab must vanish and the next category take its place.
        game.OnServer(player => Clear(player, server.World, MissionPages.FirstSeals, 2));
        Open(game, "ミッション");
        game.TapThrough("ウィークリー");
        game.Save("missions-weekly");
        game.TapThrough("実績");
        game.Save("missions-long");
        game.TapThrough("シール修行 初級");
        game.Tap("まとめて受け取る");
        game.SeeRewards();
        game.UntilSeen("シール修行 中級ミッション");
        game.Idle();
        game.Save("missions-seals");
        Assert.False(game.Sees("シール修行 初級"));
        game.TapThrough("閉じる");
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void Stamina_that_has_no_room_waits_while_the_other_rewards_are_taken()
    {
        // The player starts with a full load of stamina, so a mission that pays in stamina cannot
        // be taken.
        using var game = new HomeGame(server, given: player => player.Get<PlayerSection>().AddStamina(GameRules.MaxStamina, server.Now));
        game.OnServer(player => Clear(player, server.World, "mission_weekly", int.MaxValue));
        Open(game, "ミッション");
        game.TapThrough("ウィークリー");
        game.Tap("まとめて受け取る");
        game.UntilSeen("スタミナがいっぱいで");
        game.Idle();
        game.Save("missions-too-much-stamina");
        game.SeeRewards();

        // Single proves that the other weekly rewards were taken and that just the stamina mission
        // stayed behind.
        Assert.Equal("スタミナを400使う", Assert.Single(game.Get<Model.Shared.MissionListModel>().Missions).MissionMaster!.Name);
        // Taken alone, the same mission is refused with a message of its own.
        game.TapWhenFree("受け取る");
        game.UntilSeen("スタミナが上限に達しているため報酬を受け取れません");
    }

    [Fact]
    public void A_mission_gives_a_story_and_the_next_one_leads_to_it()
    {
        using var game = new HomeGame(server);
        // Two missions are linked by one story: this one is cleared by reading it, and the other
        // has it as its reward.
        var reading = server.World.Rows<MissionMaster>().Single(row => row.KindCode == TaleContent.DiaryStory);
        var giving = server
            .World.Of<MissionRewardItemMaster>(row => row.ItemCode, Codes.ItemOf(TaleContent.DiaryStory))
            .Single()
            .MissionCode;
        game.OnServer(player =>
        {
            // Everything is marked as taken first. Then the giving mission is set back to waiting
            // and the reading one loses its entry, so the only reward to take is the story.
            Clear(player, server.World, reading.CategoryCode, int.MaxValue, isTaken: true);
            var missions = player.Get<MissionsSection>().Progress;
            missions[giving, ""]!.Completed = false;
            missions.Remove(reading.Code);
        });
        Open(game, "ミッション");
        game.TapThrough("実績");
        // The reading mission stays hidden until the story has been given, and it must show up
        // after the reward is taken.
        Assert.False(game.Sees(reading.Name));
        game.Tap("受け取る");
        game.UntilSeen("お話「ぷくりの日記」");
        game.Idle();
        game.Save("missions-story-given");
        game.SeeRewards();

        Assert.True(game.Sees(reading.Name));
        game.Save("missions-story");
        // The mission leads straight into the story, whose text is awaited next.
        game.Tap("挑戦");
        game.UntilSeen("まるい足あとが");
        game.Run(2.5);
        game.Save("missions-story-read");
    }

    [Fact]
    public void A_chapter_won_long_ago_still_gives_its_title()
    {
        // No progress is written here. The quest is won before the game opens, and the mission
        // must count as cleared from that win alone.
        using var game = new HomeGame(server, given: player => player.Win(server.World, Chapters.LastQuest(1)));
        Open(game, "ミッション");
        game.TapThrough("実績");
        game.Save("missions-chapter");
        game.Tap("まとめて受け取る");
        game.UntilSeen("波を照らした人");
        game.Idle();
        game.Save("missions-chapter-title");
        game.SeeRewards();

        // The title is looked up in the server's state, so the message on the screen is not the
        // only proof.
        game.OnServer(player => Assert.Contains(HomeContent.TitleOf(2), player.Get<BelongingsSection>().Titles));
    }

    [Fact]
    public void A_mission_about_a_chapter_leads_to_its_map()
    {
        using var game = new HomeGame(server, given: player => player.Win(server.World, Chapters.LastQuest(2)));
        game.OnServer(player =>
        {
            // With all other long missions taken, the one for the last quest of chapter 3 is the
            // only open one, so the tap on the challenge button can only hit that.
            Clear(player, server.World, "mission_long", int.MaxValue, isTaken: true);
            player
                .Get<MissionsSection>()
                .Progress.Remove(server.World.Rows<MissionMaster>().Single(row => row.KindCode == Chapters.LastQuest(3)).Code);
        });
        Open(game, "ミッション");
        game.TapThrough("実績", "挑戦");
        Assert.Equal(Chapters.GroupCode(3), game.Get<Model.MainQuest.SceneModel>().MainQuestGroupMaster?.Code);
    }

    [Fact]
    public void The_mission_about_the_account_leads_to_its_page()
    {
        using var game = new HomeGame(server);
        // Points the client's web pages at the test server. This has to come before the tap that
        // opens the page.
        game.Get<AccessPointModel>()
            .SetAccessPoint(new() { QuillonHost = new() { FrontendHost = server.Address } }, updateVersionChecker: false);
        var link = server.World.Rows<MissionMaster>().Single(row => row.Kind == KIND.AccountLink);
        // Leaves the account mission as the only open one in its category, so that the challenge
        // button belongs to it.
        game.OnServer(player =>
        {
            Clear(player, server.World, link.CategoryCode, int.MaxValue, isTaken: true);
            player.Get<MissionsSection>().Progress.Remove(link.Code);
        });
        Open(game, "ミッション");
        game.TapThrough("実績", "挑戦");
        game.Save("missions-account");
        game.Tap("開く");
        game.UntilSeen("書きとめました");
        game.Save("missions-account-page");
    }

    [Fact]
    public void The_tab_that_the_dialog_opens_on_is_visible()
    {
        using var game = new HomeGame(server);
        Open(game, "ミッション");
        // The dialog is opened once just to learn which tab is the last, as its name comes from
        // the data on show.
        var last = game.Stage.Scenes.Find("Tabs")!.Children[^1].GetInChildren<Label>()!.Text;
        game.TapThrough("閉じる");

        // The condition must be set before the dialog is shown, because it decides the tab that
        // the dialog opens on.
        game.Get<MissionModel>().SetIsDefaultMissionCategoryCondition(category => category.Name == last);
        game.Dialogs.Show(game.Get<Model.Shared.MissionDialogModel>()).Forget();
        game.UntilSeen(last + "ミッション");
        game.Idle();
        game.Save("missions-last-tab");
        var column = game.Stage.Scenes.Find("Tabs")!.GetInParents<ScrollView>()!;
        // A vertical position of 0 is the bottom of the scroll view, where the last tab is in
        // sight.
        Assert.Equal(0, column.NormalizedPosition.Y, .01);
    }
}
