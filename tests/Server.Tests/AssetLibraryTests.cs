/*
 * Lets several AssetLibrary objects, each in the place of a server, work on one temporary folder.
 * Things supplies simple assets and notes in _made each one that is really made, so a test can
 * tell new work from files that were found and kept. The test framework creates this class anew
 * for each test, so folder and notes start empty.
 */
using System.Collections.Concurrent;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Server.Tests;

/// <summary>Servers share one content folder: nothing in it is made twice, and what is damaged is made again.</summary>
public sealed class AssetLibraryTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-content-").FullName;
    /// <summary>
    /// Libraries that run side by side add to this at once. It keeps no order, so tests sort it
    /// before they compare.
    /// </summary>
    readonly ConcurrentBag<string> _made = [];
    readonly string[] _names = [.. Enumerable.Range(0, 200).Select(number => $"thing_{number}")];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_new_asset_leaves_the_other_bundles_as_they_are()
    {
        var before = await Library(_names).Stored();
        // Forgets the first library's work, so that only what the second one makes is counted.
        _made.Clear();

        var after = await Library([.. _names, "thing_10a"]).Stored();

        Assert.Contains("thing_10a", _made);
        // Just one of the old bundles may be replaced, the one that the new asset joins. Its other
        // assets may be made again with it, so the next line allows fewer than 200 / 3 = 66.
        Assert.Single(before.Except(after));
        Assert.True(_made.Count < _names.Length / 3);
    }

    [Fact]
    public async Task Servers_that_start_together_make_each_asset_once()
    {
        var catalogs = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Library(_names).CatalogHash()));

        Assert.Single(catalogs.Distinct());
        // Comparing the sorted lists finds missing names as well as names that were made twice.
        Assert.Equal(_names.Order(), _made.Order());
    }

    [Fact]
    public async Task Deleted_and_damaged_bundles_are_made_again()
    {
        var running = Library(_names);
        var files = await running.Stored();
        var bytes = files.Select(file => File.ReadAllBytes(file.Path)).ToList();
        File.Delete(files[0].Path);
        // The damaged file keeps its size and holds only zeros, so its length can't give it away.
        File.WriteAllBytes(files[1].Path, new byte[files[1].Size]);

        Assert.Equal(await running.CatalogHash(), await Library(_names).CatalogHash());
        Assert.Equal(bytes, files.Select(file => File.ReadAllBytes(file.Path)));

        // Now the folder vanishes under a running library, and Find has to make the bundle again.
        // Dispose also needs the folder to exist.
        Directory.Delete(_folder, recursive: true);
        Assert.True(File.Exists(await running.Find("things_1.zip")));
    }

    [Fact]
    public async Task Only_files_that_no_server_has_used_for_long_are_deleted()
    {
        var forgotten = (await Library(["forgotten"]).Stored()).Single().Path;
        var wanted = (await Library(["wanted"]).Stored()).Single().Path;
        var recent = (await Library(["recent"]).Stored()).Single().Path;
        File.SetLastWriteTimeUtc(forgotten, DateTime.UtcNow.AddDays(-9));
        File.SetLastWriteTimeUtc(wanted, DateTime.UtcNow.AddDays(-9));

        // The wanted file is as old as the forgotten one but survives because this library uses
        // it. The recent file isn't used here and survives by its age.
        await Library(["wanted"]).Catalog();

        Assert.Equal([false, true, true], new[] { forgotten, wanted, recent }.Select(File.Exists));
    }

    /// <summary>
    /// The world may be null because Things never reads it.
    /// </summary>
    AssetLibrary Library(string[] names) =>
        new([new Things(names, _made)], null!, new GameServerOptions { ContentFolder = _folder, Progress = _ => { } });

    sealed class Things(string[] names, ConcurrentBag<string> made) : IArtwork
    {
        public void List(AssetBook book, GameWorld world)
        {
            // Listing an asset makes nothing. Make runs, and leaves its note, only when a library
            // calls the function.
            foreach (var name in names)
                book.Add(new Asset(name, "settings", ["things"], name, () => Make(name)));
        }

        (string, byte[])[] Make(string name)
        {
            made.Add(name);
            return [(name, System.Text.Encoding.UTF8.GetBytes(name))];
        }
    }
}
