/*
 * Registers what stories need, from their scenes, effects, shelves and banners. ListScene handles
 * one scene at a time, first its pictures and then its sounds, and can be called for a scene on
 * its own. Asset names carry meaning here: stills and films name a kind after a prefix, and sounds
 * end in the name of their effect. Names that are empty are skipped where a scene needs no such
 * asset.
 */
using Tarvo.Art;
using Tarvo.Art.Sound;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Stages, stills, films, sounds and banners of stories. The speakers have figures anyway, except for the mascot.</summary>
sealed class StoryArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        book.Template("StoryCharacter", TaleContent.Mascot, "figure", Subjects.Mascot.Arguments());
        foreach (var scene in world.Rows<StorySceneMaster>())
            ListScene(book, world, scene);
        foreach (var effect in world.Rows<StorySceneEffectMaster>().Select(effect => effect.BattleEffectData.AssetName))
            book.Template("BattleEffect", effect, "effect", new { name = effect });

        foreach (var shelf in world.Rows<StoryCategoryMaster>())
        {
            var (hero, land) = shelf.Code == TaleContent.MainShelf ? (1, "library") : (4, "market lanterns");
            var host = Subjects.Host(world, hero, land, shelf.Title);
            book.Picture("Story", shelf.BannerAssetName, ArtKind.Banner, host);
            book.Picture("StoryBG", shelf.BgAssetName, ArtKind.HomeBackdrop, host);
        }

        // Several units may share an SDName, and ToDictionary throws on duplicate keys, so the
        // first unit of each name stays.
        var heroes = world.Rows<UnitMaster>().DistinctBy(unit => unit.SDName).ToDictionary(unit => unit.SDName);
        foreach (var story in world.Rows<StoryMaster>())
        {
            var scenes = world.Of<StorySceneMaster>(scene => scene.StoryCode, story.Code);
            var bodies = scenes.SelectMany(scene => new[] { scene.Body1, scene.Body2, scene.Body3 });
            // The banner shows the first body, in order of scenes, that is a hero. The prefix "R:"
            // is removed before the lookup; bodies that are empty, monsters or the mascot find no
            // hero and are passed over.
            var speaker = bodies
                .Select(body => heroes.GetValueOrDefault(body.Replace("R:", "", StringComparison.Ordinal)))
                .FirstOrDefault(hero => hero != null);
            // A story without heroes gets a subject derived from its code, which stays the same
            // each time.
            var who = speaker == null ? ArtSubject.Of(story.Code) : Subjects.Of(speaker);
            // The speaker stands in the land of the first scene's backdrop, so a story needs at
            // least one scene.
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

    public static void ListScene(AssetBook book, GameWorld world, StorySceneMaster scene)
    {
        ListPictures(book, world, scene);
        ListSounds(book, scene);
    }

    static void ListPictures(AssetBook book, GameWorld world, StorySceneMaster scene)
    {
        if (scene.BgAssetName.Length > 0)
            book.Picture("StoryBG", scene.BgAssetName, ArtKind.Backdrop, ArtSubject.Of(scene.BgAssetName));
        if (scene.StillAssetName.Length > 0)
            book.Still(
                "StoryBG",
                scene.StillAssetName,
                Named<StillKind>(scene.StillAssetName, StageDirection.StillPrefix),
                GuestOf(world, scene)
            );
        if (scene.MovieAssetName.Length > 0)
        {
            // A film takes its place from the first scene of the story, whatever backdrop its own
            // scene names, since that may be empty.
            var place = world.Of<StorySceneMaster>(row => row.StoryCode, scene.StoryCode)[0].BgAssetName;
            book.Film(
                "Movie",
                scene.MovieAssetName,
                Named<FilmKind>(scene.MovieAssetName, StageDirection.FilmPrefix),
                ArtSubject.Of(place)
            );
        }
    }

    static void ListSounds(AssetBook book, StorySceneMaster scene)
    {
        // The music field can also hold the commands "stop" and "fadeout", which name no file.
        if (scene.BgmAssetName is not ("" or "stop" or "fadeout"))
            SoundArtwork.Add(book, "Bgm", scene.BgmAssetName);
        foreach (var sound in scene.SeAssetNames.Append(scene.VoiceAssetName).Where(name => name.Length > 0))
        {
            // The prefix "loop:" is no part of the file's name, so a looped and a plain use lead
            // to the same asset.
            var name = sound.Replace("loop:", "", StringComparison.Ordinal);
            // The part after the last underscore chooses the effect: "loop:se_story_rain" becomes
            // the file se_story_rain with the effect "rain". Without an underscore, LastIndexOf
            // gives -1 and the whole name is the effect. Files with the same ending sound alike.
            var effect = name[(name.LastIndexOf('_') + 1)..];
            book.Sound("StorySE", name, effect, () => SoundWork.Paint(effect));
        }
    }

    /// <summary>The monster on the stage, or else the mascot.</summary>
    static ArtSubject GuestOf(GameWorld world, StorySceneMaster scene)
    {
        var bodies = string.Join(' ', scene.Body1, scene.Body2, scene.Body3, scene.Body4, scene.Body5);
        // The search looks for each enemy's name within the joined bodies, so prefixes such as
        // "R:" don't matter. If several monsters are on stage, the first in the table wins, not
        // the first on stage.
        var monster = world.Rows<EnemyUnitMaster>().FirstOrDefault(enemy => bodies.Contains(enemy.SDName, StringComparison.Ordinal));
        return monster is null ? Subjects.Mascot : Subjects.Of(monster);
    }

    /// <summary>
    /// Reads an enum member from the rest of the name, without underscores and regardless of case:
    /// after the prefix, "night_sky" would match a member NightSky. Parse throws if none matches.
    /// The prefix is cut by length and not compared, so callers must pass the right one.
    /// </summary>
    static T Named<T>(string asset, string prefix)
        where T : struct, Enum => Enum.Parse<T>(asset[prefix.Length..].Replace("_", "", StringComparison.Ordinal), ignoreCase: true);
}
