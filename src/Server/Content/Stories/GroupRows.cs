namespace Tarvo.Server.Content;

/// <summary>Makes the categories of the quest screen, and the groups in which quests are listed or mapped together.</summary>
static class GroupRows
{
    /// <summary>When memories and returning bosses are open: always, except for an hour and a half every fourth Monday.</summary>
    public static readonly Days Shelved = (14 + 1 / 16d, 42);

    public static void AddCategory(
        Tables tables,
        string code,
        QuestEnum.CATEGORY kind,
        string title,
        string about,
        string releasedBy = "",
        Days? days = null
    ) =>
        tables.Add(
            new QuestCategoryMaster
            {
                ID = tables.Next<QuestCategoryMaster>(),
                Code = code,
                Category = kind,
                Title = title,
                Description = about,
                ReleaseQuestCode = releasedBy,
                AssetName = code["category_".Length..],
                BeginningAtText = tables.From(days),
                EndAtText = tables.To(days),
            }
        );

    public static void AddGroup(
        Tables tables,
        string code,
        string category,
        string chapter,
        string title,
        int order = 1,
        string releasedBy = "",
        Days? days = null,
        bool isList = false
    ) =>
        tables.Add(
            new QuestGroupMaster
            {
                IsExcludeGroupList = isList,
                ID = tables.Next<QuestGroupMaster>(),
                Code = code,
                CategoryCode = category,
                ChapterTitle = chapter,
                Title = title,
                SortOrder = order,
                ReleaseQuestCode = releasedBy,
                AssetName = code,
                MapAssetName = "map_" + code,
                MapBgmName = "bgm_016",
                BeginningAtText = tables.From(days),
                EndAtText = tables.To(days),
            }
        );
}
