/*
 * Plays the client's first contact with the server: one test goes from the access point to the
 * home screen, the other downloads the master tables and the asset catalog. Both begin with a bare
 * device rather than a ready player. The access point's reply gives the versions and hashes from
 * which the download addresses are built, so it must be read first.
 */
using System.IO.Compression;
using System.Text.Json;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;

namespace Tarvo.Server.Tests;

public class StartTests
{
    /// <summary>
    /// Fetches the plain files, which need no login. It is shared because HttpClient is meant to be
    /// reused.
    /// </summary>
    static readonly HttpClient _http = new();

    /// <summary>Every call that the game makes from its start to the home screen, in order.</summary>
    [Fact]
    public async Task A_new_player_gets_to_the_home_screen()
    {
        await using var server = await TestServer.Start();
        var player = server.Device();
        var point = await player.Ok("GET", "systems/access_points?version=1.0.0&build_number=1&os_type_key=ANDROID&uuid=" + player.Uuid);
        Assert.Equal(server.Address, point["access_point.api_host"].GetString());
        await player.Login();
        var login = await player.Ok("POST", "players", new { player_name = "あかり", os_type = 2 });

        // Reads the reply into the typed DTO, so the checks below also cover how the record is
        // read back from JSON.
        var user = RecordJson.Read<LoginDTO>(login.Text).UserData;
        Assert.Equal("あかり", user.Profile!.PlayerName);
        Assert.True(user.Profile.TotalPower > 0);
        Assert.Equal(7, user.HomeSeals.Count);
        Assert.Single(user.HomeBackgrounds);
        Assert.NotEmpty(user.Quests);

        var units = await player.Ok("GET", "units");
        Assert.Equal(4, units["user_data.units"].GetArrayLength());
        Assert.Equal(5, (await player.Ok("GET", "seals"))["user_data.seals"].GetArrayLength());
        await player.Ok("GET", "gachas?exchange_point=False");
        await player.Ok("GET", "perk");
        await player.Ok("GET", "journeys");
        Assert.NotEmpty((await player.Ok("GET", "shops/shop_list"))["user_data.shop_items"].EnumerateArray());
        // The casts are needed because a bare null gives a property of an anonymous type no type
        // to infer.
        await player.Ok("POST", "payments", new { year = (int?)null, month = (int?)null });
        await player.Ok("GET", "missions");
        await player.Ok("GET", "battle_passes?mission_category_kind=98");
        await player.Ok("GET", "perk/perk_tables");
        await player.Ok("POST", "login_bonuses/receive");
        var home = await player.Ok("GET", "players/enter_home?mission_category_code=");
        // These counts depend on what the calls above have done, so moving or adding a call may
        // change them.
        Assert.Equal(1, home["user_data.battle_pass_top.mission_reward_receivable_count"].GetInt32());
        Assert.True(home["present_box_receivable_count"].GetInt32() > 0);
        await player.Ok("GET", "quests");
    }

    /// <summary>Reads the tables as the game does, and the catalog with one of its bundles.</summary>
    [Fact]
    public async Task The_world_can_be_downloaded()
    {
        await using var server = await TestServer.Start();
        var version = (await server.Device().Ok("GET", "systems/access_points"))["access_point.release_version"];
        // The master number serves twice: it is part of the file names, and it is passed to the
        // decryption together with the key.
        var (master, hash) = (version.GetProperty("master").GetInt64(), version.GetProperty("master_hash").GetString());
        var key = server.Get<SharedSettings>().Cipher.Key;

        // The size file is one comma-separated line with an entry for each part, in the order of
        // the part numbers, which start at 0.
        var sizes = (await _http.GetStringAsync($"{server.Address}/master/master_{master}_{hash}.size.json")).Split(',');
        Assert.Equal(version.GetProperty("master_split_count").GetInt32(), sizes.Length);
        var tables = new HashSet<string>();
        foreach (var (index, size) in sizes.Index())
        {
            var file = await _http.GetStringAsync($"{server.Address}/master/master_{master}_{hash}.{index}.json");
            // Sizes are compared as text and count the characters of the still encrypted part, not
            // of the JSON inside it.
            Assert.Equal(size, file.Length.ToString());
            using var document = JsonDocument.Parse(CryptoLib.DecryptoWithUnzip(file, key, master));
            // Add returns false for a name that is already there, so a table that appears in two
            // parts fails the test.
            Assert.All(document.RootElement.EnumerateObject(), table => Assert.True(tables.Add(table.Name)));
        }

        // The total has to be changed here whenever a master table is added or removed.
        Assert.Equal(154, tables.Count);

        var folder = $"{server.Address}/AssetBundle/{version.GetProperty("asset")}_{version.GetProperty("asset_hash")}/Android";
        await using var packed = await _http.GetStreamAsync(folder + "/library.bundle");
        // Despite its name, library.bundle is gzipped JSON that lists the real bundles with their
        // file, size and hash.
        using var catalog = JsonDocument.Parse(new GZipStream(packed, CompressionMode.Decompress));
        // A SHA-256 hash in hexadecimal has 64 characters; only the length is checked here.
        Assert.Equal(64, (await _http.GetStringAsync(folder + "/library.hash")).Length);
        foreach (var bundle in catalog.RootElement.GetProperty("bundles").EnumerateObject().Take(1))
        {
            var data = await _http.GetByteArrayAsync($"{folder}/{bundle.Value.GetProperty("file").GetString()}");
            Assert.Equal(bundle.Value.GetProperty("size").GetInt64(), data.Length);
            // The comparison is case-sensitive, so the catalog must hold its hashes in lowercase.
            Assert.Equal(
                bundle.Value.GetProperty("hash").GetString(),
                Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(data))
            );
        }
    }
}
