using Tarvo.Art.Sound;
using Tarvo.Server.Files;

namespace Tarvo.Server.Tests;

public sealed class SoundNameTests
{
    /// <summary>A name that the client doesn't know would play as the home tune or as a tap.</summary>
    [Fact]
    public void Every_sound_of_the_world_is_its_own()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var book = new AssetBook();
        foreach (var artwork in new IArtwork[] { new SoundArtwork(), new StoryArtwork(), new LessonArtwork() })
            artwork.List(book, world);

        var untold = book
            .All.Where(asset => asset.Type == "sound")
            .Select(asset => asset.Address)
            .Where(address => SoundWork.Named(address) is "home" or "click" && !address.Contains(SoundWork.Named(address)));
        Assert.Empty(untold);
    }
}
