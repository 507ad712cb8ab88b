/*
 * Checks when the game fetches the catalog of its downloadable bundles and which catalogs it turns
 * down. The tests change the local copy, the address or the answer of the host, then ask
 * AddressableUtility to check, update or reset. A refusal shows in the returned result, and the
 * files of the catalog in use must stay as they were when a download is bad.
 */
using System.IO.Compression;
using Mirel.Engine;
using Tarvo.Client.Tests.Net;
using Tarvo.Client.Tests.Player;
using Tarvo.Core;

namespace Tarvo.Client.Tests.Boot;

public sealed class CatalogTests(ServerFixture server)
{
    [Fact]
    public void A_catalog_is_fetched_again_only_when_the_host_has_another()
    {
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        Assert.False(game.Wait(AddressableUtility.CheckCatalogUpdate()).IsUpdate);

        // The local hash is what gets compared with the host's, so any other text makes the
        // catalog look outdated.
        File.WriteAllText(Path.Combine(AssetSystem.Current.CatalogFolder, "library.hash"), "of yesterday");
        var (isUpdate, catalogs) = game.Wait(AddressableUtility.CheckCatalogUpdate());
        Assert.True(isUpdate);

        game.Wait(AddressableUtility.UpdateCatalogs(catalogs!));
        Assert.False(game.Wait(AddressableUtility.CheckCatalogUpdate()).IsUpdate);
        Assert.NotEmpty(AddressableUtility.GetAssetLocations("Preload"));
    }

    /// <summary>It still parses as a catalog, but names bundles that no host has.</summary>
    [Fact]
    public void A_catalog_with_a_letter_changed_is_damaged()
    {
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        // The methods below take the address without its platform folder, so the ending is cut
        // off.
        var url = AssetSystem.Current.RemoteUrl[..^"/Android".Length];
        Assert.True(game.Wait(AddressableUtility.UpdateCatalogs(url, CancellationToken.None)));

        var file = Path.Combine(AssetSystem.Current.CatalogFolder, "library.json");
        // Changes the first digit of each hash that starts with 0, which leaves the JSON valid.
        // The successful update before it shows that the change alone causes the refusal.
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"hash\":\"0", "\"hash\":\"1"));
        Assert.False(game.Wait(AddressableUtility.UpdateCatalogs(url, CancellationToken.None)));
    }

    /// <summary>Otherwise a game that has only seen a newer server's title screen could download nothing more from the older one.</summary>
    [Fact]
    public void The_catalog_of_another_version_is_refused()
    {
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        var url = AssetSystem.Current.RemoteUrl[..^"/Android".Length];

        // One more character at the end of the address names another version. The second call
        // shows that the refusal doesn't stand in the way of the right one.
        Assert.False(game.Wait(AddressableUtility.UpdateCatalogs(url + "0", CancellationToken.None)));
        Assert.True(game.Wait(AddressableUtility.UpdateCatalogs(url, CancellationToken.None)));
    }

    /// <summary>Three megabytes can decompress to three gigabytes.</summary>
    [Theory]
    [InlineData(65 << 20)]
    [InlineData(2)]
    public async Task An_invalid_file_never_replaces_a_catalog(int size)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new TestGame(server.Address);
        game.UseBundles(server);
        var folder = AssetSystem.Current.CatalogFolder;
        var whole = File.ReadAllText(Path.Combine(folder, "library.json"));
        // The relay passes on the host's answers, and only the one for the packed catalog gets
        // another body.
        relay.Spoil = answer =>
        {
            if (answer.Path.EndsWith("/library.bundle"))
            {
                var packed = new MemoryStream();
                // The writer has to be disposed before the bytes are taken, because gzip writes
                // its last block and checksum then. The content is a pair of braces filled with
                // spaces: a size of 2 gives an empty object, and 65 << 20 gives 65 MiB that pack
                // into very little.
                using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
                    gzip.Write([(byte)'{', .. new byte[size - 2].Select(_ => (byte)' '), (byte)'}']);
                answer.Body = packed.ToArray();
            }
            return Task.CompletedTask;
        };

        var url = AssetSystem.Current.RemoteUrl.Replace(server.Address, relay.Address)[..^"/Android".Length];
        Assert.False(game.Wait(AddressableUtility.ResetCatalog(url, CancellationToken.None)).IsSuccess);

        // The old catalog is still there in full, and the folder used for the download has been
        // removed.
        Assert.Equal(whole, File.ReadAllText(Path.Combine(folder, "library.json")));
        Assert.False(Directory.Exists(folder + ".temp"));
    }
}
