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
            new ArtSubject(12, Element.Yellow, default) { Being = Being.Creature, CreatureKind = CreatureKind.Mascot }.Arguments()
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
        {
            var scenes = world.Of<StorySceneMaster>(scene => scene.StoryCode, story.Code);
            var first = scenes.First(scene => scene.SpeakerName.Length > 0).Body1;
            var speaker = world.Rows<UnitMaster>().FirstOrDefault(unit => unit.SDName == first);
            var who = speaker == null ? ArtSubject.Of(story.Code) : Subjects.Of(speaker);
            book.Picture(
                "Story",
                story.AssetName,
                ArtKind.Banner,
                who with
                {
                    Land = ArtSubject.Of(scenes[0].BgAssetName).Land,
                    Label = story.Title,
                }
            );
        }
    }
}
