/*
 * Turns the pages of MissionPages into rows for categories, panels, missions and rewards. Fill
 * walks the pages in order and writes a category for each, plus a panel if the page is one, and
 * then calls AddMission once for every goal, so that a mission with three goals becomes three
 * mission rows in one group. AddMission builds the row's code, chooses the screen that its guide
 * button opens, and adds the rewards. AddAlbumItems finally adds the items that the album page
 * gives away.
 */
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;
using Go = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;
using Kind = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of the missions that <see cref="MissionPages"/> lists.</summary>
sealed class MissionContent : IContent
{
    public const string PanelGroup = "mission_panel_group_0001";

    public void Fill(Tables tables)
    {
        tables.Add(new MissionPanelGroupMaster { Code = PanelGroup, Name = "しおりの一枚絵" });
        // Counts only panel pages, so that panels are numbered 1, 2, 3 without gaps, whatever
        // other pages stand between them.
        var panels = 0;
        foreach (var (index, page) in MissionPages.All.Index())
        {
            tables.Add(
                new MissionCategoryMaster
                {
                    Code = page.Code,
                    Name = page.Name,
                    Kind = page.Kind,
                    SortOrder = index + 1,
                    ResetType = page.Reset,
                    RequireCategoryCode = page.After,
                    TabAssetName = page.Kind == Category.Seal ? "tab_" + page.Code : "",
                }
            );
            // The panel reuses the page's code and dates, so the panel and its category's missions
            // open and close together.
            if (page.Kind == Category.PanelMission)
                tables.Add(
                    new MissionPanelMaster
                    {
                        Code = page.Code,
                        GroupCode = PanelGroup,
                        DisplayOrder = ++panels,
                        MissionCategoryCode = page.Code,
                        AssetName = page.Code,
                        BeginningAt = tables.From(page.Days),
                        EndAt = tables.To(page.Days),
                    }
                );
            // The number runs through all goals of the page and gives their order. The chain
            // counts groups of missions that appear one after another. Both start again on each
            // page.
            var (number, chain) = (0, 0);
            foreach (var mission in page.Missions)
            {
                // A mission that follows keeps the chain of the one before it. On the page
                // mission_long the ninth mission opens chain 09, and the diary mission after it
                // joins as mission_long_09.
                if (!mission.Follows)
                    chain++;
                foreach (var goal in mission.Goals)
                    AddMission(tables, page, mission, $"{page.Code}_{chain:D2}", ++number, goal);
            }
        }

        AddAlbumItems(tables);
    }

    /// <summary>Players' progress is saved under this code, so it depends on the task, and not on its place on the page.</summary>
    public static string CodeOf(string page, Kind kind, int amount, string of = "", int from = 0) =>
        $"{page}_{kind}_{of}_{from}_{amount}".ToLowerInvariant();

    /// <summary>
    /// Writes one goal as a mission of its own, with the page's dates and its rewards.
    /// </summary>
    static void AddMission(
        Tables tables,
        MissionPages.Page page,
        MissionPages.Mission mission,
        string group,
        int number,
        MissionPages.Goal goal
    )
    {
        // Lower-case text such as mission_beginner_questcount__0_5, where the gap is the empty
        // subject. Rewards and wording aren't part of it and can change freely, but a new amount
        // makes a new code. Two goals on a page with the same kind, subject, level and amount
        // would collide.
        var code = CodeOf(page.Code, mission.Kind, goal.Amount, mission.Of, mission.From);
        // A mission belongs to a fair if its subject is the fair's coin or its category of quests.
        // Otherwise this is null.
        var fair = Fairs
            .All.Select(row => row.Code)
            .FirstOrDefault(row => mission.Of == Fairs.CoinOf(row) || mission.Of == Fairs.CategoryOf(row));
        // The order matters: a fair wins over a chapter, and a chapter over the kind. WayTo runs
        // only in the last case and throws for kinds it doesn't list. QuestCategoryCount is one of
        // those, so it works only with a fair's category as its subject. A new kind needs either a
        // case there or one of the first two ways.
        var (way, place) =
            fair is not null ? (Go.Event, fair)
            : mission.Chapter.Length > 0 ? (Go.MainQuestGroup, mission.Chapter)
            : (WayTo(mission.Kind), PlaceOf(mission));
        // Format puts the amount in place of {0}; texts without it stay as they are. A literal
        // brace in a text would have to be doubled.
        tables.Add(
            new MissionMaster
            {
                Code = code,
                CategoryCode = page.Code,
                SortOrder = number,
                GroupCode = group,
                Name = string.Format(mission.Text, goal.Amount),
                BeginningAtText = tables.From(page.Days),
                EndAtText = tables.To(page.Days),
                GuideActionType = way,
                GuideActionCode = place,
                Kind = mission.Kind,
                KindCode = mission.Of,
                KindValue = mission.From,
                KindAmount = goal.Amount,
            }
        );
        // The main reward comes first and gets the suffix _1, further ones _2 and _3. The weekly
        // mission for 100 enemies thus gives coins, skill notes and whetstones in three rows.
        foreach (var (index, (item, count)) in goal.More.Prepend((goal.Item, goal.Count)).Index())
            tables.Add(
                new MissionRewardItemMaster
                {
                    Code = $"{code}_{index + 1}",
                    MissionCode = code,
                    ItemCode = item,
                    Amount = count,
                }
            );
    }

    /// <summary>The screen on which the player can work on this kind of mission.</summary>
    static Go WayTo(Kind kind) =>
        kind switch
        {
            Kind.EventGacha => Go.Gacha,
            Kind.QuestKind => Go.MainQuestList,
            Kind.TowerBreakThrough => Go.TowerTop,
            Kind.Story => Go.Story,
            Kind.QuestCount or Kind.UseStamina or Kind.BattleCount => Go.QuestTop,
            Kind.UnitLevelUp or Kind.UnitLevel or Kind.UnitAttainmentUp or Kind.UnitEvolutionUp => Go.Unit,
            Kind.SealLevelUp or Kind.SealLevel or Kind.SealLimitBreak or Kind.SealExBreak => Go.Seal,
            Kind.BattleEnemyCount or Kind.BattleSpecialCount or Kind.BattleSealUse or Kind.PlayerLevel => Go.QuestTop,
            Kind.UnitCount or Kind.CollectionBookLevel => Go.Gacha,
            Kind.EditProfile => Go.Profile,
            Kind.AccountLink => Go.AccountLinkage,
            Kind.Immediately or Kind.LoginDay or Kind.Chat or Kind.ClearCount or Kind.EventItem => Go.None,
            _ => throw new NotSupportedException($"Nothing says on which screen players work on missions of the kind {kind}."),
        };

    /// <summary>What to open on that screen. Seals are cheapest in their own bag; other kinds need nothing here.</summary>
    static string PlaceOf(MissionPages.Mission mission) =>
        mission.Kind switch
        {
            Kind.Story => mission.Of,
            Kind.CollectionBookLevel => GachaContent.SealBag,
            _ => "",
        };

    /// <summary>The rewards of album missions, which make every unit a little better.</summary>
    static void AddAlbumItems(Tables tables)
    {
        // The codes must be the ones that the goals of the album page name as rewards, or those
        // rewards would point to no item.
        Add(MissionPages.MoreHp, "HP", ItemMaster.ITEM_KIND.CollectionHp);
        Add(MissionPages.MoreOffense, "攻撃力", ItemMaster.ITEM_KIND.CollectionOffense);
        Add(MissionPages.MoreIntellect, "回復力", ItemMaster.ITEM_KIND.CollectionIntellect);
        Add(MissionPages.MoreCritical, "会心率", ItemMaster.ITEM_KIND.CollectionCriticalRatio);
        Add(MissionPages.MoreCriticalDamage, "会心倍率", ItemMaster.ITEM_KIND.CollectionCriticalDamageRatio);

        // The status serves both as the item's name and inside its description.
        void Add(string code, string status, ItemMaster.ITEM_KIND kind) =>
            tables.Add(ItemRows.Of(code, status, kind, $"すべてのユニットの{status}が上がる。", isShown: false));
    }
}
