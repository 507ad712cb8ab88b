/*
 * Checks that what players arrange or earn is accepted, kept and shown correctly. A test usually
 * sends the request of an editor or changes the saved state, and then looks at the result from
 * another side: a second player, a new login or a restarted server. The home screen tests turn the
 * clock forward and compare what it announces before and after. The order of creation matters,
 * because the fixed profile address belongs to the first player of a server.
 */
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

/// <summary>Everything that players show to others: the card, the home screen, the album.</summary>
public class CardTests
{
    /// <summary>
    /// The number belongs to the first player created on a fresh server. Owner and friend use the
    /// same path, so their answers can be compared directly.
    /// </summary>
    const string Mine = "players/profiles?display_id=100001";

    [Fact]
    public async Task The_card_is_kept_and_others_see_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The star takes two UTF-16 units, so this name has a length of 7 although it shows 6
        // characters; it must come back whole.
        await player.Ok("POST", "players/profiles/update_name", new { player_name = "ほしの🌟のり" });
        await player.Ok("POST", "players/profiles/update_comment", new { comment = new string('貼', 30) });
        await player.Ok("POST", "players/profiles/update_favorite_seal_code", new { favorite_seal_code = Codes.Seal(1) });
        await player.Ok(
            "POST",
            "players/profiles/update_favorite_unit_code",
            new { favorite_unit_code = Codes.Unit(3), favorite_unit_variation = "0" }
        );
        // The second decoration has the kind -1 and no code, which makes it an empty place. It
        // isn't kept, so the card has one decoration, not two.
        var card = await player.Ok(
            "POST",
            "players/profiles/update_decorations",
            Card(HomeContent.FirstProfile, (0, 302, Codes.Seal(1)), (1, -1, ""))
        );
        Assert.Equal(1, card["user_data.profile.profile_decorations"].GetArrayLength());
        await server.Survives(player, Mine);

        var friend = await server.Player();
        var seen = await friend.Ok("GET", Mine);
        Assert.Equal(
            ("ほしの🌟のり", Codes.Unit(3)),
            (seen["user_data.profile.player_name"].GetString(), seen["user_data.profile.favorite_unit_code"].GetString())
        );
        Assert.True(seen["user_data.profile.total_power"].GetInt32() > 0);
        // This number belongs to nobody the test has created, and still has a card with a level
        // above 1. The number 5 has none and is answered with a dialog.
        Assert.True((await friend.Ok("GET", "players/profiles?display_id=1000001"))["user_data.profile.player_level"].GetInt32() > 1);
        Assert.Equal(AppStatus.Dialog, (await friend.Get("players/profiles?display_id=5")).Status);
    }

    [Theory]
    [InlineData("POST", "players/update_total_power")]
    [InlineData("GET", "players/enter_home")]
    public async Task Others_see_the_card_of_a_player_who_has_grown_as_its_owner_does(string method, string path)
    {
        await using var server = await TestServer.Start();
        var (player, friend) = (await server.Player(), await server.Player());
        // The state changes without any request from the player, so it is up to the request under
        // test to bring the card that others see up to date.
        await server.Change(state => state.MakeVeteran(server.Get<GameWorld>()));
        await player.Ok(method, path);
        // The friend looks first. If the owner's own card were requested before, that request
        // might refresh it and hide a failure.
        var seen = await friend.Ok("GET", Mine);
        // The raw text is compared, so a difference in any field of the profile fails the test.
        Assert.Equal((await player.Ok("GET", Mine))["user_data.profile"].GetRawText(), seen["user_data.profile"].GetRawText());
    }

    [Fact]
    public async Task Nobodys_party_is_worth_more_than_all_their_units()
    {
        await using var server = await TestServer.Start();
        var all = await (await server.Player()).Ok("GET", "events/border_ranking_list?ranking_code=ranking_power&base_rank=150&range=200");
        // The value of a line is the power of all units the player has, and the squads of the
        // party are made of those units. Their sum may reach the value but not exceed it, and a
        // sum of 0 would mean an empty party.
        Assert.All(all["rankings"].EnumerateArray(), static line =>
            Assert.All(line.GetProperty("ranking_party").EnumerateArray(), party =>
                Assert.InRange(
                    party.GetProperty("squads").EnumerateArray().Sum(static squad => squad.GetProperty("total_power").GetInt64()),
                    1,
                    line.GetProperty("value").GetInt64()
                )
            )
        );
    }

    /// <summary>
    /// The names are blank, nine characters long, contain a control character or consist of
    /// characters that show nothing. The other rows ask for something a new player doesn't have, or
    /// send a value that can't be read, such as "maybe" for a flag that is sent as "0" or "1".
    /// </summary>
    [Theory]
    [InlineData("players/profiles/update_name", """{"player_name":"  "}""")]
    [InlineData("players/profiles/update_name", """{"player_name":"ながいながいなまえ"}""")]
    [InlineData("players/profiles/update_name", """{"player_name":"a\u0007b"}""")]
    [InlineData("players/profiles/update_name", """{"player_name":"\u200b\u3164\udb40\udd00"}""")]
    [InlineData("players/profiles/update_favorite_title_code", """{"favorite_title_code":"title_0002"}""")]
    [InlineData("players/profiles/update_favorite_unit_code", """{"favorite_unit_code":"unit_0009","favorite_unit_variation":"0"}""")]
    [InlineData("players/profiles/update_favorite_unit_code", """{"favorite_unit_code":"unit_0001","favorite_unit_variation":"7"}""")]
    [InlineData("players/profiles/update_decorations", """{"profile_background_code":"profile_bg_9"}""")]
    [InlineData("players/profiles/update_favorite_unit_code", """{"favorite_unit_code":"unit_0001","favorite_unit_variation":"1131"}""")]
    [InlineData("players/emblem", """{"emblem_code":"emblem_0001"}""")]
    [InlineData("players/emblem", """{"emblem_code":""}""")]
    [InlineData("homes/update_bg", """{"home_background_code":"home_bg_0002","is_random_seal":"1"}""")]
    [InlineData("homes/update_bg", """{"home_background_code":"home_bg_0001","is_random_seal":"maybe"}""")]
    [InlineData("homes/update_seals", """{"is_random_seal":"0","home_seals":[]}""")]
    public async Task Things_that_are_not_owned_or_not_readable_are_refused(string path, string parameters)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The rows are raw strings, so their escapes are resolved only here by the JSON parser,
        // and the server receives the real characters.
        await server.Refuses(player, path, System.Text.Json.JsonDocument.Parse(parameters).RootElement);
    }

    /// <summary>
    /// Each row spoils a single value and leaves the others usual: a place too far out, a scale too
    /// large, a scale of zero, an unknown variation. A row that passes therefore points to the one
    /// check that is missing.
    /// </summary>
    [Theory]
    [InlineData(601, 1, 0)]
    [InlineData(0, 40, 0)]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, 1100)]
    public async Task A_decoration_that_no_editor_makes_is_refused(float x, float scale, int variation)
    {
        await using var server = await TestServer.Start();
        var decoration = new
        {
            index = 0,
            kind = 404,
            kind_code = HomeContent.FirstLogo,
            x_pos = x,
            scale,
            variation,
        };
        await server.Refuses(
            await server.Player(),
            "players/profiles/update_decorations",
            new { profile_background_code = HomeContent.FirstProfile, profile_decorations = new[] { decoration } }
        );
    }

    [Fact]
    public async Task The_home_screen_stays_as_it_was_arranged()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Builds all seven places and puts the seal in just one of them. The x position is 1.5
        // times the index, so each place has its own and a mix-up would show.
        object Seals(int place) =>
            Enumerable
                .Range(0, 7)
                .Select(index => new
                {
                    index,
                    seal_code = index == place ? Codes.Seal(1) : "",
                    x_pos = 1.5f * index,
                    y_pos = -3,
                });
        await player.Ok("POST", "homes/update_seals", new { is_random_seal = "0", home_seals = Seals(2) });
        // Seals that the game chooses don't replace the player's choice.
        var home = await player.Ok("POST", "homes/update_seals", new { is_random_seal = "1", home_seals = Seals(5) });
        Assert.Equal(7, home["user_data.home_seals"].GetArrayLength());

        await server.Restart();
        player.Address = server.Address;
        var login = await player.Login();
        // The seal is still in place 2, at 1.5 times 2, which is 3. The second request had it in
        // place 5, but came with the random choice switched on, so only the switch itself was
        // taken over.
        Assert.Equal(
            (Codes.Seal(1), 3f),
            (login["user_data.home_seals.2.seal_code"].GetString(), login["user_data.home_seals.2.x_pos"].GetSingle())
        );
        Assert.True(login["user_data.home_setting.is_random_seal"].GetBoolean());
    }

    [Fact]
    public async Task The_home_screen_announces_what_is_open_with_a_picture()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        Assert.Equal(0, (await player.Ok("GET", "players/enter_home"))["home_popups"].GetArrayLength());
        // The popups stay away until the tutorial is finished, so its end is set before two weeks
        // are skipped.
        await server.Change(state => state.Get<PlayerSection>().FinishedTutorialAt = server.Clock.Now);
        await server.ComeBack(player, 14);
        var home = await player.Ok("GET", "players/enter_home");
        using var http = new HttpClient();

        // Fetched by a plain client without the player's login, so the picture has to be available
        // to anyone who has its address.
        var banner = await http.GetByteArrayAsync(home["home_banners.0.asset_url"].GetString(), TestContext.Current.CancellationToken);

        // A PNG file begins with one byte that isn't text, followed by these three letters.
        Assert.Equal("PNG"u8, banner.AsSpan(1, 3));
        Assert.DoesNotContain(GachaContent.Bygone, home.Text);
        // What the popup leads to must also be among the banners, so it can't announce something
        // that isn't on offer.
        Assert.Contains(home["home_popups.0.command_value_codes.2"].GetString()!, home["home_banners"].GetRawText());
    }

    [Fact]
    public async Task The_news_pops_up_again_when_there_is_a_new_notice()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Change(state => state.Get<PlayerSection>().FinishedTutorialAt = server.Clock.Now);
        // What was there on the first day is no news.
        var known = (await player.Ok("GET", "players/enter_home"))["new_cms_ids"].EnumerateArray().Select(id => id.GetInt32()).ToHashSet();
        var shown = new HashSet<string>();
        for (var day = 1; day <= 14; day++)
        {
            await server.ComeBack(player, 1);
            var home = await player.Ok("GET", "players/enter_home");
            // Add returns true only for an id that wasn't known. Count goes through the whole list
            // and so remembers all of the day's ids, while Any would stop at the first new one and
            // leave the rest to look new tomorrow.
            var hasNew = home["new_cms_ids"].EnumerateArray().Count(id => known.Add(id.GetInt32())) > 0;
            var popups = home["home_popups"].EnumerateArray().Where(popup => popup.GetProperty("popup_kind").GetInt32() == 5);
            // A popup counts only if its name hasn't been shown before; one that is merely
            // repeated doesn't pass for news.
            Assert.Equal(hasNew, popups.Any(popup => shown.Add(popup.GetProperty("name").GetString()!)));
        }
        // With fewer than two popups in two weeks, the comparison in the loop would have proved
        // little.
        Assert.InRange(shown.Count, 2, 14);
    }

    [Fact]
    public async Task The_home_screen_announces_the_players_rank_when_a_ranking_is_over()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var world = server.Get<GameWorld>();
        // Takes a ranking that is still running, since the test has to see the home screen both
        // before and after its end.
        var ranking = world
            .Rows<ContentsRankingMaster>()
            .First(row => row.Kind == (int)ContentsRankingMaster.KIND.AccumulatedDamage && row.EndDate > server.Clock.Now.DateTime);
        // Points and ranking are separate tables that belong together by kind and kind code;
        // points of another event would leave the player out of this ranking.
        var points = world
            .Rows<ContentsPointMaster>()
            .First(row => row.Kind == (int)ContentsPointMaster.KIND.AccumulatedDamage && row.KindCode == ranking.KindCode);
        await server.Change(state => state.SetPoints(world, points.Code, 5000));
        Assert.DoesNotContain(ranking.Code, (await player.Ok("GET", "players/enter_home")).Text);

        // The clock is set to the very moment of the end, at which the ranking must already count
        // as over.
        server.Clock.Now = GameTime.Read(ranking.EndAt);
        await player.Login();
        var home = await player.Ok("GET", "players/enter_home");

        var popup = home.Find("home_popups", "name", ranking.Code);
        // The number is the player's rank. With 5000 points others are still ahead, so it must be
        // worse than first.
        Assert.True(popup.GetProperty("command_value_numbers")[0].GetInt32() > 1);
        Assert.Contains("ランキング", (await player.Ok("GET", "presents")).Text);
        // The announcement is made once and is gone at the next visit.
        Assert.DoesNotContain(ranking.Code, (await player.Ok("GET", "players/enter_home")).Text);
    }

    [Fact]
    public async Task An_emblem_is_offered_and_taken()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Replaces the waiting presents with a single one whose id is known, so the test can
        // receive exactly the six emblem points it needs.
        await server.Prepare<PresentsSection>(presents =>
            presents.Waiting = [
                new()
                {
                    Id = 99,
                    ItemCode = "item_emblem_point",
                    Quantity = 6,
                },
            ]
        );
        var offered = await player.Ok("POST", "presents/receive", new { present_id = 99 });
        // The points only make the emblem available. It isn't worn until the player takes it with
        // the next request.
        Assert.Equal(EmblemContent.CodeOf(2), offered["user_data.emblem_point.obtainable_emblem_code"].GetString());

        await player.Ok("POST", "players/emblem", new { emblem_code = EmblemContent.CodeOf(2) });

        var login = await player.Login();
        // The emblem taken is now the current one, and the offer is empty again.
        Assert.Equal(
            (EmblemContent.CodeOf(2), ""),
            (
                login["user_data.emblem_point.current_emblem_code"].GetString(),
                login["user_data.emblem_point.obtainable_emblem_code"].GetString()
            )
        );
    }

    [Fact]
    public async Task The_album_grows_with_its_seals_and_makes_units_stronger()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.PieceOf(Codes.Seal(1)), 5));
        // Read after the pieces were given, so a later increase comes from the album and not from
        // owning the pieces.
        var power = (await player.Ok("GET", Mine))["user_data.profile.total_power"].GetInt32();
        // Others see the same rank as the player, even before the album has been opened.
        var ranking = await player.Ok("GET", "collection_book/ranking_top");
        Assert.Equal(5, ranking["current_player_ranking.collection_book_level"].GetInt32());
        Assert.Equal(5, ranking["current_player_ranking.value"].GetInt32());

        var book = await player.Ok("POST", "collection_book");
        Assert.Equal(5, book["user_data.collection_book.level"].GetInt32());
        Assert.Equal(4, book["user_data.collection_book.passive_statuses"].GetArrayLength());
        Assert.Equal(80, book["reward.gem.free"].GetInt32());
        // The gems for the levels reached are paid out at the first opening; the second finds the
        // same level and gives none.
        Assert.Equal(0, (await player.Ok("POST", "collection_book"))["reward.gem.free"].GetInt32());

        await player.Ok("POST", "missions/complete_all", new { category_code = MissionPages.Album });
        Assert.True((await player.Ok("GET", Mine))["user_data.profile.total_power"].GetInt32() > power);
        await server.Survives(player, "units", Mine);
    }

    /// <summary>
    /// Builds the body for updating a card. Callers choose the place, kind and code, while
    /// position, scale and variation stay at values the server accepts, so a test can't fail
    /// because of them.
    /// </summary>
    static object Card(string background, params (int Index, int Kind, string Code)[] decorations) =>
        new
        {
            profile_background_code = background,
            profile_decorations = decorations.Select(decoration => new
            {
                index = decoration.Index,
                kind = decoration.Kind,
                kind_code = decoration.Code,
                x_pos = 1.5,
                y_pos = 2,
                rotate = 0,
                scale = 1,
                is_reverse = false,
                variation = 0,
            }),
        };
}
