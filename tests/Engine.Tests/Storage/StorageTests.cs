/*
 * Checks where Storage puts its cache, and that PersistentFolder waits for a file that another
 * program has locked. Both work on real files in a temporary folder.
 */
namespace Mirel.Engine.Tests;

public sealed class StorageTests
{
    [Fact]
    public void Without_a_cache_folder_downloads_go_to_the_players_folder()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(folder["obstacle"], "");
        Storage.Open(folder["data"], folder["cache"]);
        Assert.Equal(folder["cache"], Storage.Cache.Path);
        // The obstacle is a file, so no folder can be made below it and the cache falls back to
        // the data folder.
        Storage.Open(folder["data"], folder["obstacle/cache"]);
        Assert.Equal(folder["data"], Storage.Cache.Path);
    }

    [Fact]
    public async Task A_file_that_a_scanner_holds_for_a_moment_is_still_read()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(folder["settings"], "whole");
        // FileShare.None shuts out other readers, so the reading has to try again until the lock
        // goes after 200 milliseconds.
        var scanner = new FileStream(folder["settings"], FileMode.Open, FileAccess.Read, FileShare.None);
        var reading = Task.Run(() => new PersistentFolder(folder.Path).ReadText("settings"));
        await Task.Delay(200);
        await scanner.DisposeAsync();
        Assert.Equal("whole", await reading);
    }
}
