/*
 * Turns each talk of Lessons.Talks into a navigator with one scene per line, then adds one quest
 * and one gacha under fixed codes. Fill calls the three helpers, which share nothing but the
 * tables they write to. Rows refer to each other by code: a scene names its navigator, a button
 * its step and its gacha. The gacha borrows pictures and item groups from GachaContent.Everybody,
 * so it depends on those names staying valid.
 */
namespace Tarvo.Server.Content;

/// <summary>Makes what the first steps need of the world: who explains them, the quest they prepare for, and a draw as a present.</summary>
sealed class LessonContent : IContent
{
    /// <summary>Clients know these two by name.</summary>
    public const string Quest = "quest_tutorial_1_0001";
    public const string Gacha = "gacha_9999_0001";

    public void Fill(Tables tables)
    {
        foreach (var (index, talk) in Lessons.Talks.Index())
            AddTalk(tables, index + 1, talk);
        AddQuest(tables);
        AddGacha(tables);
    }

    /// <summary>
    /// One talk becomes one navigator, and its lines become scenes numbered from 1. A leading '*'
    /// marks a line that also gets a focus row: "*Tap here" gives the speech "Tap here" and a
    /// second row whose code ends in _focus.
    /// </summary>
    static void AddTalk(Tables tables, int step, string talk)
    {
        var code = $"lesson_{step:D2}";
        tables.Add(new TutorialNavigatorMaster { Code = code, KindState = step });
        // A line must not be empty, since line[0] below throws on one; so a talk can't have blank
        // lines or a line break at its end.
        foreach (var (index, line) in talk.Split('\n').Index())
        {
            // The speech row reuses the scene's code, and the focus row adds a suffix to it, so
            // that both can be in the same table.
            var scene = Codes.Step(code, index + 1);
            tables.Add(
                new TutorialNavigatorSceneMaster
                {
                    Code = scene,
                    TutorialNavigatorCode = code,
                    NavigatorName = Heroes.All[0].Name,
                    NavigatorAssetCode = "unit_sd_" + Codes.Unit(1),
                }
            );
            tables.Add(
                new TutorialSceneDataMaster
                {
                    Code = scene,
                    TutorialNavigatorSceneCode = scene,
                    SceneType = TutorialEnum.SceneType.SERIF,
                    TypeValue = line.TrimStart('*'),
                    Position = TutorialEnum.Position.LEFT,
                    EffectKey = index == 0 ? TutorialEnum.EffectKind.SLIDE_IN : TutorialEnum.EffectKind.NONE,
                }
            );
            if (line[0] == '*')
                tables.Add(
                    new TutorialSceneDataMaster
                    {
                        Code = scene + "_focus",
                        TutorialNavigatorSceneCode = scene,
                        SceneType = TutorialEnum.SceneType.FOCUS,
                        EffectKey = TutorialEnum.EffectKind.TAP_FOCUS,
                    }
                );
        }
    }

    /// <summary>It is looked at and prepared for, but never listed: its time was over before it began.</summary>
    static void AddQuest(Tables tables)
    {
        const string category = "category_lesson";
        const string group = "quest_group_lesson";
        // A window of one day, a year before the week's start: it moves along with the week and so
        // stays in the past.
        var days = (-365, -364);
        GroupRows.AddCategory(tables, category, QuestEnum.CATEGORY.Regular, "はじめの一歩", "ハルノたちと、はじめてのクエスト。", "", days);
        GroupRows.AddGroup(tables, group, category, "序章", "はじめの一歩", days: days);
        QuestRows.Add(
            tables,
            new(Quest, group, "星をのんだクラゲ", "おなかが光っているクラゲが、一匹いる。", "9 9", 2)
            {
                Land = "shore",
                StarGroup = QuestRows.NoStars,
                Begin = tables.From(days),
                End = tables.To(days),
            }
        );
    }

    /// <summary>Ten from the pool that everybody draws from, for nothing.</summary>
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
                BannerAssetName = GachaContent.Everybody + "_banner",
                AssetName = GachaContent.Everybody,
                SubAssetName = GachaContent.Everybody + "_sub",
                DetailButton = true,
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
        // Nine picks from one group and one from the other make the ten that the button's code and
        // picture speak of, so these counts and the 10 above must change together.
        foreach (var (pool, count) in new[] { ("_pool", 9), ("_best", 1) })
            tables.Add(
                new GachaPickMaster
                {
                    Code = button + pool,
                    GachaButtonCode = button,
                    GachaItemGroupCode = GachaContent.Everybody + pool,
                    Count = count,
                }
            );
    }
}
