/*
 * Sends many kinds of client call to a server for which no answer has been set, and checks that
 * the models keep their state. The calls stand in a table by name, Calls hands those names to the
 * theory, and each case looks its delegate up again. A case fills the models, takes a snapshot as
 * JSON, makes the call and compares a second snapshot with the first. A delegate gives true only
 * when its call seems to have succeeded, so both false and a ConnectionErrorException count as a
 * refusal.
 */
using Mirel.MVRP;
using Tarvo.Data.Json;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>A refused call changes nothing, and its caller learns of it: by an exception, or by a result that says no.</summary>
public sealed class RefusalTests : ProgressTest
{
    /// <summary>
    /// The delegates take the game as an argument because the table is static while each test has a
    /// game of its own. Calls that return nothing telling go through Done; the others turn their
    /// own result into a bool.
    /// </summary>
    static readonly Dictionary<string, Func<TestGame, Task<bool>>> _calls = new()
    {
        ["quests"] = game => Done(game.Get<QuestModel>().GetQuests()),
        ["quest skip"] = game => Done(game.Get<QuestModel>().QuestSkip(1, "Q1")),
        ["quest release"] = game => game.Get<QuestModel>().ReleaseQuest("Q2", false),
        ["clear parties"] = game => Done(game.Get<QuestModel>().GetClearParties("Q1")),
        ["stage box"] = game => Done(game.Get<QuestStageRewardModel>().GetStageReward("S1")),
        ["group box"] = game => Done(game.Get<QuestGroupAchievementModel>().GetScentBox("G1")),
        ["story"] = game => Done(game.Get<StoryModel>().BuildScenes("story", SceneCodes.Home, false)),
        ["story read"] = game => Done(game.Get<StoryModel>().Read("story")),
        ["tower recovery"] = game => Done(game.Get<TowerModel>().Recover("T1")),
        ["tournament"] = async game =>
        {
            // The result of this call isn't looked at; a refusal shows in there still being no
            // current tournament.
            await game.Get<TournamentModel>().GetTournamentByCode("T", true);
            return game.Get<TournamentModel>().GetCurrentTournament is not null;
        },
        ["missions"] = game => Done(game.Get<MissionModel>().GetMissions(true)),
        ["mission"] = game => Done(game.Get<MissionModel>().MissionComplete("M1")),
        ["all missions"] = game => Done(game.Get<MissionModel>().MissionCompleteAll("C1", true)),
        ["battle pass"] = game => Done(game.Get<BattlePassModel>().GetBattlePassTopData(98, true)),
        ["battle pass rewards"] = game => Done(game.Get<BattlePassModel>().ReceiveRewards("P1")),
        ["battle pass level"] = game => Done(game.Get<BattlePassModel>().PurchaseLevel("P1", 3)),
        ["album"] = game => Done(game.Get<CollectionBookModel>().GetCollectionBook()),
        ["journey start"] = game => game.Get<JourneyModel>().StartJourney(1, [4]),
        ["journey end"] = async game => await game.Get<JourneyModel>().CompleteJourney(1, []) is not null,
        ["journey cancelled"] = game => game.Get<JourneyModel>().CancelJourney(1),
        ["other journeys"] = game => game.Get<JourneyModel>().ResetJourney(),
        ["journey party"] = game => game.Get<JourneyModel>().AutoSetParty(1),
        ["event"] = game => Done(new EventProxy(game.Get<ContentsPointModel>()).GetEventTopData("E1", "", false)),
        ["next adventure"] = async game => await new EventProxy(game.Get<ContentsPointModel>()).LiberationNextQuest("G1") is not null,
        ["point rewards"] = game => Done(game.Get<ContentsPointModel>().ReceiveContentsPointReward("P1")),
        ["all-out battle"] = game => Done(game.Get<AllOutBattleModel>().GetAllOutBattle("A1", true)),
        ["difficulty"] = game => Done(game.Get<AllOutBattleModel>().SelectDifficulty("A1", false)),
        ["surrender"] = game => Done(game.Get<AllOutBattleModel>().GiveUP()),
        ["all-out skip"] = async game => await game.Get<AllOutBattleModel>().MaxScoreSkip("A1", 2) is not null,
        ["ranking"] = game => Done(game.Get<ContentsRankingModel>().GetRankingBorderDTOs("R1", 1, 20)),
        ["mini game"] = game => game.Get<MiniGameModel>().GetMiniGame(),
        ["mini game start"] = game => game.Get<MiniGameModel>().StartMiniGame(false),
    };

    /// <summary>
    /// Built from the table's keys, so a new entry there becomes a test case without further work.
    /// </summary>
    public static TheoryData<string> Calls => [.. _calls.Keys];

    /// <summary>
    /// For calls that can only report by throwing. Getting past the await counts as success, so a
    /// refusal that is swallowed on the way gives true and fails the test.
    /// </summary>
    static async Task<bool> Done(Task call)
    {
        await call;
        return true;
    }

    [Theory]
    [MemberData(nameof(Calls))]
    public void A_refusal_changes_nothing_and_is_reported(string call)
    {
        // Gives the models something to lose. Snapshot also relies on Q1 and the all-out battle
        // being there. None of these steps may send a request, since the test allows one in total.
        Get<QuestModel>().SetQuestsAtLogin([new() { QuestCode = "Q1", TotalClearCount = 1 }]);
        Get<MissionModel>().SetMissionsAtLogin([new("M1")]);
        Get<BattlePassModel>().SetBattlePassAtLogin([new() { BattlePassCode = "P1", Level = 2 }], []);
        Get<ContentsPointModel>().SetContentsPoints([new() { ContentsPointCode = "P1", Value = 5 }], true);
        Get<TowerModel>().SetAtLogin([new("T1")]);
        Get<AllOutBattleModel>().UpdateAllOutBattle(new() { Score = 3 });
        Get<StoryModel>().BuildTutorialScenes(SceneCodes.Home, null, [new() { Code = "line" }], null, null, null);
        var before = Snapshot();

        // Stays false when the call throws. Only ConnectionErrorException is caught, so another
        // kind of exception fails the test.
        var done = false;
        try
        {
            done = Call(_calls[call](Game));
        }
        catch (ConnectionErrorException) { }

        Assert.False(done);
        Assert.Equal(before, Snapshot());
        // Exactly one request: the call did reach the server instead of being turned down on the
        // client, and it wasn't repeated.
        Assert.Single(Server.Requests);
        // A loader left in this list would mean that the failed call never ended its loading
        // display.
        Assert.Empty(Get<ServerConfigModel>().NowPlayingAppLoaders);
    }

    /// <summary>
    /// Compares content, not references, so a change made inside an object that stays in place is
    /// noticed too. Each entry is written separately and joined by line breaks. State that a new
    /// call could touch has to be added here, or its change goes unseen.
    /// </summary>
    string Snapshot()
    {
        object[] lists =
        [
            Get<PlayerDataModel>().Gem,
            Get<QuestModel>().GetQuestByCode("Q1")!,
            Get<QuestStageRewardModel>().QuestStageRewards,
            Get<QuestGroupAchievementModel>().QuestGroupAchievements,
            Get<MissionModel>().Missions,
            Get<BattlePassModel>().BattlePasses,
            Get<BattlePassModel>().LevelUpTrigger,
            Get<CollectionBookModel>().Collection,
            Get<TowerModel>().Towers,
            Get<JourneyModel>().Journeys,
            Get<ContentsPointModel>().ContentsPoints,
            Get<ContentsPointModel>().ContentsPointRewards,
            Get<AllOutBattleModel>().GetCurrentAllOutBattle!,
            Get<ContentsRankingModel>().RankingDTOs,
            Get<StoryModel>().StorySceneMasters,
        ];
        return string.Join("\n", lists.Select(RecordJson.Write));
    }
}
