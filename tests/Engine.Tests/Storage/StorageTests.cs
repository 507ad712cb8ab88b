namespace Mirel.Engine.Tests;

public sealed class StorageTests
{
    [Fact]
    public void Where_no_cache_can_be_made_downloads_go_to_the_players_folder()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(folder["obstacle"], "");
        Storage.Open(folder["data"], folder["cache"]);
        Assert.Equal(folder["cache"], Storage.Cache.Path);
        Storage.Open(folder["data"], folder["obstacle/cache"]);
        Assert.Equal(folder["data"], Storage.Cache.Path);
    }
}
