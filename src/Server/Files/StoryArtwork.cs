using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Stages, music and banners of stories. Those who speak are figures that are there anyway, but for the mascot.</summary>
sealed class StoryArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        book.Template(
            "StoryCharacter",
            TaleContent.Mascot,
            "figure",
            new ArtSubject(12, Element.Yellow, default) { Being = Being.Creature }.Arguments()
        );
        foreach (var scene in world.Rows<StorySceneMaster>())
        {
            if (scene.BgAssetName.Length > 0)
                book.Picture("StoryBG", scene.BgAssetName, ArtKind.Backdrop);
            if (scene.StillAssetName.Length > 0)
                book.Picture("StoryBG", scene.StillAssetName, ArtKind.Still);
            if (scene.BgmAssetName.Length > 0)
                SoundArtwork.Add(book, "Bgm", scene.BgmAssetName);
        }

        foreach (var shelf in world.Rows<StoryCategoryMaster>())
        {
            book.Picture("Story", shelf.BannerAssetName, ArtKind.Banner, shelf.Title);
            book.Picture("StoryBG", shelf.BgAssetName, ArtKind.HomeBackdrop);
        }

        foreach (var story in world.Rows<StoryMaster>())
            book.Picture("Story", story.AssetName, ArtKind.Banner, story.Title);
    }
}
