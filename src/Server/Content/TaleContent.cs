/*
 * Turns the scripts in Tales into table rows: two shelves, then for each story its own row, a link
 * to its shelf, a reward, perhaps a condition, and its scenes. Fill hands each script to Add,
 * which splits it into lines for AddScenes. There the first line gives land and music, and each
 * later one, parsed by Line, becomes a scene. Who is on stage is kept in a list that carries over
 * from scene to scene, and BodyOf turns it into figures. A malformed line or an unknown speaker
 * throws a FormatException and so stops the filling.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Effect = Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Server.Content;

/// <summary>Makes scenes of the scripts: who stands where, who speaks, and when a story plays.</summary>
sealed partial class TaleContent : IContent
{
    public const string MainShelf = "story_category_0001";
    public const string EventShelf = "story_category_0002";

    /// <summary>The mascot, who is neither hero nor monster.</summary>
    public const string Mascot = "story_pukuri";
    /// <summary>
    /// Scripts must spell the name exactly like this, because BodyOf compares whole names.
    /// </summary>
    const string MascotName = "ぷくり";

    /// <summary>Where the first, second and third person of a story stand.</summary>
    static readonly string[] _places = ["Left", "Right", "Center"];

    public void Fill(Tables tables)
    {
        AddShelf(tables, MainShelf, StoryCategoryMaster.CategoryEnum.MainStory, "メインストーリー", "星の貼り手たち");
        AddShelf(tables, EventShelf, StoryCategoryMaster.CategoryEnum.EventStory, "イベントストーリー", "季節のたより");
        // These two get no condition row, unlike the chapters below.
        Add(tables, MiniGameStory, EventShelf, "ぷくりとシール合わせ", Tales.MiniGame);
        Add(tables, TowerStory, EventShelf, "星読みの塔", Tales.Tower);
        // The code comes from the position: the first tale is story_main_0001. A tale inserted in
        // the middle therefore shifts the codes of those after it. IsQuest is tested first, so
        // After has no effect on a quest's tale.
        foreach (var (index, tale) in Tales.OfChapters.Index())
            Add(
                tables,
                $"story_main_{index + 1:D4}",
                MainShelf,
                tale.Title,
                tale.Script,
                tale.IsQuest ? StoryEnum.CONDITION_KIND.StoryQuest
                    : tale.After ? StoryEnum.CONDITION_KIND.AfterBattle
                    : StoryEnum.CONDITION_KIND.BeforeBattle,
                tale.Quest
            );
    }

    /// <summary>The story that the mini game plays when its row names none.</summary>
    public const string MiniGameStory = "story_aob_0001_00";
    public const string TowerStory = "story_tower_0001";

    /// <summary>
    /// The row's Id is the number of the enum value, not the next free one, so each kind can have
    /// only one shelf.
    /// </summary>
    static void AddShelf(Tables tables, string code, StoryCategoryMaster.CategoryEnum kind, string title, string subtitle) =>
        tables.Add(
            new StoryCategoryMaster
            {
                Id = (int)kind,
                Code = code,
                Category = kind,
                Title = title,
                SubTitle = subtitle,
                BannerAssetName = "banner_" + code,
                BgAssetName = "bg_" + code,
            }
        );

    /// <summary>Puts a story on its shelf. With a condition it plays by itself.</summary>
    public static void Add(
        Tables tables,
        string code,
        string shelf,
        string title,
        string script,
        StoryEnum.CONDITION_KIND? when = null,
        string whenCode = ""
    )
    {
        tables.Add(
            new StoryMaster
            {
                Id = tables.Next<StoryMaster>(),
                Code = code,
                Title = title,
                AssetName = "banner_" + code,
            }
        );
        tables.Add(
            new StoryIntermediateMaster
            {
                Id = tables.Next<StoryIntermediateMaster>(),
                Code = code,
                StoryCategoryCode = shelf,
                StoryCode = code,
            }
        );
        tables.Add(
            new StoryRewardItemMaster
            {
                Id = tables.Next<StoryRewardItemMaster>(),
                Code = code,
                StoryCode = code,
                ItemCode = Codes.FreeGem,
                ItemAmount = 20,
            }
        );
        if (when is { } kind)
            tables.Add(
                new StoryConditionMaster
                {
                    Id = tables.Next<StoryConditionMaster>(),
                    Code = code,
                    StoryCode = code,
                    Kind = kind,
                    KindCode = whenCode,
                }
            );
        // Trimming also removes indentation and the "\r" of Windows line ends, and blank lines
        // vanish, so neither they nor indentation affect the scene numbers.
        AddScenes(tables, code, script.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
    }

    static void AddScenes(Tables tables, string story, string[] lines)
    {
        // The first line must be exactly two words parted by one space, the land and the music;
        // anything else is refused.
        var (land, music) = lines[0].Split(' ') is [var first, var second] ? (first, second) : throw new FormatException(lines[0]);
        // The speakers in order of their first words, without narration. The list covers the whole
        // story, so each person keeps the same place throughout.
        var cast = lines.Skip(1).Select(Line).Where(line => line.Name.Length > 0).Select(line => line.Name).Distinct().ToList();
        var present = new List<string>();
        foreach (var (index, line) in lines.Skip(1).Select(Line).Index())
        {
            // The fourth speaker shares the first one's place: 3 % 3 = 0, which is Left. Narration
            // has no name in the cast, so IndexOf gives -1, and -1 % 3 stays -1.
            var slot = cast.IndexOf(line.Name) % _places.Length;
            // Somebody enters when their place is empty or held by another. If the fourth speaker
            // has replaced the first, the first enters again with their next words.
            var enters = slot >= 0 && (present.Count <= slot || present[slot] != line.Name);
            // The list grows only as places are needed, so the slot must exist before the name is
            // written to it.
            if (enters && present.Count <= slot)
                present.AddRange(Enumerable.Repeat("", slot + 1 - present.Count));
            if (enters)
                present[slot] = line.Name;
            var code = Codes.Step(story, index + 1);
            // The list already includes whoever enters now, so their figure is in this same row.
            // Body numbers count from 1, which leaves 0 for narration. Only the first scene names
            // a background and music.
            AddScene(
                new()
                {
                    Id = tables.Next<StorySceneMaster>(),
                    Code = code,
                    StoryCode = story,
                    LineNum = index + 1,
                    Body1 = BodyOf(present, 0),
                    Body2 = BodyOf(present, 1),
                    Body3 = BodyOf(present, 2),
                    SpeakerBodyNumber = slot + 1,
                    SpeakerName = line.Name,
                    Message = line.Words,
                    ActionBody = slot + 1,
                    BodyPosition = enters ? _places[slot] : "",
                    TextBoxKind = slot < 0 ? StorySceneMaster.TextBoxKindEnum.Narration : StorySceneMaster.TextBoxKindEnum.Default,
                    BgAssetName = index == 0 ? $"bg_story_{land}" : "",
                    BgmAssetName = index == 0 ? music : "",
                }
            );
            if (enters)
                AddEffect(tables, code, Effect.CommandKeyEnum.FadeIn, 0, 250);
            if (line.Mood != Effect.CommandValueEnum.None)
                AddEffect(tables, code, Effect.CommandKeyEnum.EmotIcon, line.Mood, 800);
        }

        // The last row is never shown; it only ends the story.
        var last = tables.Next<StorySceneMaster>();
        // The script's first line is no scene, so the line count is already the next free number:
        // a script of 4 lines has scenes 1 to 3 and this end row 4.
        AddScene(
            new()
            {
                Id = last,
                Code = Codes.Step(story, lines.Length),
                StoryCode = story,
                LineNum = lines.Length,
            }
        );

        void AddScene(StorySceneMaster scene) => tables.Add(scene);
    }

    /// <summary>
    /// The code joins scene and key, so a scene can have one effect of each key without two codes
    /// being equal.
    /// </summary>
    static void AddEffect(Tables tables, string scene, Effect.CommandKeyEnum key, Effect.CommandValueEnum value, int time) =>
        tables.Add(
            new Effect
            {
                Id = tables.Next<Effect>(),
                Code = $"{scene}_{key}".ToLowerInvariant(),
                StorySceneCode = scene,
                TargetKind = Effect.TargetKindEnum.Body,
                CommandKey = key,
                CommandValue = ((int)value).ToString(CultureInfo.InvariantCulture),
                CommandTime = time,
            }
        );

    static (string Name, Effect.CommandValueEnum Mood, string Words) Line(string line)
    {
        // Narration starts with two dashes, which are cut off. It has neither name nor mood, and
        // an empty name is what AddScenes recognises it by.
        if (line.StartsWith("――", StringComparison.Ordinal))
            return ("", Effect.CommandValueEnum.None, line[2..]);
        // The mood is optional, but if given it must be spelled like an enum member, as Enum.Parse
        // throws on unknown names.
        var match = LineForm().Match(line);
        return match.Success
            ? (
                match.Groups[1].Value,
                match.Groups[2].Success ? Enum.Parse<Effect.CommandValueEnum>(match.Groups[2].Value) : 0,
                match.Groups[3].Value
            )
            : throw new FormatException($"Nobody says: {line}");
    }

    /// <summary>The figure of a speaker. Who stands on the right looks to the left.</summary>
    static string BodyOf(List<string> present, int slot)
    {
        // The place hasn't been taken yet, so the row shows no figure there.
        if (slot >= present.Count || present[slot].Length == 0)
            return "";
        var name = present[slot];
        // The fallback of -1 matters: the plain default would have index 0 and pass for the first
        // hero.
        var hero = Heroes.All.Index().FirstOrDefault(entry => entry.Item.Name == name, (-1, null!)).Index;
        var monster = Monsters.All.Index().FirstOrDefault(entry => entry.Item.Name == name, (-1, null!)).Index;
        // The mascot goes before heroes, and heroes before monsters, should a name occur twice.
        // Codes count from 1, so index 0 becomes Codes.Unit(1).
        var body =
            name == MascotName ? Mascot
            : hero >= 0 ? $"unit_sd_{Codes.Unit(hero + 1)}_Control"
            : monster >= 0 ? $"enemy_sd_{Codes.Enemy(monster + 1)}_Control"
            : throw new FormatException($"Nobody is called {name}.");
        return slot == 1 ? "R:" + body : body;
    }

    /// <summary>
    /// Name, mood in ASCII brackets if any, a full-width colon, then at least one character of
    /// words. The name ends at the first colon or bracket, so the words may contain more colons.
    /// </summary>
    [GeneratedRegex(@"^([^：(]+)(?:\((\w+)\))?：(.+)$")]
    private static partial Regex LineForm();
}
