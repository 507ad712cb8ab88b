/*
 * Plays EX bosses through the client: the chapter list, the map of a stage, the battle, the
 * treasure box that opens further stages, and the emblem. Each test prepares the player's state on
 * the server, starts a game with it and keeps that game in _game, which the helpers use. Most
 * tests start through Enter, which marks the first chapter's story as read and stops on the map.
 * Arrived is the point of rest between steps: after a change of screen or an animation it waits
 * until taps are accepted again.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.MainQuest;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Presenter.MainQuest;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Client.Tests.Contests;

/// <summary>EX bosses as a player meets them, from the home screen.</summary>
public sealed class ExBossTests(ServerFixture server) : IDisposable
{
    const string First = "grudge_0001";

    /// <summary>
    /// Assigned by each test before it uses a helper, directly or through Enter. xUnit creates a
    /// new instance of the class per test, so a game is not carried over to the next one.
    /// </summary>
    HomeGame _game = null!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up at each read, so a status read after a change of stage comes from the view that is
    /// found then.
    /// </summary>
    TresaureBoxView Box => _game.Find<TresaureBoxView>();
    ChapterItemPresenter[] Chapters => [.. _game.Find<ChapterListView>().Object.GetAllInChildren<ChapterItemPresenter>()];
    /// <summary>
    /// Lock states of the difficulty buttons, sorted by object name, which puts them in order from
    /// easiest to hardest. [false, true, true] means that just the easiest is open. With all
    /// chapters folded there are no buttons and the array is empty.
    /// </summary>
    bool[] Locks =>
        [
            .. _game
                .Find<ChapterListView>()
                .Object.GetAllInChildren<DifficultyButtonView>()
                .OrderBy(b => b.Object.Name)
                .Select(b => b.IsLock),
        ];

    [Fact]
    public void A_player_beats_a_boss_earns_an_emblem_opens_the_box_and_goes_on_to_the_next_difficulty()
    {
        // The first two quests of the stage are already won, so the main boss is the one battle
        // left before the box can be opened.
        _game = HomeGame.OfVeteran(server, player => player.Win(server.World, $"quest_{First}_1_1", $"quest_{First}_1_2"));
        _game.TapThrough("クエスト");
        _game.Tap("EXボス");
        // Enter is not used here, so the story has not been marked as read and plays before the
        // map appears.
        _game.SkipStoryTo(SceneCodes.EXBossQuest);
        Arrived();
        _game.Save("ex-boss");
        Assert.True(_game.Sees("ザブンのおかわり ふつう"));
        Assert.Equal([false, true, true], Locks);
        TapAndSettle(Box);
        _game.Save("ex-boss-box");
        Assert.False(_game.Sees("受け取り済み"));
        _game.TapThrough("閉じる");
        TapAndSettle(_game.Find<EmblemButtonView>());
        _game.Save("ex-boss-no-emblem");
        Assert.True(_game.Sees("あと45pt") && _game.Sees("まだありません"));
        _game.TapThrough("閉じる");
        _game.Tap("難しい");
        _game.UntilSeen("ザブンのおかわり ふつうの報酬獲得後に解放されます");
        _game.Run(1);

        _game.TapThrough("左腕");
        _game.Save("ex-boss-helper");
        Assert.True(_game.Sees("ゆきどけクラゲ"));
        _game.TapThrough("閉じる", "主");
        _game.Save("ex-boss-detail");
        _game.Tap("パーティへ");
        _game.WaitForScreen(SceneCodes.PartyEdit);
        _game.Save("ex-boss-party");
        Assert.True(_game.Sees("ザブンのおかわり ふつう 海の主"));
        _game.SetOut();
        _game.LeaveBattleTo(SceneCodes.EXBossQuest);
        _game.UntilSeen("クリックで次へ");
        _game.Run(3);
        _game.Save("ex-boss-rank-up");
        // Escape stands for the click that the screen asks for. The emblem reaches the profile
        // some time later, so the test waits for it.
        _game.Press(Key.Escape);
        _game.Until(() => _game.Get<ProfileModel>().Profile.EmblemCode == EmblemContent.CodeOf(1), "the emblem");
        Arrived();
        _game.Save("ex-boss-won");
        // With the boss beaten no road of the map is locked; after giving up, one still is.
        Assert.DoesNotContain(_game.Find<Tarvo.View.EXBossQuest.MapView>().Object.GetAllInChildren<MapRoadPresenter>(), road =>
            road.IsLock
        );

        var gems = _game.Get<PlayerDataModel>().Gem.TotalGem;
        _game.Tap(Box.Object);
        _game.SeeRewards(left: 0);
        Arrived();
        _game.Save("ex-boss-opened");
        Assert.Equal((gems + 100, ScentBoxEnum.BoxStatus.Open), (_game.Get<PlayerDataModel>().Gem.TotalGem, Box.CurrentBoxStatus));
        // Taking the reward opens the next difficulty, as the message on the locked button said,
        // and the third stays locked until the second box is taken.
        Assert.Equal([false, false, true], Locks);

        _game.Tap("難しい");
        _game.UntilSeen("ザブンのおかわり 難しい");
        Arrived();
        _game.Save("ex-boss-hard");
        // The box now found belongs to the harder stage, whose quests have not been beaten.
        Assert.Equal(ScentBoxEnum.BoxStatus.Lock, Box.CurrentBoxStatus);
        foreach (var screen in (SceneCodes[])[SceneCodes.QuestList, SceneCodes.Home])
        {
            _game.Press(Key.Escape);
            _game.WaitForScreen(screen);
        }
    }

    [Fact]
    public void One_chapter_is_expanded_at_a_time_and_a_locked_one_says_what_opens_it()
    {
        // Without this record the second chapter of the second tab is locked, which the taps below
        // rely on.
        Enter(player => player.Get<QuestsSection>().Records.Remove(GrudgeContent.OpenedBy(4)));
        TapChapter(1);
        Assert.Equal([false, true, false], PulledDown());
        // A second tap on the expanded chapter folds it, which leaves the list without difficulty
        // buttons.
        TapChapter(1);
        Assert.Equal([false, false, false], PulledDown());
        Assert.Empty(Locks);

        TapAndSettle(_game.Find<ChapterListView>().Object.GetAllInChildren<CustomToggle>()[1]);
        // A shorter run than usual, so that the message is looked for soon after the tap.
        TapChapter(1, seconds: .3);
        Assert.True(_game.Sees("をクリアで解放"));
        TapChapter(0);
        _game.Save("ex-boss-second-tab");
        // The locked chapter did not expand when it was tapped; the open one did.
        Assert.Equal([true, false], PulledDown());
        _game.Tap("ふつう");
        // Enter marked the story of the first chapter alone, so this chapter's story plays first.
        _game.SkipStoryTo(SceneCodes.EXBossQuest);
        Arrived();
        _game.Save("ex-boss-snow");
        Assert.True(_game.Sees("ドドウの二度寝 ふつう"));

        _game.TapThrough("プロローグ");
        _game.Tap("再生する");
        _game.SkipStoryTo(SceneCodes.EXBossQuest);
        Arrived();
        _game.Press(Key.Escape);
        _game.WaitForScreen(SceneCodes.QuestList);

        bool[] PulledDown() => [.. Chapters.Select(cell => cell.Get<ChapterItemView>()!.IsPullDowned)];
    }

    [Fact]
    public void The_last_box_completes_its_chapter_and_the_last_emblem_takes_every_quest()
    {
        var quests = server.World.Rows<QuestStageContentMaster>().Select(row => row.QuestCode).ToArray();
        Enter(player =>
        {
            // Everything is won and the boxes of stages 1 and 2 are taken, so the third stage is
            // open and its box is the last one left.
            player.Win(server.World, quests);
            player
                .Get<QuestsSection>()
                .StageRewards.AddRange([new() { Id = 1, QuestStageCode = First + "_1" }, new() { Id = 2, QuestStageCode = First + "_2" }]);
            // As many points as there are quests, together with the last emblem, make the dialog
            // show the top rank with 0 points missing.
            var emblem = player.Get<ProfileSection>().Emblem;
            (emblem.Point, emblem.CurrentEmblemCode) = (quests.Length, server.World.Rows<EmblemMaster>()[^1].Code);
        });
        _game.Tap("とても難しい");
        _game.UntilSeen("ザブンのおかわり とても難しい");
        Arrived();
        _game.Tap(Box.Object);
        _game.SeeRewards(left: 0);
        Arrived();
        _game.Save("ex-boss-complete");
        Assert.Null(Chapters[0].Object.GetInChildren<Tarvo.Kit.Badge>());

        // A box that has been taken no longer gives rewards; a tap shows its contents marked as
        // received.
        TapAndSettle(Box);
        _game.Save("ex-boss-box-taken");
        Assert.True(_game.Sees("受け取り済み"));
        _game.TapThrough("閉じる");
        TapAndSettle(_game.Find<EmblemButtonView>());
        _game.Save("ex-boss-top-emblem");
        Assert.True(_game.Sees("最高ランク") && _game.Sees("あと0pt"));
    }

    [Fact]
    public void A_box_that_opens_two_stages_breaks_their_locks_one_after_the_other()
    {
        const string sequel = "grudge_0002";
        // Wins the three quests of the sequel's first stage, so its box is ready. This one box
        // opens both harder stages.
        Enter(player => player.Win(server.World, [.. Enumerable.Range(1, 3).Select(place => $"quest_{sequel}_1_{place}")]));
        _game.Get<QuestGroupOpenSaveModel>().AddEXBossQuestStoryCode("story_" + sequel);
        TapChapter(1);
        _game.Tap("ふつう");
        _game.UntilSeen("パラリの続編 ふつう");
        Arrived();
        List<bool[]> atEachBreak = [];
        // Subscribed before the box is tapped, so that no release is missed. The handler stores
        // the locks as they are when a release is announced, and null values are skipped because
        // they name no stage.
        using var releases = _game
            .Get<Model.EXBossQuest.SceneModel>()
            .ReleaseStageCommand.Where(stage => stage is not null)
            .Subscribe(_ => atEachBreak.Add(Locks));

        _game.Tap(Box.Object);
        _game.SeeRewards(left: 0);
        _game.Until(() => atEachBreak.Count == 2, "the second lock");
        Arrived();

        // At the first release both locks are still closed. At the second the middle one is
        // already open, which shows that the second waited for the first.
        Assert.Equal(
            [
                [false, true, true],
                [false, false, true],
            ],
            atEachBreak
        );
        Assert.Equal([false, false, false], Locks);
        _game.Tap("とても難しい");
        _game.UntilSeen("パラリの続編 とても難しい");
    }

    [Fact]
    public void In_its_hardest_stage_a_boss_sets_conditions_or_can_be_beaten_only_once()
    {
        // Marks the first two boxes of both chapters as taken, which opens their hardest stages.
        // The flattened list gives Id 1 and 2 to grudge_0001_1 and grudge_0001_2, and Id 3 and 4
        // to the stages of grudge_0005.
        Enter(player =>
            player
                .Get<QuestsSection>()
                .StageRewards.AddRange(
                    new[] { "grudge_0001", "grudge_0005" }
                        .SelectMany(static group => new[] { $"{group}_1", $"{group}_2" })
                        .Select(static (stage, index) => new QuestStageRewardDTO { Id = index + 1, QuestStageCode = stage })
                )
        );
        // Enter does this for the first chapter; without it the second chapter's story would play
        // instead of the map opening.
        _game.Get<QuestGroupOpenSaveModel>().AddEXBossQuestStoryCode("story_grudge_0005");
        _game.Tap("とても難しい");
        _game.UntilSeen("ザブンのおかわり とても難しい");
        Arrived();
        _game.TapThrough("主");
        _game.Save("ex-boss-terms");
        Assert.True(_game.Sees("あと3/3回"));
        _game.TapThrough("ルール");
        Assert.True(_game.Sees("青属性のユニットは4人まで"));
        _game.TapThrough("わかった");
        _game.Tap("パーティへ");
        _game.WaitForScreen(SceneCodes.PartyEdit);
        _game.TapOn(() => !_game.Dialogs.IsShowAnyDialog());
        _game.Save("ex-boss-terms-party");
        // Titles are longest here.
        var help = _game.Find<ShareHeaderSceneTitleView>().Object.Find("Help")!.Place;
        var rules = _game.Labels().Single(static label => label.Text == "ルール").Object.GetInParents<CustomButton>()!.Place;
        // The right edge of the help button must lie left of the left edge of the rules button.
        // Both are turned into world coordinates so that they can be compared.
        Assert.True(help.ToWorld(help.Box.Max).X < rules.ToWorld(rules.Box.Min).X);
        _game.GoBackTo(SceneCodes.EXBossQuest);

        TapAndSettle(_game.Find<ChapterListView>().Object.GetAllInChildren<CustomToggle>()[1]);
        TapChapter(1);
        _game.Tap("とても難しい");
        _game.UntilSeen("ホウロの延滞者名簿 とても難しい");
        Arrived();
        _game.TapThrough("主");
        _game.Save("ex-boss-once");
        Assert.True(_game.Sees("クリアは1回だけ"));
    }

    [Fact]
    public void A_box_that_the_server_refuses_stays_closed()
    {
        Enter(player => player.Win(server.World, [.. Enumerable.Range(1, 3).Select(place => $"quest_{First}_1_{place}")]));
        // Removed after the client has loaded its data: the client still takes the stage for
        // cleared and offers the box, while the server refuses it.
        _game.OnServer(player => player.Get<QuestsSection>().Records.Remove($"quest_{First}_1_3"));
        // Has to come before the tap, because the refusal raises an exception that the test
        // expects.
        _game.Tolerate("Exception");

        _game.Tap(Box.Object);
        _game.UntilSeen("まだクリアしていないクエストがあります");

        // The box is ready but not taken, as before the tap, and the hold on taps has been
        // released, so the player can go on.
        Assert.Equal(ScentBoxEnum.BoxStatus.UnLock, Box.CurrentBoxStatus);
        Assert.False(ScreenHolds.Current.BlocksTaps);
    }

    [Fact]
    public void Giving_up_leads_back_to_a_map_on_which_nothing_has_changed()
    {
        Enter(player => player.Win(server.World, $"quest_{First}_1_1", $"quest_{First}_1_2"));
        _game.TapThrough("主");
        _game.Tap("パーティへ");
        _game.SetOut();
        // The battle has to be running before it can be paused.
        _game.UntilStatus(Model.Battle.CoreModel.STATUS.LOOP);
        _game.Tap(_game.Find<Tarvo.View.Battle.ConfigView>().Object.Find("Pause")!);
        _game.UntilSeen("続ける");
        _game.Run(1);
        _game.Tap("あきらめる");
        // The pause menu and the question after it have a button with the same label. Waiting for
        // the question's text makes sure that the second tap confirms.
        _game.UntilSeen("戻りません");
        _game.Run(1);
        _game.Tap("あきらめる");
        _game.LeaveBattleTo(SceneCodes.EXBossQuest);
        Arrived();

        _game.Save("ex-boss-lost");
        Assert.Equal(ScentBoxEnum.BoxStatus.Lock, Box.CurrentBoxStatus);
        // The two earlier wins keep their roads open, so a single locked road remains.
        Assert.Single(_game.Find<Tarvo.View.EXBossQuest.MapView>().Object.GetAllInChildren<MapRoadPresenter>(), static road => road.IsLock);
        Assert.Empty(_game.Get<Model.MainQuest.SceneModel>().ClearedQuestCode);
        _game.TapThrough("主", "閉じる");
    }

    [Fact]
    public void An_emblem_that_the_server_refuses_is_offered_again_at_the_next_visit()
    {
        var emblem = EmblemContent.CodeOf(1);
        Enter(player =>
            (player.Get<ProfileSection>().Emblem.Point, player.Get<ProfileSection>().Emblem.ObtainableEmblemCode) = (1, emblem)
        );
        // The client has already loaded the emblem as obtainable. Taking it back on the server
        // alone makes the claim fail.
        _game.OnServer(static player => player.Get<ProfileSection>().Emblem.ObtainableEmblemCode = "");
        _game.Tolerate("Exception");
        _game.UntilSeen("クリックで次へ");
        _game.Run(3);
        _game.Press(Key.Escape);
        _game.UntilSeen("このエンブレムはまだ獲得できません");
        _game.TapOn(() => !_game.Dialogs.IsShowAnyDialog());
        Assert.Empty(_game.Get<ProfileModel>().Profile.EmblemCode);

        // The same game goes on without loading its data again, so the client must still know of
        // the emblem. The server allows it this time and the claim succeeds.
        _game.GoBackTo(SceneCodes.QuestList);
        _game.OnServer(player => player.Get<ProfileSection>().Emblem.ObtainableEmblemCode = emblem);
        _game.Tap("EXボス");
        _game.UntilSeen("クリックで次へ");
        _game.Run(3);
        _game.Press(Key.Escape);
        _game.Until(() => _game.Get<ProfileModel>().Profile.EmblemCode == emblem, "the emblem");
    }

    /// <summary>
    /// Applies the given state before the client loads, so client and server start out equal. Tests
    /// that need them to differ change the server afterwards.
    /// </summary>
    void Enter(Action<PlayerState> given)
    {
        _game = HomeGame.OfVeteran(server, given);
        _game.Get<QuestGroupOpenSaveModel>().AddEXBossQuestStoryCode("story_" + First);
        _game.TapThrough("クエスト");
        _game.Tap("EXボス");
        Arrived();
    }

    /// <summary>Waits until the screen is open and has played its animations.</summary>
    void Arrived()
    {
        _game.WaitForScreen(SceneCodes.EXBossQuest);
        _game.Until(() => _game.Scenes is { IsLoading: false } && !ScreenHolds.Current.BlocksTaps, "a free screen");
        _game.Run(1);
        // Closes a dialog that came up on arrival. Do not call this where a dialog is meant to
        // stay open.
        if (_game.Dialogs.GetDisplayDialogCount() > 0)
            _game.TapThrough("閉じる");
    }

    void TapAndSettle(Component part)
    {
        _game.Tap(part.Object);
        _game.Run(.5);
        _game.Settle();
    }

    /// <summary>
    /// The index counts the chapters of the tab now shown. The run gives the list time to expand or
    /// fold before its state is read.
    /// </summary>
    void TapChapter(int index, double seconds = 1)
    {
        _game.Tap(Chapters[index].Object.GetInChildren<CustomButton>()!.Object);
        _game.Run(seconds);
    }
}
