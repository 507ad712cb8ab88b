/*
 * Damages the files kept by the game and the server, starts them again and checks what is restored
 * and what the player is told. Apply rewrites files by one of the named damages, and most tests
 * run once for each name. SaveSomething creates the device's files, Restore starts a game on them
 * and reads the notice, and RestartServer does the same for the server's state. All of this
 * happens in a temporary folder of the test's own, so files survive each restart but not the test.
 * Backups are expected to remain unchanged, and damaged files to be kept.
 */
using System.Text;
using System.Text.RegularExpressions;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Boot;

/// <summary>
/// Every kind of damage to every file that the game keeps. The player can go on and gets a notice, or learns what is wrong.
/// </summary>
public sealed class DamageTests(ServerFixture shared) : IAsyncLifetime
{
    /// <summary>Turns a file's text into a damaged one; null deletes the file.</summary>
    static readonly Dictionary<string, Func<string, string?>> _damages = new()
    {
        ["cut"] = text => text[..(text.Length / 2)],
        ["emptied"] = _ => "",
        ["a character changed"] = text => new Regex("[a-z]").Replace(text, letter => letter.Value == "a" ? "b" : "a", 1, text.Length / 2),
        ["a wrong type"] = text => text.StartsWith('{') ? new Regex(":\"[^\"]*\"").Replace(text, ":7", 1) : "7",
        ["a section twice"] = text => text.StartsWith('{') ? $"{text[..^1]},{text[1..]}" : text + text,
        ["missing"] = _ => null,
    };

    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-damage-").FullName;
    /// <summary>
    /// Stays null in tests that use only the shared server or none.
    /// </summary>
    GameServer? _server;

    public static TheoryData<string> Damages => [.. _damages.Keys];

    string DeviceFolder => Path.Combine(_folder, "device");
    string PlayerFile => Path.Combine(_folder, "state", "players", "1.json");
    string Preferences => Path.Combine(DeviceFolder, "preferences.json");
    string OldPreferences => Path.Combine(DeviceFolder, "preferences.old.json");

    public ValueTask InitializeAsync() => ValueTask.CompletedTask;

    public async ValueTask DisposeAsync()
    {
        // The server goes first, as it keeps its state in the folder that is deleted next.
        if (_server != null)
            await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void Preferences_fall_back_to_the_backup_and_the_login_is_lost_only_if_both_are_damaged(string damage)
    {
        var uuid = SaveSomething().Uuid;
        var backup = File.ReadAllText(OldPreferences);

        Apply(damage, Preferences);
        Assert.Equal((SaveNotice.Restored, uuid), Restore(game => game.Get<LoginIdModel>().UUID));
        // Repairing the preferences must not push the damaged file into the backup's place.
        Assert.Equal(backup, File.ReadAllText(OldPreferences));
        // The first start wrote the preferences anew, so the second has nothing to report.
        Assert.Equal((SaveNotice.None, uuid), Restore(game => game.Get<LoginIdModel>().UUID));

        // With two files damaged, remains holds what is left of the backup, the last one named.
        var remains = Apply(damage, Preferences, OldPreferences);
        using var game = new BootGame(shared.Address, DeviceFolder);
        game.UntilSeen("ログイン情報がありません");
        AssertKept(remains, DeviceFolder);
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_document_falls_back_to_the_backup_or_starts_empty(string damage)
    {
        var document = SaveSomething().Document;

        var remains = Apply(damage, document);
        Assert.Equal((SaveNotice.Restored, true), Restore(HasFirstTower));
        Assert.Equal((SaveNotice.None, true), Restore(HasFirstTower));
        AssertKept(remains, DeviceFolder);

        // The earlier starts have repaired the document, so it is damaged again, this time with
        // its backup. Half a backup is of no use whatever the first damage was, so the document
        // starts empty.
        Apply(damage, document);
        Apply("cut", document + ".old");
        Assert.Equal((SaveNotice.SettingsLost, false), Restore(HasFirstTower));

        static bool HasFirstTower(TestGame game) => game.Get<TowerOpenSaveModel>().IsEventContains("T1");
    }

    /// <summary>
    /// The title screen starts again after each message. A file that can be neither read nor replaced would keep it there for ever.
    /// </summary>
    [Fact]
    public void Lasting_damage_is_reported_once()
    {
        var document = SaveSomething().Document;
        File.Delete(document);
        // A folder in the file's place can't be read as a file, nor can a file be written over it.
        Directory.CreateDirectory(document);

        using var game = new BootGame(shared.Address, DeviceFolder);
        UntilTold(game, "ひとつ前の状態に戻しました");
        // Two messages are confirmed in turn. After them the title screen has to appear, not the
        // first message again.
        game.Press("OK");
        game.Press("OK");
        game.UntilSeen("はじめる");
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task The_player_file_falls_back_to_the_backup_and_never_to_a_new_game_unasked(string damage)
    {
        await RestartServer();
        using (var first = new TestGame(_server!.Address, DeviceFolder))
        {
            first.Get<SystemModel>().RestoreSavableModels();
            first.Wait(first.Get<SystemModel>().UpdateAccessPoint(true));
            first.Wait(first.Get<UserModel>().Login(false));
            first.Wait(first.Get<UserModel>().CreatePlayer());
            // Counts the terms as shown, so that later starts on this device don't stop to ask for
            // them.
            first.Get<PlayerConfigModel>().SetFirstShowTermsOfService(1);
        }
        // Two changes are needed to tell the file from its backup: the file then holds 1600 gems
        // and the backup 1500, which is the number expected after the restart.
        foreach (var gems in new[] { 1500, 1600 })
            await _server.Get<PlayerStore>().Change(1, player => player.Get<ItemsSection>().FreeGems = gems);
        var backup = File.ReadAllText(PlayerFile + ".old");

        var remains = Apply(damage, PlayerFile);
        // The server reads the player's file when it starts, so the damage shows only after a
        // restart.
        await RestartServer();
        Assert.Equal(backup, File.ReadAllText(PlayerFile + ".old"));
        using (var game = TapStart())
        {
            UntilTold(game, "ひとつ前の状態に戻しました");
            game.Press("OK");
            game.Press("はじめる");
            // The download question comes after the login, so by then the player's data has
            // arrived.
            game.UntilSeen("ダウンロード確認");
            Assert.Equal((1, 1500), (game.Get<PlayerDataModel>().Player.ID, game.Get<PlayerDataModel>().Gem.Free));
        }
        AssertKept(remains, Path.GetDirectoryName(PlayerFile)!);

        // The server knows whose file it was as long as something is left of it. Otherwise the device remembers its player.
        remains = Apply(damage, PlayerFile, PlayerFile + ".old");
        await RestartServer();
        // The text is a regular expression. After a cut, a changed character or a doubled section
        // the notice itself is required; for an emptied, mistyped or deleted file the bar allows
        // the device's ID instead.
        using (var game = TapStart())
            UntilTold(
                game,
                damage is "cut" or "a character changed" or "a section twice"
                    ? "壊れていて、読みこめません"
                    : "壊れていて、読みこめません|ID 100001"
            );
        // No new player may have been created in place of the damaged one.
        Assert.Empty(_server.Get<PlayerStore>().All);
        AssertKept(remains, Path.GetDirectoryName(PlayerFile)!);
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task Damaged_content_is_made_again(string damage)
    {
        var bundle = (await Library().Stored()).Single().Path;
        var whole = File.ReadAllBytes(bundle);

        Apply(damage, bundle);

        // Library creates a new instance for each call, so the bundle has to come from the folder
        // or be built again. The comparison relies on a build giving the same bytes each time.
        Assert.Equal(whole, File.ReadAllBytes((await Library().Stored()).Single().Path));

        AssetLibrary Library() => new([new Note()], shared.Get<GameWorld>(), new() { ContentFolder = _folder, Progress = _ => { } });
    }

    /// <summary>
    /// A file without a checksum, from an early version, is accepted as it is, so the login's own document must detect the damage.
    /// </summary>
    [Fact]
    public void A_damaged_login_entry_is_taken_from_the_backup()
    {
        var uuid = SaveSomething().Uuid;
        var entry = Storage.Preferences.GetString(KeyOf<LoginIdModel>());
        var backup = File.ReadAllText(OldPreferences);
        // Removes the checksum, then cuts the last five characters from the login's entry. The
        // entry is serialized for the search because the file holds it in quotes and escaped. The
        // file stays valid JSON, so only the entry itself can reveal the damage.
        File.WriteAllText(
            Preferences,
            Regex
                .Replace(File.ReadAllText(Preferences), ",\"\\.checksum\":\"\\w+\"", "")
                .Replace(System.Text.Json.JsonSerializer.Serialize(entry), $"\"{entry[..^5]}\"")
        );

        Assert.Equal((SaveNotice.Restored, uuid), Restore(game => game.Get<LoginIdModel>().UUID));
        Assert.Equal(backup, File.ReadAllText(OldPreferences));
    }

    [Fact]
    public void A_second_start_says_that_the_game_is_running()
    {
        using var game = new TestGame("");
        // Set before the start, which is where it is looked at.
        game.Get<ClientSettings>().IsRunningAlready = true;
        Tarvo.Shared.ClientStart.Open();

        UntilTold(game, "すでに起動しています");
    }

    [Fact]
    public void Each_server_has_its_own_login()
    {
        string[] servers = ["http://a.example", "HTTP://A.example:80/", "http://b.example", "http://a.example:81", "https://a.example"];

        var folders = servers
            .Select(server => ClientSettings.DeviceFolderFor(new Uri(server)))
            .Append(ClientSettings.DeviceFolderFor(null));

        // Six addresses give five folders. The first two are the same, as case and the default
        // port 80 don't matter; another host, port or scheme gives another folder, and so does
        // having no server. CountBy keeps the order of first appearance, hence the 2 in front.
        Assert.Equal([2, 1, 1, 1, 1], folders.CountBy(folder => folder).Select(folder => folder.Value));
    }

    /// <returns>What is left of the last file; null if it was deleted.</returns>
    static string? Apply(string damage, params string[] files)
    {
        string? remains = null;
        foreach (var file in files)
        {
            // Latin-1 maps each byte to one character and back, so binary bundles pass through
            // unchanged but for the damage. For {"x":"y"}, a wrong type gives {"x":7} and a
            // section twice gives {"x":"y","x":"y"}. A changed character is the first small letter
            // from the middle on.
            remains = _damages[damage](Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            if (remains == null)
                File.Delete(file);
            else
                File.WriteAllBytes(file, Encoding.Latin1.GetBytes(remains));
        }
        return remains;
    }

    /// <summary>
    /// Looks for the exact bytes under any name in the folder. A deleted file leaves nothing to
    /// look for, so null passes.
    /// </summary>
    static void AssertKept(string? remains, string folder) =>
        Assert.True(
            remains == null || Directory.GetFiles(folder).Any(file => Encoding.Latin1.GetString(File.ReadAllBytes(file)) == remains)
        );

    static void UntilTold(TestGame game, string pattern) =>
        game.Until(() => game.Texts().Any(text => Regex.IsMatch(text, pattern)), pattern);

    /// <summary>
    /// The key is a hash of the model's name and a random key stored in the preferences. It
    /// therefore differs between devices and can be worked out only while Storage points at the
    /// right folder.
    /// </summary>
    static string KeyOf<T>() =>
        CryptoLib.Sha256($"Tarvo.Model.{typeof(T).Name}@{Storage.Preferences.GetString(new ClientSettings().Own.Saves.RandomKey)}");

    /// <summary>Saves a login, a later change to the preferences, and a document in two versions.</summary>
    (string Uuid, string Document) SaveSomething()
    {
        using var game = new TestGame("", DeviceFolder);
        game.Get<SystemModel>().RestoreSavableModels();
        var login = game.Get<LoginIdModel>();
        login.SetupUUID(login.UUID);
        // Saved after the login, so that the backup of the preferences already contains the login.
        game.Get<PlayerConfigModel>().SetPlayerID("100001");
        game.Get<TowerOpenSaveModel>().AddTowerCode("T1");
        // The second change leaves a backup that knows T1 only. Tests ask for T1 because both
        // versions have it.
        game.Get<TowerOpenSaveModel>().AddTowerCode("T2");
        return (login.UUID, Storage.Folder.PathOf(KeyOf<TowerOpenSaveModel>()));
    }

    (SaveNotice, T) Restore<T>(Func<TestGame, T> read)
    {
        // A new game on the same folder acts as a restart of the device's game; the empty address
        // means that no server takes part.
        using var game = new TestGame("", DeviceFolder);
        game.Get<SystemModel>().RestoreSavableModels();
        return (game.Get<SystemModel>().SaveNotice, read(game));
    }

    /// <summary>
    /// The caller has to dispose the game. It returns right after the tap, with the login still to
    /// come.
    /// </summary>
    BootGame TapStart()
    {
        var game = new BootGame(_server!.Address, DeviceFolder);
        game.ToTitle();
        game.Tap("はじめる");
        return game;
    }

    async Task RestartServer()
    {
        if (_server != null)
            await _server.DisposeAsync();
        // The content folder and clock are those of the shared server, so content needn't be built
        // again; only the state is the test's own.
        var usual = shared.Get<GameServerOptions>();
        _server = await GameServer.StartAsync(
            new()
            {
                StateFolder = Path.Combine(_folder, "state"),
                ContentFolder = usual.ContentFolder,
                Clock = usual.Clock,
                Progress = usual.Progress,
            }
        );
    }

    sealed class Note : IArtwork
    {
        /// <summary>
        /// A single small entry, so that the library has exactly one bundle to damage.
        /// </summary>
        public void List(AssetBook book, GameWorld world) => book.Template("notes", "note", "picture", new { image = "note" });
    }
}
