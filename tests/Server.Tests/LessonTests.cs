/*
 * Checks the files and the present of the lesson that a new player goes through. The files are
 * fetched over HTTP by Read and compared with what the server would really give: the stories with
 * the painted backgrounds, the party with the player's own units and seals, and the recorded
 * battle with the order of events that the lesson explains. The last test sets the player back
 * into the lesson and follows its one draw until the lesson is finished.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Tarvo.Data;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class LessonTests
{
    /// <summary>
    /// One client serves the whole class, since the addresses are complete and differ from server
    /// to server.
    /// </summary>
    static readonly HttpClient _http = new();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public async Task A_story_includes_everything_that_it_needs(int number)
    {
        await using var server = await TestServer.Start();
        var story = RecordJson.Read<Scenario1TutorialData>(
            (await Read(server, $"scenario_{number}")).GetProperty($"scenario_{number}").GetRawText()
        );

        var title = Assert.Single(story.StoryMasters!);
        Assert.All(story.StorySceneMasters!, scene => Assert.Equal(title.Code, scene.StoryCode));
        var scenes = story.StorySceneMasters!.Select(scene => scene.Code).ToHashSet();
        Assert.All(story.StorySceneEffectMasters!, effect => Assert.Contains(effect.StorySceneCode, scenes));
        // The artworks enter their assets in the book without a request for any picture.
        var book = new AssetBook();
        foreach (var artwork in server.Get<IEnumerable<IArtwork>>())
            artwork.List(book, server.Get<GameWorld>());
        var painted = book.All.Select(asset => Path.GetFileNameWithoutExtension(asset.Address)).ToHashSet();
        // The first argument is the larger set: the backgrounds must be among the painted assets.
        // Scenes without a background have an empty name and are left out.
        Assert.Subset(painted, story.StorySceneMasters!.Select(scene => scene.BgAssetName).Where(name => name.Length > 0).ToHashSet());
    }

    [Fact]
    public async Task The_party_of_the_lesson_is_what_a_new_player_has()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var parties = RecordJson.Read<PartyEditTutorialData>((await Read(server, "party_1")).GetProperty("party_1").GetRawText());

        var units = (await player.Get("units"))["user_data.units"]
            .EnumerateArray()
            .Select(unit => unit.GetProperty("unit_code").GetString()!);
        var seals = (await player.Get("seals"))["user_data.seals"]
            .EnumerateArray()
            .Select(seal => seal.GetProperty("seal_code").GetString()!);
        // Both sides are sorted because the places in the party may differ from the order of the
        // player's list. A missing or doubled code still fails.
        Assert.Equal(units.Order(), parties.AutoSetParty!.Squads[0].SquadUnits.Select(place => place.UnitCode).Order());
        // The lesson's own seal is taken out of the player's seals, as the proposed party does not
        // contain it.
        Assert.Equal(
            seals.Except([Codes.Seal(LessonContent.Seal)]).Order(),
            parties.AutoSetParty.PartySeals.Select(place => place.SealCode).Order()
        );
        Assert.Equal(3, parties.EmptyParty!.Squads.Count);
    }

    /// <summary>The game finds the messages in the text of the file, and stops the battle where the lesson speaks.</summary>
    [Fact]
    public async Task The_recorded_battle_matches_the_lesson()
    {
        await using var server = await TestServer.Start();
        var file = await Read(server, "battle_1");
        var start = file.GetProperty("tutorial_battle").GetProperty("battle_start");
        // A match ends at the first closing brace after "time". The file must therefore write
        // "data" before "time", and "time" must not occur within the data, or the piece would be
        // cut short and fail to parse.
        var messages = Regex
            .Matches(file.GetRawText(), """\{"data":.*?"time":.*?\}""")
            .Select(match => JsonDocument.Parse(match.Value).RootElement)
            .ToList();

        var hero = start
            .GetProperty("battle_party")
            .GetProperty("battle_units")
            .EnumerateArray()
            .Single(unit => unit.GetProperty("position_index").GetInt32() == 2);
        Assert.Equal(Codes.Unit(1), hero.GetProperty("unit_code").GetString());
        Assert.Equal("sync_all", messages[0].GetProperty("data").GetProperty("actions")[0].GetProperty("info_type").GetString());
        // FindIndex gives the first message that fits, or -1 if there is none.
        var seal = messages.FindIndex(message => Actions(message, "ability").Any(info => info.TryGetProperty("seal_actor", out _)));
        // Every message up to the first match is read this way, so each of them needs an entry for
        // the player.
        var full = messages.FindIndex(message =>
            message.GetProperty("data").GetProperty("player_infos")[0].GetProperty("special_point").GetDouble() >= 1000
        );
        var finale = messages.FindIndex(message =>
            Actions(message, "special_use_result").Any(info => info.GetProperty("is_success").GetBoolean())
        );
        var blow = messages.FindIndex(message =>
            Actions(message, "ability").Any(info => info.TryGetProperty("final_attack", out var last) && last.GetBoolean())
        );
        var result = messages.FindIndex(message => Actions(message, "battle_result").Any());
        // ハルノ's element is strong against everybody who is left, as the lesson has taught.
        var strengths = Actions(messages[finale], "ability")
            .SelectMany(info => info.GetProperty("targets").EnumerateArray())
            .SelectMany(target => target.GetProperty("effect_infos").EnumerateArray())
            .Select(effect => effect.GetProperty("attr_ratio").GetDouble())
            .ToList();
        // The check of the strengths would pass for an empty list, so there must be at least one.
        Assert.NotEmpty(strengths);
        Assert.All(strengths, strength => Assert.True(strength > 1));
        int[] order = [0, seal, full, finale, result];
        // Sorted and without repeats means strictly rising. An event that was not found has the
        // index -1, which would sort before the leading 0 and fail here.
        Assert.Equal(order.Order(), order);
        Assert.Equal(order.Distinct(), order);

        // The special ability ends the battle and stops the client's clock, which would never reach a later result.
        Assert.Equal(finale, blow);
        Assert.Equal(messages[finale].GetProperty("time").GetInt32(), messages[result].GetProperty("time").GetInt32());
    }

    /// <summary>
    /// Gives the contents of a message's actions of one kind, in their order, and nothing if there
    /// are none.
    /// </summary>
    static IEnumerable<JsonElement> Actions(JsonElement message, string kind) =>
        message
            .GetProperty("data")
            .GetProperty("actions")
            .EnumerateArray()
            .Where(action => action.GetProperty("info_type").GetString() == kind)
            .Select(action => action.GetProperty("info"));

    [Fact]
    public async Task The_first_draw_is_a_present_and_is_given_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Players of the test server have finished the lesson, so the mark is removed to offer its
        // gacha again.
        await server.Get<PlayerStore>().Change(1, state => state.Get<PlayerSection>().FinishedTutorialAt = null);

        var gachas = await player.Ok("GET", "gachas?exchange_point=False");
        // The lesson's gacha must have the highest priority of the list.
        var first = gachas["master.gacha_masters"].EnumerateArray().MaxBy(gacha => gacha.GetProperty("priority").GetInt32());
        Assert.Equal(9999, first.GetProperty("kind").GetInt32());
        var button = new
        {
            gacha_button_code = gachas
                .Find("master.gacha_button_masters", "gacha_code", LessonContent.Gacha)
                .GetProperty("code")
                .GetString(),
        };
        var drawn = await player.Ok("POST", "gachas/multiple_pick", button);
        Assert.Equal(10, drawn["reward.gacha_result.picks"].GetArrayLength());
        Assert.Equal(AppStatus.Dialog, (await player.Post("gachas/multiple_pick", button)).Status);

        // A hero from the first party would come with the greatest show, and bring nobody new.
        var world = server.Get<GameWorld>();
        string[] party = [.. Enumerable.Range(1, PartyBuilder.Places).Select(hero => Codes.ItemOf(Codes.Unit(hero)))];
        // Follows the button to its picks, from there to the groups they draw from, and on to the
        // rewards, so what could be drawn is checked and not just what came out this time.
        var pools = world
            .Of<GachaPickMaster>(pick => pick.GachaButtonCode, button.gacha_button_code!)
            .Select(pick => pick.GachaItemGroupCode);
        var prizes = pools.SelectMany(pool => world.Of<GachaItemMaster>(item => item.GroupCode, pool)).SelectMany(item => item.Rewards);
        Assert.Empty(prizes.Select(prize => prize.ItemCode).Intersect(party));

        await player.Ok("POST", "players/finish_tutorial");
        await player.Login();
        // Searches the raw text, so it relies on the reply being written without spaces.
        Assert.DoesNotContain("\"kind\":9999", (await player.Ok("GET", "gachas?exchange_point=False")).Text);
    }

    /// <summary>Reads a file as the game does, which asks for its size first.</summary>
    static async Task<JsonElement> Read(TestServer server, string name)
    {
        var address = $"{server.Address}/tutorials/{name}.json";
        using var head = await _http.SendAsync(new HttpRequestMessage(HttpMethod.Head, address), TestContext.Current.CancellationToken);
        var file = await _http.GetByteArrayAsync(address, TestContext.Current.CancellationToken);
        // The size that is announced must match the bytes that arrive.
        Assert.Equal(file.Length, head.Content.Headers.ContentLength);
        // The document is left open on purpose: the returned element reads from it and would fail
        // once it was disposed.
        return JsonDocument.Parse(file).RootElement;
    }
}
