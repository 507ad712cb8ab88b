using SkiaSharp;
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>What only the first steps show, and which of all assets new players fetch for them.</summary>
sealed class LessonArtwork : IArtwork
{
    const string Mascot = "tutorial_mascot_Control";

    /// <summary>The album lies open at its first two pages.</summary>
    const int SealsInSight = 24;

    /// <summary>The staged battle names these by itself.</summary>
    static readonly string[] _stagedEffects =
    [
        "skill_effect_red",
        "skill_effect_blue",
        "skill_effect_heal",
        "skill_effect_seal",
        "skill_effect_red_finale",
    ];
    static readonly string[] _stagedSounds = ["se_strike", "se_heal", "se_seal", "se_finale"];

    static readonly string[] _screens = ["Download", "Scenario", "DirectionBattle", "PartyEdit", "Battle", "SealPictorialBook"];

    /// <summary>Labels of small things, most of which any battle needs.</summary>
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
        foreach (var name in _stagedEffects)
            book.Template("BattleEffect", name, "effect", new { name });
        foreach (var name in _stagedSounds)
            SoundArtwork.Add(book, "BattleEffectSE", name);
        ListGacha(book, world);
        var tips = LessonContent.ElementTips + ".png";
        book.Replace(
            new Asset(tips, "sprite", ["Tips"], "three elements in a ring", () => [(tips, PaintElements())]) { Maker = Makers.Pictures }
        );

        var names = NamesOf(world).Where(name => name.Length > 0).ToHashSet();
        string[] cast = [monster.AssetName, .. Enumerable.Range(1, World.PartyBuilder.Places).Select(Codes.Unit)];
        book.Preload(asset =>
            _wholeLabels.Contains(asset.Labels[0])
            || names.Contains(Path.GetFileNameWithoutExtension(asset.Address))
            || cast.Any(asset.Address.Contains)
        );
    }

    /// <summary>The first draw has the lots of the gacha for everybody, but a poster of its own.</summary>
    static void ListGacha(AssetBook book, GameWorld world)
    {
        var gacha = world.Get<GachaMaster>(LessonContent.Gacha);
        var lots = Lotteries.All.First(lottery => lottery.Code == GachaContent.Everybody);
        var star = GachaBills.Of(world, lots with { Name = gacha.Name, Call = "さいしょの仲間に、会いにいこう。" });
        book.Picture("GachaBanner", gacha.BannerAssetName, ArtKind.GachaBanner, star);
        book.Picture("GachaIntroduction", gacha.SubAssetName, ArtKind.GachaPoster, star);
    }

    /// <summary>The first stories come as files of their own; the world's tables don't hold them.</summary>
    static IEnumerable<StorySceneMaster> Scenes() =>
        Enumerable
            .Range(0, Lessons.Stories.Count)
            .SelectMany(index =>
                Lessons.TablesOfStory(index, DateTimeOffset.UnixEpoch).All[typeof(StorySceneMaster)].Cast<StorySceneMaster>()
            );

    /// <summary>Stages, music and seals from the first story to the album.</summary>
    static IEnumerable<string> NamesOf(GameWorld world)
    {
        var quest = world.Get<QuestMaster>(LessonContent.Quest);
        var seals = world.Rows<SealMaster>().Take(SealsInSight);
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

    /// <summary>Red, green and blue, each with an arrow to the one that it beats.</summary>
    static byte[] PaintElements()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        var canvas = surface.Canvas;
        canvas.Clear(Palette.Paper);
        (Element Element, string Name, SKPoint At, float NameX)[] ring =
        [
            (Element.Red, "赤", new(640, 150), 150),
            (Element.Green, "緑", new(900, 550), 160),
            (Element.Blue, "青", new(380, 550), -160),
        ];
        var arrow = Shape.Svg("M-95-18H30V-46L95 0 30 46V18H-95Z");
        foreach (var (index, (element, name, at, nameX)) in ring.Index())
        {
            var next = ring[(index + 1) % ring.Length].At;
            var degrees = float.RadiansToDegrees(MathF.Atan2(next.Y - at.Y, next.X - at.X));
            canvas.Sticker(arrow.At((at.X + next.X) / 2, (at.Y + next.Y) / 2, 1, degrees), Ink.Fill(element.Hue()));
            canvas.Mark(element, at.X, at.Y, 96);
            canvas.Text(name, at.X + nameX, at.Y, 76, Palette.Plum, SKTextAlign.Center);
        }
        canvas.Text("強い", 640, 420, 64, Palette.Quiet, SKTextAlign.Center);
        using var picture = surface.Snapshot();
        return PicturePacker.Pack(picture);
    }
}
