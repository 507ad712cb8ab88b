using System.Globalization;

namespace Tarvo.Server.Content;

/// <summary>Makes what contests have in common: quests, points with their rewards, and rankings with prizes for each border.</summary>
static class ContestRows
{
    /// <param name="subject">The subject of the points: a quest, an item, an all-out battle or a tournament.</param>
    /// <param name="steps">Prizes for the same points make one step. Every second step is recommended, and so is the last.</param>
    public static void AddPoints(
        Tables tables,
        string code,
        ContentsPointMaster.KIND kind,
        string subject,
        Days? days,
        params (int Points, Prize Prize)[] steps
    )
    {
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
        var goals = steps.GroupBy(step => step.Points, step => step.Prize).ToList();
        foreach (var (index, prizes) in goals.Index())
        {
            var step = $"{code}_at_{prizes.Key}";
            tables.Add(
                new ContentsPointItemMaster
                {
                    Code = step,
                    ContentsPointCode = code,
                    Value = prizes.Key,
                    IsRecommend = (goals.Count - 1 - index) % 2 == 0,
                }
            );
            tables.Add(
                prizes.Select(
                    (prize, place) =>
                        new ContentsPointRewardMaster
                        {
                            Code = Codes.Step(step, place + 1),
                            ContentsPointItemCode = step,
                            ItemCode = prize.Item,
                            ItemAmount = prize.Amount,
                        }
                )
            );
        }
    }

    /// <summary>Adds a step after the last one that repeats whenever the player has earned the points between the two again.</summary>
    public static void AddRepeatingStep(Tables tables, string code, int points, Prize prize)
    {
        var step = code + "_again";
        tables.Add(
            new ContentsPointItemMaster
            {
                Code = step,
                ContentsPointCode = code,
                Value = points,
                IsLoop = "1",
                IsRecommend = true,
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

    /// <summary>Adds a ranking for the honour alone, without borders or prizes.</summary>
    public static void AddRankingWithoutPrizes(Tables tables, string code, ContentsRankingMaster.KIND kind, string subject, Days? days) =>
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

    /// <summary>The prizes are gems and supplies: the most for the first place, and something for everybody.</summary>
    /// <param name="honours">Additional prizes for the best ten, such as a title or a seal.</param>
    public static void AddRanking(
        Tables tables,
        string code,
        ContentsRankingMaster.KIND kind,
        string subject,
        Days? days,
        int firstPrize = 1000,
        IReadOnlyList<Prize>? honours = null
    )
    {
        AddRankingWithoutPrizes(tables, code, kind, subject, days);
        (int Min, int Max, int Percent)[] borders =
        [
            (1, 1, 100),
            (2, 3, 80),
            (4, 10, 60),
            (11, 50, 40),
            (51, 100, 25),
            (101, 200, 15),
            (201, 250, 12),
            (251, 0, 10),
        ];
        foreach (var (min, max, percent) in borders)
        {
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
            List<Prize> prizes = [new(Codes.FreeGem, firstPrize * percent / 100), new(Codes.UnitCoin, firstPrize * percent / 5)];
            // Daily prizes stay small.
            var hasSupplies = kind != ContentsRankingMaster.KIND.MiniGameThreeDaily;
            if (percent >= 25 && hasSupplies)
                prizes.Add(new(Codes.Whetstone, percent / 5));
            if (percent >= 60 && hasSupplies)
                prizes.AddRange([new(Codes.GachaTicket, percent / 20), .. honours ?? []]);
            foreach (var (place, prize) in prizes.Index())
                tables.Add(
                    new ContentsRankingRewardItemMaster
                    {
                        Id = tables.Next<ContentsRankingRewardItemMaster>(),
                        Code = Codes.Step(border, place + 1),
                        RankingBorderCode = border,
                        ItemCode = prize.Item,
                        ItemAmount = prize.Amount,
                    }
                );
        }
    }

    /// <summary>Adds a quest of a contest: free, without stars, and never skipped.</summary>
    public static void AddQuest(Tables tables, Days days, QuestRows.Quest quest) =>
        QuestRows.Add(
            tables,
            quest with
            {
                Order = tables.Next<QuestMaster>(),
                StarGroup = QuestRows.NoStars,
                Cost = (Codes.Stamina, 0),
                SkipsPerDay = 0,
                Begin = tables.From(days),
                End = tables.To(days),
                Rewards = [(Codes.PlayerExp, 50), (Codes.UnitCoin, 500), .. quest.Rewards],
            }
        );
}
