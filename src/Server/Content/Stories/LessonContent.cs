using System.Text.RegularExpressions;

namespace Tarvo.Server.Content;

/// <summary>Makes the tutorial's part of the world: the characters who explain it, its quest, and a free gacha.</summary>
sealed partial class LessonContent : IContent
{
    /// <summary>Clients know these two codes.</summary>
    public const string Quest = "quest_tutorial_1_0001";
    public const string Gacha = "gacha_9999_0001";

    /// <summary>The number of the seal that the third story gives. Clients know it, too.</summary>
    public const int Seal = 8;

    /// <summary>The enemy in both battles: a blue one, which green heroes are strong against.</summary>
    public const int Monster = 9;

    /// <summary>Its green companion in the second battle. ハルノ, who is red, is strong against it and defeats it last.</summary>
    public const int Companion = 7;

    /// <summary>The place of both battles. The scripted one also names its battlefield itself.</summary>
    public const string Shore = "shore night pier boat";

    /// <summary>A new player's heroes: one for each place in a squad.</summary>
    public static readonly IReadOnlyList<int> FirstHeroes = [1, 2, 3, 4];

    /// <summary>A new player's seals, which the home screen shows. The first chapter features different ones.</summary>
    public static readonly IReadOnlyList<int> FirstStickers = [1, 49, 50, 51, Seal];

    /// <summary>The reward that the lesson's battle shows. It is granted after the last step.</summary>
    public static readonly (string ItemCode, int Amount) Prize = (Codes.UnitCoin, 1000);

    public const string ElementTips = "tips_elements";

    public void Fill(Tables tables)
    {
        foreach (var (index, talk) in Lessons.Talks.Index())
            AddTalk(tables, index + 1, talk);
        tables.Add(
            new TipsMaster
            {
                Code = ElementTips,
                Kind = TipsEnum.TIPS_KIND.Normal,
                Content = "赤は緑に、緑は青に、青は赤に強い。",
                AssetName = ElementTips,
            }
        );
        AddQuest(tables);
        AddGacha(tables);
    }

    static void AddTalk(Tables tables, int step, string talk)
    {
        var code = $"lesson_{step:D2}";
        tables.Add(new TutorialNavigatorMaster { Code = code, KindState = step });
        var present = new HashSet<string>();
        foreach (var (index, text) in talk.Split('\n').Index())
        {
            var line = LineForm().Match(text) is { Success: true } match ? match.Groups : throw new FormatException($"Nobody says: {text}");
            var (scene, name) = (Codes.Step(code, index + 1), line["name"].Success ? line["name"].Value : Heroes.All[0].Name);
            var hero = Heroes.All.Index().FirstOrDefault(entry => entry.Item.Name == name, (-1, null!)).Index + 1;
            tables.Add(
                new TutorialNavigatorSceneMaster
                {
                    Code = scene,
                    TutorialNavigatorCode = code,
                    NavigatorName = name,
                    NavigatorAssetCode = hero > 0 ? "unit_sd_" + Codes.Unit(hero) : "",
                }
            );
            var move =
                line["leaves"].Success && present.Remove(name) ? TutorialEnum.EffectKind.SLIDE_OUT
                : present.Add(name) ? TutorialEnum.EffectKind.SLIDE_IN
                : TutorialEnum.EffectKind.NONE;
            AddRow(
                TutorialEnum.SceneType.SERIF,
                line["words"].Value,
                hero == 1 ? TutorialEnum.Position.LEFT : TutorialEnum.Position.RIGHT,
                move
            );
            if (line["tips"].Success)
                AddRow(TutorialEnum.SceneType.TIPS, line["tips"].Value, TutorialEnum.Position.CENTER, TutorialEnum.EffectKind.NONE);
            if (line["points"].Success)
                AddRow(TutorialEnum.SceneType.FOCUS, "", TutorialEnum.Position.NONE, TutorialEnum.EffectKind.TAP_FOCUS);

            void AddRow(TutorialEnum.SceneType type, string value, TutorialEnum.Position position, TutorialEnum.EffectKind effect) =>
                tables.Add(
                    new TutorialSceneDataMaster
                    {
                        Code = $"{scene}_{type}".ToLowerInvariant(),
                        TutorialNavigatorSceneCode = scene,
                        SceneType = type,
                        TypeValue = value.Replace('／', '\n'),
                        Position = position,
                        EffectKey = effect,
                    }
                );
        }
    }

    [GeneratedRegex(@"^(?<points>\*)?(\[(?<tips>\w+)\])?((?<name>[^：(]+)(?<leaves>\(Out\))?：)?(?<words>.+)$")]
    private static partial Regex LineForm();

    /// <summary>Players see this quest and prepare for it, but it is never listed, since its period is long over.</summary>
    static void AddQuest(Tables tables)
    {
        const string category = "category_lesson";
        const string group = "quest_group_lesson";
        const string stars = "stars_lesson";
        var days = (-365, -364);
        QuestRows.AddStars(
            tables,
            stars,
            gems: 0,
            (1, 1, "クラゲから星を取り戻す"),
            (2, 0, "だれも戦闘不能にならずにクリアする"),
            (3, 90, "90秒以内にクリアする")
        );
        GroupRows.AddCategory(tables, category, QuestEnum.CATEGORY.Regular, "はじめの一歩", "ハルノたちと、はじめてのクエスト。", "", days);
        GroupRows.AddGroup(tables, group, category, "序章", "はじめの一歩", days: days);
        QuestRows.Add(
            tables,
            new(Quest, group, "星をのんだクラゲ", "おなかが光っているクラゲが、カニを一匹つれている。", $"{Monster} {Companion}", 2)
            {
                Land = Shore,
                StarGroup = stars,
                SkipsPerDay = 0,
                Begin = tables.From(days),
                End = tables.To(days),
            }
        );
    }

    /// <summary>A free draw of ten of what everybody draws, but without the heroes of the first party.</summary>
    static void AddGacha(Tables tables)
    {
        var (step, button) = (Gacha + "_step", GachaContent.ButtonOf(Gacha, 10));
        tables.Add(
            new GachaMaster
            {
                Id = 9999,
                Code = Gacha,
                Name = "はじめてのガチャ",
                Kind = (int)GachaMaster.KIND.Tutorial,
                GachaTabCode = "gacha_tab_heroes",
                BannerAssetName = Gacha + "_banner",
                AssetName = GachaContent.Everybody,
                SubAssetName = Gacha + "_sub",
                DetailButton = true,
                // The gacha screen then opens with it.
                Priority = 9999,
            }
        );
        tables.Add(
            new GachaStepMaster
            {
                Id = 9999,
                Code = step,
                GachaCode = Gacha,
                Count = 1,
            }
        );
        tables.Add(
            new GachaButtonMaster
            {
                Code = button,
                GachaCode = Gacha,
                GachaStepCode = step,
                Comment = "ハルノからのプレゼント！",
                AssetName = "gacha_button_10",
                BuyLimit = 1,
            }
        );
        foreach (var (pool, count) in new[] { (GachaContent.PoolOf(Gacha), 9), (GachaContent.Everybody + "_best", 1) })
            tables.Add(
                new GachaPickMaster
                {
                    Code = $"{button}_{pool}",
                    GachaButtonCode = button,
                    GachaItemGroupCode = pool,
                    Count = count,
                }
            );
    }
}
