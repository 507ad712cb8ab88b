/*
 * Adds one weekly contest in a single pass: a category and group, the quest to hit in, a ranking
 * and goals for the damage done there, and the regular content that brings them together. All of
 * it hangs on one code, from which the other codes are built, so a part and the row that lists it
 * must be spelled the same way.
 */
namespace Tarvo.Server.Content;

/// <summary>The damage challenge is always on: a week of hitting, the last day of it for looking at the results.</summary>
sealed class DamageChallengeContent : IContent
{
    /// <summary>
    /// The ranking and the points both name this quest as their subject, so it must be the code
    /// under which the quest is added.
    /// </summary>
    public const string DamageQuest = "quest_damage_0001";

    public void Fill(Tables tables)
    {
        const string code = "damage_0001";
        // A round of one week: open from the start of Monday for six days, so it closes as Sunday
        // begins.
        Days days = new(0, 6, 1);
        GroupRows.AddCategory(
            tables,
            "category_damage",
            QuestEnum.CATEGORY.Regular,
            "ダメチャレ",
            "思いきり打ちこめる相手が、今週も待っている。"
        );
        GroupRows.AddGroup(tables, code, "category_damage", "ダメチャレ", "夜の館長に、一発");
        ContestRows.AddQuest(
            tables,
            DamageQuest,
            code,
            "夜の館長に、一発",
            "「静粛に」。いいえ、今日だけは大きな音で。",
            "32",
            30,
            QuestEnum.TYPE.DamageRanking,
            days
        );
        // Results are counted from day 6, the moment the quest closes, and the content stays open
        // until day 7.
        tables.Add(
            new RegularMaster
            {
                Code = code,
                Name = "ダメチャレ",
                Priority = 1,
                AssetName = code,
                AggregateAt = tables.Day(6),
                AccessEndAt = tables.Day(7),
                Kind = RegularMaster.KIND.DamageChallenge,
            }
        );
        // The two sections meet at day 6, so there is neither a gap nor an overlap. Their codes
        // become damage_0001_challenge and damage_0001_display.
        foreach (var (kind, from, to) in new[] { (RegularSectionMaster.KIND.Challenge, 0, 6), (RegularSectionMaster.KIND.Display, 6, 7) })
            tables.Add(
                new RegularSectionMaster
                {
                    Code = $"{code}_{kind}".ToLowerInvariant(),
                    RegularCode = code,
                    Kind = (int)kind,
                    TopAssetName = code,
                    BGMAssetName = "bgm_boss",
                    BeginningAt = tables.Day(from),
                    EndAt = tables.Day(to),
                    TipsCount = 1,
                }
            );
        // No first prize is given, so the default of 1000 gems applies.
        ContestRows.AddRanking(tables, code + "_ranking", ContentsRankingMaster.KIND.AccumulatedDamage, DamageQuest, days);
        ContestRows.AddPoints(
            tables,
            code + "_points",
            ContentsPointMaster.KIND.AccumulatedDamage,
            DamageQuest,
            days,
            (10_000, (Codes.DamageCoin, 20)),
            (50_000, (Codes.DamageCoin, 50)),
            (200_000, (Codes.FreeGem, 100)),
            (1_000_000, (Codes.DamageCoin, 200)),
            (5_000_000, (Codes.GachaTicket, 5))
        );
        (RegularContentsMaster.KIND Kind, string Code)[] contents =
        [
            (RegularContentsMaster.KIND.Quest, code),
            (RegularContentsMaster.KIND.Ranking, code + "_ranking"),
            (RegularContentsMaster.KIND.ContentsPoint, code + "_points"),
        ];
        // Each kind occurs once in the list, which keeps these codes unique. KindCode must repeat
        // the codes used above for the group, the ranking and the points, or the entry would lead
        // nowhere.
        tables.Add(
            contents.Select(content => new RegularContentsMaster
            {
                Code = $"{code}_{content.Kind}".ToLowerInvariant(),
                RegularCode = code,
                Kind = (int)content.Kind,
                KindCode = content.Code,
            })
        );
    }
}
