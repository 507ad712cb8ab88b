/*
 * Plays quests that contain stories: one before a sortie, one won by reading alone, and a secret
 * place with a story on either side of its fight. The tests set up wins on the server, fetch the
 * quests again so that the client knows of them, and then tap through the screens. ReadUntil moves
 * a story forward, and the scene that follows shows where the game leads the player. Each test has
 * its own game, ended by Dispose.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Quests;

public sealed class StoryQuestTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    SceneCodes Screen => _game.Get<SceneSetting>().CurrentSceneCode;

    [Fact]
    public void The_first_sortie_begins_with_its_story()
    {
        GoToFirstChapter();
        _game.TapWhenFree("1-1へ進む");
        _game.TapWhenFree("ストーリーへ");
        _game.UntilSeen("その夜、空から");
        ReadToTheEnd();
        _game.Until(() => Screen == SceneCodes.PartyEdit, "the party editor");
        _game.Settle();
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_quest_without_a_fight_is_won_by_reading_and_opens_the_next_chapter()
    {
        var (reading, next) = (Chapters.QuestCode(1, 11), Chapters.QuestCode(2, 1));
        WinAllButTheReading();
        // Chapter 2 must be unknown to the client here; otherwise finding it after the reading
        // would prove nothing.
        Assert.Null(_game.Get<QuestModel>().GetQuestByCode(next));

        GoToFirstChapter();
        _game.TapWhenFree("1-11へ進む");
        _game.TapWhenFree("読む");
        _game.UntilSeen("灯台のふもとに");
        ReadToTheEnd();
        _game.Until(() => Screen == SceneCodes.MainQuestList, "the list of chapters");
        _game.Settle();
        // Neither the map nor the story may stay in the history, so that going back from the
        // chapters leads to the quest screen and then home.
        Assert.Equal([SceneCodes.QuestList, SceneCodes.Home], _game.Get<SceneSetting>().SceneHistories.Select(static entry => entry.Code));

        Assert.Equal(1, _game.Get<QuestModel>().GetQuestByCode(reading)!.TotalClearCount);
        Assert.NotNull(_game.Get<QuestModel>().GetQuestByCode(next));
        _game.TapWhenFree("第2章");
        _game.UntilSeen("2-1へ進む");

        // The second chapter opens the hard quests, and a dialog about them.
        _game.TapWhenFree("閉じる");
        _game.Idle();
        _game.Settle();

        // Once won, the story can still be read; it leads back to its map.
        _game.Press(Key.Escape);
        _game.Settle();
        _game.TapWhenFree("第1章");
        _game.Settle();
        _game.Idle();
        _game.Save("map-won");
        _game.TapWhenFree("1-11");
        _game.TapWhenFree("再生する");
        _game.UntilSeen("灯台のふもとに");
        ReadToTheEnd();
        _game.Settle();
        Assert.Equal(SceneCodes.MainQuest, Screen);
        _game.UntilSeen("1-11");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_reading_that_a_link_led_to_opens_the_list_with_its_own_chapter()
    {
        WinAllButTheReading();
        // The part of the story is not chosen by any tap in this test: it visits another tab,
        // reloads home and jumps to the map. The list that opens after the reading must therefore
        // find the right part from the quest itself.
        _game.TapThrough("クエスト", "回想");
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.Home));
        _game.Wait(_game.Scenes.EnterScene(SceneCodes.MainQuest, Chapters.GroupCode(1)));
        _game.Settle();
        _game.TapWhenFree("1-11へ進む");
        _game.TapWhenFree("読む");
        _game.UntilSeen("灯台のふもとに");
        ReadToTheEnd();
        _game.Until(() => Screen == SceneCodes.MainQuestList, "the list of chapters");
        _game.UntilSeen("第2章");
    }

    [Fact]
    public void A_secret_place_is_fought_for_once_and_its_two_stories_can_be_played_again()
    {
        string[] maps = [.. Enumerable.Range(1, 2).Select(chapter => SideStories.GroupOf(SideStories.SecondPart, chapter))];
        // Wins quest 2 and the secret place on both maps, so that EX stands for a quest already
        // won.
        _game.OnServer(state =>
            state.Win(server.World, [.. maps.SelectMany(static map => new[] { $"quest_{map}_2", SideStories.SecretOf(map) })])
        );
        _game.Wait(_game.Get<QuestModel>().GetQuests());

        // On the second map a won EX just says that it can be cleared once. The first map's EX,
        // below, offers its stories again.
        _game.Wait(_game.Scenes.EnterScene(SceneCodes.MainQuest, maps[1]));
        _game.TapWhenFree("EX");
        _game.UntilSeen("このクエストは１回のみクリアすることができます。");

        _game.Wait(_game.Scenes.EnterScene(SceneCodes.MainQuest, maps[0]));
        _game.TapWhenFree("EX");
        _game.Save("secret-again");
        _game.TapWhenFree("再生する");
        _game.UntilSeen("はじめて星を直した浜");
        // This line belongs to the second story. Reaching it by tapping alone shows that the
        // replay runs on from the first story without a fight between them.
        ReadUntil(() => _game.Sees("海に落とした"), "the story after the fight");
        ReadToTheEnd();
        _game.Settle();
        Assert.Equal((SceneCodes.MainQuest, maps[0]), (Screen, _game.Get<Model.MainQuest.SceneModel>().QuestGroupMaster?.Code));
    }

    [Fact]
    public void A_story_can_be_looked_up_and_skipped()
    {
        GoToFirstChapter();
        _game.TapWhenFree("1-1へ進む");
        _game.TapWhenFree("ストーリーへ");
        _game.UntilSeen("その夜、空から");
        // Moves on one line, so that the log has something to show besides the line now on the
        // stage.
        ReadUntil(() => _game.Sees("星がはがれてる"), "the second line");
        _game.TapWhenFree("ログ");
        Assert.True(_game.Sees("その夜、空から") && _game.Sees("星がはがれてる"));
        _game.TapWhenFree("閉じる");
        // Escape within a story asks whether to skip it; the next tap agrees.
        _game.Press(Key.Escape);
        _game.TapWhenFree("スキップする");
        _game.Until(() => Screen == SceneCodes.PartyEdit, "the party editor");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    /// <summary>
    /// Opens quests 1 to 11 but gives just the first 10 a clear: place 10 gets 1, place 11 gets 0.
    /// The reading quest is thus open and not yet won.
    /// </summary>
    void WinAllButTheReading()
    {
        _game.OnServer(state =>
        {
            for (var place = 1; place <= 11; place++)
                state.OpenQuest(server.World, server.World.Get<QuestMaster>(Chapters.QuestCode(1, place))).TotalClearCount =
                    place <= 10 ? 1 : 0;
        });
        // The server was changed behind the running client's back, so the quests have to be
        // fetched again.
        _game.Wait(_game.Get<QuestModel>().GetQuests());
    }

    /// <summary>
    /// Ends as soon as the scene is no longer the story's. Callers first wait for a line of the
    /// story, because before the story's scene is current this would return after a single tap.
    /// </summary>
    void ReadToTheEnd() => ReadUntil(() => Screen != SceneCodes.Scenario, "the end of the story");

    /// <summary>Taps on the stage, and agrees when asked, until the condition holds.</summary>
    void ReadUntil(Func<bool> isThere, string what) =>
        _game.Until(
            () =>
            {
                // The condition polled here also acts: each check taps once, so at least one tap
                // is made even if the goal is already reached. A choice is answered by its text,
                // anything else by a tap on the stage.
                if (_game.Texts().Contains("うん、行こう！"))
                    _game.Tap("うん、行こう！");
                else
                    _game.Tap(new System.Numerics.Vector2(960, 600));
                // Gives the tap half a second to take effect before the goal is checked.
                _game.Run(.5);
                return isThere();
            },
            what
        );

    /// <summary>
    /// Expects to start from home, and settles after the steps that change the screen so that the
    /// next tap finds its target.
    /// </summary>
    void GoToFirstChapter()
    {
        _game.TapAndSettle("クエスト");
        _game.TapWhenFree("メインクエスト");
        _game.TapWhenFree("第1部へ");
        _game.Settle();
        _game.TapWhenFree("第1章");
        _game.Settle();
    }
}
