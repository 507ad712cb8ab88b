namespace Tarvo.Server.Content;

/// <summary>Puts the stories on their shelves, and sets when each of them plays.</summary>
sealed class TaleContent : IContent
{
    public const string MainShelf = "story_category_0001";
    public const string EventShelf = "story_category_0002";
    const string UnitShelf = "story_category_0003";

    /// <summary>The mascot, who is neither hero nor monster.</summary>
    public const string Mascot = "story_pukuri";

    public void Fill(Tables tables)
    {
        AddShelf(tables, MainShelf, StoryCategoryMaster.CategoryEnum.MainStory, "メインストーリー", "星の貼り手たち");
        AddShelf(tables, EventShelf, StoryCategoryMaster.CategoryEnum.EventStory, "イベントストーリー", "季節のたより");
        AddShelf(tables, UnitShelf, StoryCategoryMaster.CategoryEnum.UnitStory, "ユニットストーリー", "仲間たちのないしょ話");
        Add(tables, MiniGameStory, EventShelf, "ぷくりとシール合わせ", Tales.MiniGame);
        Add(tables, TowerStory, EventShelf, "星読みの塔", Tales.Tower);
        var market = Fairs.All.First(fair => fair.Code == Fairs.NightMarket);
        // In this order, because they play one after the other if the day's bonus has already come.
        AddLoginStory(tables, "story_login_0002", "夜市からの手紙", Tales.Invitation, LoginMovieMaster.KIND.Before, market.Days);
        AddLoginStory(tables, "story_login_0001", "ぷくりの拾いもの", Tales.Welcome, LoginMovieMaster.KIND.After);
        foreach (var tale in Tales.OfChapters)
            Add(
                tables,
                CodeOf(tale),
                MainShelf,
                tale.Title,
                tale.Script,
                tale.IsQuest ? StoryEnum.CONDITION_KIND.StoryQuest
                    : tale.After ? StoryEnum.CONDITION_KIND.AfterBattle
                    : StoryEnum.CONDITION_KIND.BeforeBattle,
                tale.Quest
            );
        AddReward(tables, DiaryStory, "ぷくりの日記", Tales.Diary);
    }

    /// <summary>The mini game's opening. Clients also play it for a season without one.</summary>
    public const string MiniGameStory = "story_aob_0001_00";
    public const string TowerStory = "story_tower_0001";

    /// <summary>A mission grants it, and the next mission leads to it.</summary>
    public const string DiaryStory = "story_unit_0001";

    public static string CodeOf(Tales.Tale tale) => $"story_main_{tale.Quest}{(tale.After ? "_after" : "")}";

    /// <summary>Adds a story that players can read once they have its item.</summary>
    static void AddReward(Tables tables, string code, string title, string script)
    {
        Add(tables, code, UnitShelf, title, script);
        tables.Add(
            ItemRows.Of(
                Codes.ItemOf(code),
                $"お話「{title}」",
                ItemMaster.ITEM_KIND.Story,
                "もらった人だけが読めるお話。",
                code,
                isShown: false
            )
        );
    }

    /// <summary>Adds a story that each device plays once, before or after the login bonus.</summary>
    static void AddLoginStory(Tables tables, string code, string title, string script, LoginMovieMaster.KIND kind, Days? days = null)
    {
        Add(tables, code, EventShelf, title, script);
        tables.Add(
            new LoginMovieMaster
            {
                Code = code,
                ScenarioCode = code,
                Kind = kind,
                BeginningAtText = tables.From(days),
                EndAtText = tables.To(days),
            }
        );
    }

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

    /// <summary>Adds a story to its shelf. With a condition it plays automatically.</summary>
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
        ScriptReader.AddScenes(tables, code, script);
    }
}
