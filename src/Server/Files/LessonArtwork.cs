/*
 * Registers what only the tutorial shows and then tells the book which assets to preload for it.
 * List first adds the monster, the mascot, the scenes, the staged effects and sounds, and the
 * first gacha's pictures. It then gathers names from NamesOf and the cast, and passes Preload a
 * test that checks an asset by label, by exact name or by part of its address. Something new in
 * the tutorial therefore has to be both listed and covered by one of these three checks.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Assets for the tutorial only, and the list of all assets that new players download for it.</summary>
sealed class LessonArtwork : IArtwork
{
    /// <summary>
    /// Listed under StoryCharacter, a label in _wholeLabels, so it is preloaded without being named
    /// in NamesOf.
    /// </summary>
    const string Mascot = "tutorial_mascot_Control";

    /// <summary>The album opens at its first two pages.</summary>
    const int SealsInSight = 24;

    /// <summary>The scripted battle names these itself.</summary>
    static readonly string[] _stagedEffects =
    [
        "skill_effect_red",
        "skill_effect_blue",
        "skill_effect_heal",
        "skill_effect_seal",
        "skill_effect_red_finale",
    ];
    static readonly string[] _stagedSounds = ["se_strike", "se_heal", "se_seal", "se_finale"];

    /// <summary>
    /// Compared with the codes of BGMMaster rows in NamesOf, to find the music of the screens that
    /// the tutorial passes through.
    /// </summary>
    static readonly string[] _screens = ["Download", "Scenario", "DirectionBattle", "PartyEdit", "Battle", "SealPictorialBook"];

    /// <summary>Labels of small assets, most of which any battle needs.</summary>
    static readonly string[] _wholeLabels =
    [
        "BattleEffect",
        "BattleEffectSE",
        "MotionSE",
        "BuffIcon",
        "SkillIcon",
        "StoryCharacter",
        "Seal3D",
        "PlayerIconFrame",
        "TitleBGM",
    ];

    public void List(AssetBook book, GameWorld world)
    {
        var monster = world.Get<EnemyUnitMaster>(Codes.Enemy(LessonContent.Monster));
        book.Template("EnemySD", $"enemy_sd_{monster.AssetName}_L_Control", "figure", Subjects.Of(monster).Arguments());
        book.Template(
            "StoryCharacter",
            Mascot,
            "figure",
            new ArtSubject(12, Element.Yellow, default) { Being = Being.Creature, CreatureKind = CreatureKind.Mascot }.Arguments()
        );
        foreach (var scene in Scenes())
            StoryArtwork.ListScene(book, world, scene);
        // The labels of these effects and of the sounds below are in _wholeLabels, which is why
        // NamesOf leaves them out.
        foreach (var name in _stagedEffects)
            book.Template("BattleEffect", name, "effect", new { name });
        foreach (var name in _stagedSounds)
            SoundArtwork.Add(book, "BattleEffectSE", name);
        ListGacha(book, world);
        // A set, because the test below asks it once for each asset that the label didn't settle.
        // Empty names are dropped, as they stand for no asset.
        var names = NamesOf(world).Where(name => name.Length > 0).ToHashSet();
        var companion = world.Get<EnemyUnitMaster>(Codes.Enemy(LessonContent.Companion));
        // These are matched as parts of an address, so that one name covers several assets of a
        // character. An empty entry would match every address.
        string[] cast = [monster.AssetName, companion.AssetName, .. LessonContent.FirstHeroes.Select(Codes.Unit)];
        // Only the first label counts. Names must equal the file name without its extension, so a
        // name that merely begins another doesn't bring that one in.
        book.Preload(asset =>
            _wholeLabels.Contains(asset.Labels[0])
            || names.Contains(Path.GetFileNameWithoutExtension(asset.Address))
            || cast.Any(asset.Address.Contains)
        );
    }

    /// <summary>The first gacha has the same items as the one for everybody, but a poster of its own.</summary>
    static void ListGacha(AssetBook book, GameWorld world)
    {
        var gacha = world.Get<GachaMaster>(LessonContent.Gacha);
        // The copy keeps the lottery's Code, from which GachaBills finds the pool and the turn, so
        // the faces are those of the gacha for everybody. Only Name and Call change.
        var lots = Lotteries.All.First(lottery => lottery.Code == GachaContent.Everybody);
        var star = GachaBills.Of(world, lots with { Name = gacha.Name, Call = "新しい仲間に、会いにいこう。" });
        book.Picture("GachaBanner", gacha.BannerAssetName, ArtKind.GachaBanner, star);
        book.Picture("GachaIntroduction", gacha.SubAssetName, ArtKind.GachaPoster, star);
    }

    /// <summary>The first stories are separate files, and not in the world's tables.</summary>
    static IEnumerable<StorySceneMaster> Scenes() =>
        Enumerable
            .Range(0, Lessons.Stories.Count)
            .SelectMany(index =>
                Lessons.TablesOfStory(index, DateTimeOffset.UnixEpoch).All[typeof(StorySceneMaster)].Cast<StorySceneMaster>()
            );

    /// <summary>The names of stages, music and seals from the first story to the album.</summary>
    static IEnumerable<string> NamesOf(GameWorld world)
    {
        var quest = world.Get<QuestMaster>(LessonContent.Quest);
        // Union adds the stickers that lie beyond the first 24 rows and doesn't repeat those
        // within them.
        var seals = world
            .Rows<SealMaster>()
            .Take(SealsInSight)
            .Union(LessonContent.FirstStickers.Select(seal => world.Get<SealMaster>(Codes.Seal(seal))));
        // Sounds may carry a prefix that isn't part of the asset's name, so only the text after
        // the last colon is kept: "a:b" gives "b", and "b" stays "b".
        return
        [
            LessonContent.ElementTips,
            quest.BgAssetName,
            quest.BgmName,
            Model.Master.BGMMasterModel.BATTLE_RESULT_BGM,
            .. world.Rows<BGMMaster>().Where(music => music.isDefault || _screens.Contains(music.Code)).Select(music => music.AssetName),
            world.Get<ItemMaster>(Codes.Stamina).AlphaAssetName,
            world.Get<ItemMaster>(LessonContent.Prize.ItemCode).AssetName,
            .. Scenes().SelectMany(scene => new[] { scene.BgAssetName, scene.BgmAssetName, scene.StillAssetName }),
            .. Scenes().SelectMany(scene => scene.SeAssetNames.Append(scene.VoiceAssetName)).Select(sound => sound.Split(':')[^1]),
            .. seals.SelectMany(seal => new[] { seal.FrontName, seal.BackName, seal.ThumbnailName, seal.RarityFrame }),
        ];
    }
}
