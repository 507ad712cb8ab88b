/*
 * Turns each entry of Fairs.All into the rows of an event. Fill adds the event, its periods and
 * its bonuses for every fair, then the coin, the opening story, the quests and the monster only
 * where the fair has them. The rows find each other by codes made from the fair's code, so a code
 * must be built the same way wherever it is used. AddContent puts a thing on the event's screen or
 * map, for other content too. Points are added by way of AddQuests, so a fair without stages gets
 * none here.
 */
using Fair = Tarvo.Server.Content.Fairs.Fair;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of everything in <see cref="Fairs"/>: periods, maps, quests, points and bonuses.</summary>
sealed partial class FairContent : IContent
{
    public void Fill(Tables tables)
    {
        foreach (var (index, fair) in Fairs.All.Index())
        {
            AddFair(tables, fair, index);
            AddFriends(tables, fair);
            if (fair.HasCoin)
                AddCoin(tables, fair);
            if (fair.Prologue.Length > 0)
                TaleContent.Add(tables, StoryOf(fair), TaleContent.EventShelf, fair.Name, fair.Prologue);
            if (fair.Stages.Length > 0)
                AddQuests(tables, fair);
            if (fair.Monster > 0)
                AddMonster(tables, fair);
        }
    }

    /// <summary>Adds something to an event's screen or map.</summary>
    /// <param name="name">The words on its sign; empty for no sign.</param>
    public static void AddContent(
        Tables tables,
        string fair,
        Place kind,
        string code,
        string name = "",
        string releasedBy = "",
        string from = "",
        string to = ""
    ) =>
        tables.Add(
            new EventContentsMaster
            {
                Code = $"{fair}_{kind}_{tables.Next<EventContentsMaster>()}".ToLowerInvariant(),
                EventCode = fair,
                ReleaseQuestCode = releasedBy,
                Kind = (int)kind,
                KindCode = code,
                MapObjectName = name.Length == 0 ? "" : $"content_{kind}_{code}".ToLowerInvariant(),
                MapDisplayName = name,
                BeginningAt = from,
                EndAt = to,
            }
        );

    /// <summary>
    /// Empty under the same condition by which Fill skips the story, so that no period names a
    /// story that was not added.
    /// </summary>
    static string StoryOf(Fair fair) => fair.Prologue.Length > 0 ? "story_" + fair.Code : "";

    /// <summary>
    /// Shared by AddBackLane, which makes the group, and AddStagesOfFriends, which extends the
    /// friends' bonus to it.
    /// </summary>
    static string LaneOf(Fair fair) => fair.Code + "_lane";

    static void AddFair(Tables tables, Fair fair, int index)
    {
        // Priority falls along the list: of 10 fairs the first has 10 and the last 1, so moving or
        // adding a fair changes that of others.
        tables.Add(
            new EventMaster
            {
                Code = fair.Code,
                Name = fair.Name,
                Kind = fair.Kind,
                Priority = Fairs.All.Count - index,
                AssetName = fair.Code,
                AggregateAt = tables.To(fair.Days),
                AccessEndAt = tables.To(fair.Days, Fairs.ShownFor),
            }
        );
        // The second period begins at the very time the first ends, and lasts until AccessEndAt,
        // so there is no gap between them. Only the first names the opening story.
        Add(EventSectionMaster.KIND.Challenge, tables.From(fair.Days), tables.To(fair.Days));
        Add(EventSectionMaster.KIND.Display, tables.To(fair.Days), tables.To(fair.Days, Fairs.ShownFor));

        void Add(EventSectionMaster.KIND kind, string from, string to) =>
            tables.Add(
                new EventSectionMaster
                {
                    Code = $"{fair.Code}_{kind}".ToLowerInvariant(),
                    EventCode = fair.Code,
                    Kind = (int)kind,
                    TopAssetName = fair.Code,
                    BGMAssetName = fair.Stages.Length > 0 ? "bgm_081" : "bgm_trial",
                    BeginningAt = from,
                    EndAt = to,
                    StartStoryCode = kind == EventSectionMaster.KIND.Challenge ? StoryOf(fair) : "",
                    TipsCount = 2,
                }
            );
    }

    static void AddMonster(Tables tables, Fair fair)
    {
        // One code joins the enemy group, its only member, the quest extension and the entry on
        // the event, so it must be the same in all of them.
        var code = fair.Code + "_monster";
        tables.Add(new EnemyGroupMaster { Code = code });
        tables.Add(
            new EnemyGroupMemberMaster
            {
                Code = code,
                EnemyGroupCode = code,
                EnemyUnitCode = Codes.Enemy(fair.Monster),
            }
        );
        // Kinds and categories are text that holds the numbers of the enum values. The extension
        // covers hard quests of the main category, and only during the fair.
        tables.Add(
            new ContentsQuestExtendMaster
            {
                Code = code,
                QuestKindsText = $"{(int)QuestEnum.TYPE.Hard}",
                QuestCategoriesText = $"{(int)QuestEnum.CATEGORY.Main}",
                EnemyGroupCode = code,
                ItemCode = Fairs.CoinOf(fair.Code),
                ItemAmount = 10,
                DropRatio = 100,
                BeginningAt = tables.From(fair.Days),
                EndAt = tables.To(fair.Days),
            }
        );
        AddContent(tables, fair.Code, Place.QuestExtension, code);
    }

    static void AddCoin(Tables tables, Fair fair)
    {
        // The asset name is the code without its prefix: item_x gives x. The slice does not check
        // the prefix, so the code must begin with it. The coin expires by CoinDays, not by the
        // days of the fair.
        var coin = Fairs.CoinOf(fair.Code);
        tables.Add(
            new ItemMaster
            {
                Code = coin,
                AssetNameText = coin["item_".Length..],
                Name = fair.CoinName,
                Kind = ItemMaster.ITEM_KIND.EventCoin,
                KindCode = fair.Code,
                IsReverseLookup = fair.Stages.Length > 0,
                Rarity = 2,
                SortOrder = 400,
                ExpiredAtText = tables.To(fair.CoinDays),
                Description = $"「{fair.Name}」のお店で、{(fair.HasShop ? "好きなもの" : "提灯")}と取りかえられる。",
            }
        );
    }

    static void AddPoints(Tables tables, Fair fair, string coin)
    {
        var points = fair.Code + "_points";
        // The coin is the subject of the points, so the steps count coins. The prize at 8000 is
        // the item of the first friend, so a fair with stages must have at least one friend.
        ContestRows.AddPoints(
            tables,
            points,
            ContentsPointMaster.KIND.AccumulatedPoints,
            coin,
            fair.Days,
            (100, (Codes.FreeGem, 50)),
            (300, (Codes.GachaTicket, 1)),
            (600, (Codes.StaminaBread, 2)),
            (1000, (Codes.FreeGem, 150)),
            (2000, (BoxContent.InkBox, 20)),
            (4000, (Codes.GachaTicket, 5)),
            (8000, (Codes.ItemOf(Codes.Unit(fair.Friends[0])), 1))
        );
        ContestRows.AddRepeatingStep(tables, points, 10_000, (Codes.GachaTicket, 1));
        // The two signs show different numbers for one coin: the first is for those gathered in
        // all, the second for those held now.
        AddContent(tables, fair.Code, Place.ContentsPoint, points, "集めた木札");
        AddContent(tables, fair.Code, Place.EventItemCount, coin, "持っている木札");
    }
}
