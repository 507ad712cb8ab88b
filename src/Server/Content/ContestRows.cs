/*
 * Fills the tables for a timed contest: a list of goals with a prize at each, a ranking that pays
 * by rank, and the quest that is played for them. The points and ranking methods write a head row
 * first, then detail rows that point back to it by code, so two contests of the same sort need
 * different codes. Nothing is kept here between calls. Running numbers come from the Tables
 * object, which also turns the given days into the texts for beginning and end.
 */
using System.Globalization;

namespace Tarvo.Server.Content;

/// <summary>Makes what contests have in common: quests, points with their rewards, and rankings with the prizes of each border.</summary>
static class ContestRows
{
    /// <param name="subject">What the points are about: a quest, an item, an all-out battle, a tournament.</param>
    public static void AddPoints(
        Tables tables,
        string code,
        ContentsPointMaster.KIND kind,
        string subject,
        Days? days,
        params (int Points, Prize Prize)[] steps
    )
    {
        // The subject goes into KindCode, and the goals below point to this row by its code. If no
        // steps are given, this row is the only one added.
        tables.Add(
            new ContentsPointMaster
            {
                Code = code,
                Kind = (int)kind,
                KindCode = subject,
                BeginningAt = tables.From(days),
                EndAt = tables.To(days),
            }
        );
        foreach (var (index, (points, prize)) in steps.Index())
        {
            // Steps are numbered from 1. A goal has exactly one prize here, so the goal and its
            // reward can share one code in their two tables.
            var step = Codes.Step(code, index + 1);
            // Only the last step is recommended: of five steps, the one at index 4, which equals 5
            // - 1.
            tables.Add(
                new ContentsPointItemMaster
                {
                    Code = step,
                    ContentsPointCode = code,
                    Value = points,
                    IsRecommend = index == steps.Length - 1,
                }
            );
            tables.Add(
                new ContentsPointRewardMaster
                {
                    Code = step,
                    ContentsPointItemCode = step,
                    ItemCode = prize.Item,
                    ItemAmount = prize.Amount,
                }
            );
        }
    }

    /// <summary>Prizes are gems: the most for the first, something for everybody.</summary>
    public static void AddRanking(
        Tables tables,
        string code,
        ContentsRankingMaster.KIND kind,
        string subject,
        Days? days,
        int firstPrize = 1000
    )
    {
        tables.Add(
            new ContentsRankingMaster
            {
                Id = tables.Next<ContentsRankingMaster>(),
                Code = code,
                Kind = (int)kind,
                KindCode = subject,
                LogoAssetName = "logo_" + code,
                BeginningAt = tables.From(days),
                EndAt = tables.To(days),
            }
        );
        (int Min, int Max, int Percent)[] borders = [(1, 1, 100), (2, 3, 80), (4, 10, 60), (11, 50, 40), (51, 100, 25), (101, 0, 10)];
        // Each border begins one rank after the previous one ends, so no rank is missed or paid
        // twice. Keep that when changing them. The last border has 0 as its maximum, which stands
        // for no lower limit.
        foreach (var (min, max, percent) in borders)
        {
            // The lowest rank, padded to four digits, makes the code unique within the ranking:
            // the third border ends in _0004, the last in _0101.
            var border = string.Create(CultureInfo.InvariantCulture, $"{code}_{min:D4}");
            tables.Add(
                new ContentsRankingBorderMaster
                {
                    Id = tables.Next<ContentsRankingBorderMaster>(),
                    Code = border,
                    ContentsRankingCode = code,
                    RankMin = min,
                    RankMax = max,
                }
            );
            // Multiplying before dividing matters, because percent / 100 in whole numbers would be
            // 0 below 100. A first prize of 1000 gives 1000, 800, 600, 400, 250 and 100 gems.
            // Fractions are dropped, so a first prize under 10 would leave nothing for the last
            // border.
            tables.Add(
                new ContentsRankingRewardItemMaster
                {
                    Id = tables.Next<ContentsRankingRewardItemMaster>(),
                    Code = border,
                    RankingBorderCode = border,
                    ItemCode = Codes.FreeGem,
                    ItemAmount = firstPrize * percent / 100,
                }
            );
        }
    }

    /// <summary>A quest of a contest: free, without stars, never skipped.</summary>
    public static void AddQuest(
        Tables tables,
        string code,
        string group,
        string title,
        string about,
        string waves,
        double level,
        QuestEnum.TYPE type,
        Days days
    ) =>
        QuestRows.Add(
            tables,
            new(code, group, title, about, waves, level)
            {
                Type = type,
                Land = "ember",
                Order = tables.Next<QuestMaster>(),
                ReleasedBy = Chapters.OpensContests,
                StarGroup = QuestRows.NoStars,
                Cost = (Codes.Stamina, 0),
                SkipsPerDay = 0,
                Begin = tables.From(days),
                End = tables.To(days),
                Rewards = [(Codes.PlayerExp, 50), (Codes.UnitCoin, 500)],
            }
        );
}
