/*
 * Puts signs on a fair's map that lead to its side attractions, for each fair with stages. Fill
 * hands those fairs one by one to AddSigns, which makes the fair's coin ranking and then adds a
 * sign for each part the fair has. Codes and days come from the helpers in Fairs, so a sign and
 * its target stay in step as long as both use them. Signs with no end passed leave it to
 * AddContent.
 */
using Fair = Tarvo.Server.Content.Fairs.Fair;
using Kind = Tarvo.Data.Master.EventMaster.EVENT_TYPE;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>The signs on a fair's map, apart from those of its quests, points and shop.</summary>
sealed class FairSigns : IContent
{
    public void Fill(Tables tables)
    {
        // Tournaments, the all-out battle and the drum contest have no stages, so they get neither
        // signs nor the ranking made in AddSigns.
        foreach (var fair in Fairs.All.Where(fair => fair.Stages.Length > 0))
            AddSigns(tables, fair);
    }

    static void AddSigns(Tables tables, Fair fair)
    {
        var ranking = fair.Code + "_ranking";
        ContestRows.AddRanking(tables, ranking, ContentsRankingMaster.KIND.AccumulatedPoints, Fairs.CoinOf(fair.Code), fair.Days, 500);
        // On the first day there is nothing to compare yet.
        FairContent.AddContent(
            tables,
            fair.Code,
            Place.Ranking,
            ranking,
            "ランキング",
            from: DayOf(tables, fair, 1),
            to: tables.To(fair.Days, Fairs.ShownFor)
        );
        FairContent.AddContent(tables, fair.Code, Place.Buff, CharmContent.StatusOf(fair.Code), "提灯のちから", to: tables.To(fair.Days));
        var page = fair.Code == Fairs.NightMarket ? "mission_event" : MissionPages.OfFair(fair.Code);
        // A missing page is passed over without an error, so a fair without missions has no sign
        // for them.
        if (MissionPages.All.Any(row => row.Code == page))
            FairContent.AddContent(tables, fair.Code, Place.Mission, page, "ミッション", to: tables.To(fair.Days));
        if (fair.Code == Fairs.NightMarket)
            FairContent.AddContent(tables, fair.Code, Place.BattlePass, PassContent.Festival, "絵日記");
        // A lottery belongs to the fair if its first button takes the fair's coin. One whose first
        // button takes no ticket never matches.
        if (Lotteries.All.FirstOrDefault(lottery => lottery.Buttons[0].Ticket?.Item == Fairs.CoinOf(fair.Code)) is { } lots)
            FairContent.AddContent(
                tables,
                fair.Code,
                Place.Gacha,
                lots.Code,
                "福引き",
                Fairs.QuestOf(fair.Code, 1, 1),
                to: tables.To(fair.Days)
            );
        if (fair.Kind != Kind.scenario)
            FairContent.AddContent(tables, fair.Code, Place.MapScenarioReread, fair.Code, "おはなし");
        // Leads to the group of the fair's first stage, such as event_0002_stage_1.
        if (fair.Kind == Kind.adventure)
            FairContent.AddContent(tables, fair.Code, Place.Quest, Fairs.GroupOf(fair.Code, 1), "思い出", to: tables.To(fair.Days));
    }

    /// <summary>The start of a day of the fair; the first day is 0.</summary>
    public static string DayOf(Tables tables, Fair fair, int day) => fair.Days.Begin(tables.Week).AddDays(day).Text();
}
