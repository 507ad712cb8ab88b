/*
 * Serves the tutorial's party, three stories and battle as JSON files made from the server's own
 * content. Map offers each under a name with a function that makes it; the bytes are made at the
 * first request and reused after that. Parties decides who stands where by code, and Battle builds
 * on it: it takes a newcomer's call, turns those codes into the newcomer's ids, has the battle
 * recorded and wraps the result. The party file and the battle therefore agree as long as both
 * come from Parties.
 */
using System.Text;
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Files that new players download before everything else: the tutorial's stories, parties and battle.</summary>
sealed class LessonFiles(ApiDispatcher dispatcher, GameServerOptions options) : IEndpoints
{
    /// <summary>The second place in the centre, whose special ability the lesson asks for.</summary>
    const int LessonPlace = 2;

    static readonly string[] _reading = ["GET", "HEAD"];

    /// <summary>Without the seal of the third story, which the player hasn't found yet.</summary>
    static IEnumerable<int> Deck => LessonContent.FirstStickers.Where(seal => seal != LessonContent.Seal);

    /// <summary>
    /// The name inside each object repeats the name of the file; the battle writes its own outer
    /// key instead.
    /// </summary>
    public void Map(IEndpointRouteBuilder endpoints)
    {
        Offer("party_1", () => new { party_1 = Parties() });
        Offer("scenario_1", () => new { scenario_1 = Story(0) });
        Offer("scenario_2", () => new { scenario_2 = Story(1) });
        Offer("scenario_3", () => new { scenario_3 = Story(2) });
        Offer("battle_1", Battle);

        void Offer(string name, Func<object> make)
        {
            // Lazy runs the function when the first request needs it and keeps the bytes while the
            // server runs, so later changes of content or clock don't reach these files. Battle
            // returns finished bytes, which go out as they are; everything else is written as
            // JSON.
            var file = new Lazy<byte[]>(() => make() as byte[] ?? ServerJson.Write(make()));
            endpoints.MapMethods($"/tutorials/{name}.json", _reading, () => Results.Bytes(file.Value, "application/json"));
        }
    }

    /// <summary>
    /// An empty party to start with, and the one that the automatic choice gives: the first four heroes, each in their role. ハルノ is second
    /// in the centre, where the lesson points at her.
    /// </summary>
    static PartyEditTutorialData Parties()
    {
        // A copy, because heroes are taken out of it below and the shared list must stay whole.
        var heroes = LessonContent.FirstHeroes.ToList();
        var places = new List<TutorialSquadUnit>();
        for (var place = 0; place < PartyBuilder.Places; place++)
        {
            // Takes the last hero left with the role of the place and removes them, so nobody
            // stands twice. If heroes 3 and 5 shared a role, 5 would get the first place of that
            // role and 3 the next. Each place needs a hero of its role, or Last throws. Hero
            // numbers begin at 1, the list at 0, hence the minus one.
            var hero = heroes.Last(hero => Heroes.All[hero - 1].Role == PartyBuilder.RoleOf(place));
            heroes.Remove(hero);
            places.Add(new() { Index = place, UnitCode = Codes.Unit(hero) });
        }

        // The empty party still has its squads and deck places, with the seal id 0 in each place
        // of the deck.
        return new()
        {
            EmptyParty = new(
                "",
                [.. Enumerable.Range(0, PartyBuilder.AceSquad).Select(PartyBuilder.Empty)],
                [.. Enumerable.Range(0, PartyBuilder.DeckSize).Select(index => new PartyDeckSealDTO(0, index))]
            ),
            AutoSetParty = new()
            {
                Squads = [new() { Index = PartyBuilder.MainSquad, SquadUnits = places }],
                PartySeals = [.. Deck.Select((seal, index) => new TutorialDeckSeal { Index = index, SealCode = Codes.Seal(seal) })],
            },
        };
    }

    /// <summary>How the battle begins and ends, and every message of the server on a line of its own, as clients expect them.</summary>
    byte[] Battle()
    {
        // The battle needs a player, so a newcomer stands in. What new players are given must
        // include the heroes and deck seals of the lesson, or the searches by code below throw.
        var call = dispatcher.Newcomer();
        var units = call.State.Get<UnitsSection>().Units;
        var seals = call.State.Get<SealsSection>().Seals;
        var formation = Parties().AutoSetParty!;
        // The formation names units and seals by code, as the party file does, but a party for
        // battle refers to them by the ids in the player's own lists.
        var party = new PartyDTO(
            "",
            [
                .. formation.Squads.Select(squad => new SquadDTO(
                    squad.Index,
                    squad.LeaderIndex,
                    [
                        .. squad.SquadUnits.Select(place => new SquadUnitDTO(
                            units.First(unit => unit.UnitCode == place.UnitCode).Id,
                            place.Index
                        )),
                    ]
                )),
            ],
            [
                .. formation.PartySeals.Select(place => new PartyDeckSealDTO(
                    seals.First(seal => seal.SealCode == place.SealCode).Id,
                    place.Index
                )),
            ]
        );
        var quest = call.World.Get<QuestMaster>(LessonContent.Quest);
        var recording = Recording.Make(call, quest, party, LessonPlace);
        // Granted to the newcomer for the sake of the icon, which the finish of the battle shows
        // as the first reward.
        var prize = new RewardItem2DTO(call.GrantQuietly(LessonContent.Prize.ItemCode, LessonContent.Prize.Amount).Icon)
        {
            Kind = RewardItem2DTO.DropKind.FirstReward,
        };
        // Only the missions that the recorded outcome fulfils are listed as complete, so the stars
        // shown fit the battle that is played back.
        var stars = call.World.Of<QuestMissionMaster>(row => row.MissionGroupCode, quest.MissionGroupCode).Where(recording.Outcome.Earns);
        var record = new QuestDTO { QuestCode = quest.Code, CompleteMissionCodes = [.. stars.Select(star => star.Code)] };
        var frame = ServerJson.Write(
            new
            {
                battle_start = recording.Start,
                battle_finish = new BattleFinishDTO
                {
                    Battle = new()
                    {
                        Id = recording.Start.Battle.Id,
                        QuestCode = quest.Code,
                        Kind = BattleResultDTO.KIND.solo,
                        Status = BattleResultDTO.STATUS.finish,
                        Result = recording.Outcome.Result,
                    },
                    ResponseData = new()
                    {
                        UserDataDTO = new() { Quests = [record] },
                        RewardDTO = new() { QuestResults = [new() { Drops = [prize] }] },
                    },
                    TotalTime = recording.Outcome.Seconds,
                    BattleReport = recording.Outcome.Report,
                },
            }
        );
        // Joined by hand, because the messages are already text and go in unchanged, one to a
        // line. The result reads {"tutorial_battle":{…},"messages":[…]}; the doubled brace in the
        // interpolated string is a single one in the file. Each message must be valid JSON without
        // line breaks of its own.
        return
        [
            .. "{\"tutorial_battle\":"u8,
            .. frame,
            .. Encoding.UTF8.GetBytes($",\"messages\":[\n{string.Join(",\n", recording.Messages)}\n]}}"),
        ];
    }

    /// <summary>Only the tables of one story, because the others haven't been downloaded yet.</summary>
    object Story(int index)
    {
        // The index counts the stories from 0, so scenario_1 asks for 0. Only these three kinds of
        // rows go out; a story that needed rows of another kind would have to have them added
        // here.
        var tables = Lessons.TablesOfStory(index, options.Clock.Now());
        return new
        {
            story_masters = tables.All[typeof(StoryMaster)].ToArray<object>(),
            story_scene_masters = tables.All[typeof(StorySceneMaster)].ToArray<object>(),
            story_scene_effect_masters = tables.All[typeof(StorySceneEffectMaster)].ToArray<object>(),
        };
    }
}
