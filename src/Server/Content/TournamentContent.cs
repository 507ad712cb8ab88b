/*
 * Builds the tournament of a fair: its category and group, a quest for each of five rounds, the
 * table that puts these in order, and the boosts for enemies. Ranking and points follow, and
 * FairContent.AddContent ties the parts to the fair. The rows find each other by code alone,
 * mostly the Tournament constant, so a code changed in one place must change in the others.
 */
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>The tournament: five teams in turn, who come back stronger after each lap.</summary>
sealed class TournamentContent : IContent
{
    public const string Tournament = "tournament_0001";

    public void Fill(Tables tables)
    {
        (string Name, string About, string Waves)[] rounds =
        [
            ("先鋒　にじみ組", "「いざ、にじまん！」", "12 12 12"),
            ("次鋒　はさみ組", "「切っても切れない仲です」", "7 31 7"),
            ("中堅　ふくろう組", "「まず、試合の歴史から」", "8 20 32"),
            ("副将　金庫", "「負けたら、鍵をかけて泣く」", "18 30"),
            ("大将　どんとこい岩", "「よし、もっと来い」", "38"),
        ];
        const string group = "tournament_group";
        var days = Fairs.DaysOf(Fairs.Tournament);
        var category = Fairs.CategoryOf(Fairs.Tournament);
        // The category lasts longer than the quests by Fairs.ShownFor, while quests, ranking and
        // points get the plain days.
        GroupRows.AddCategory(
            tables,
            category,
            QuestEnum.CATEGORY.Tournament,
            "勝ちぬき道場",
            "どこまで勝ちぬけるかな。",
            "",
            days with
            {
                To = days.To + Fairs.ShownFor,
            }
        );
        GroupRows.AddGroup(tables, group, category, "道場", "ひよこ騎士団 勝ちぬき道場");
        // One code serves as asset name and as both group codes; the round and boost rows below
        // repeat it as their GroupCode.
        tables.Add(
            new TournamentMaster
            {
                Code = Tournament,
                AssetName = Tournament,
                TournamentQuestTableGroupCode = Tournament,
                TournamentEnemyLevelBoostGroupCode = Tournament,
            }
        );
        // The last number for a quest grows with the round: 5, 7, 9, 11, 13.
        foreach (var (index, (name, about, waves)) in rounds.Index())
        {
            var code = $"quest_{Tournament}_{index + 1}";
            ContestRows.AddQuest(
                tables,
                days,
                new(code, group, name, about, waves, 5 + 2 * index)
                {
                    Type = QuestEnum.TYPE.Tournament,
                    Land = Fairs.LandOf(Fairs.Tournament),
                    Rewards = [(Fairs.CoinOf(Fairs.Tournament), 30)],
                }
            );
            // The figure of a round is the last number in its waves: "18 30" gives enemy 30, and
            // "7 31 7" gives 7. The text must end in a number without a space after it, or
            // int.Parse throws. The row shares its code with the quest.
            tables.Add(
                new TournamentQuestTableMaster
                {
                    Code = code,
                    GroupCode = Tournament,
                    QuestCode = code,
                    Index = index + 1,
                    SDName =
                        $"enemy_sd_{Codes.Enemy(int.Parse(waves.Split(' ')[^1], System.Globalization.CultureInfo.InvariantCulture))}_Control",
                }
            );
        }

        // Each step spans five levels, as many as there are rounds: FromLevel is 1, 6, 11 and so
        // on up to 96. From the first step to the last, health rises from 1 to 10.5 times and
        // offense from 1 to 7.65 times.
        for (var step = 0; step < 20; step++)
            tables.Add(
                new TournamentEnemyLevelBoostMaster
                {
                    Code = Codes.Step(Tournament, step + 1),
                    GroupCode = Tournament,
                    FromLevel = 5 * step + 1,
                    HpBoostRatio = 1 + 0.5f * step,
                    OffenseBoostRatio = 1 + 0.35f * step,
                }
            );
        FairContent.AddContent(tables, Fairs.Tournament, Place.Tournament, Tournament);
        FairContent.AddContent(tables, Fairs.Tournament, Place.Buff, CharmContent.StatusOf(Fairs.Tournament));
        FairContent.AddContent(tables, Fairs.Tournament, Place.Mission, Errands.OfFair(Fairs.Tournament));
        ContestRows.AddRanking(tables, Tournament + "_ranking", ContentsRankingMaster.KIND.Tournament, Tournament, days);
        ContestRows.AddPoints(
            tables,
            Tournament + "_points",
            ContentsPointMaster.KIND.Tournament,
            Tournament,
            days,
            (1, (Fairs.CoinOf(Fairs.Tournament), 100)),
            (3, (Codes.FreeGem, 50)),
            (5, (Codes.GachaTicket, 1)),
            (10, (Codes.FreeGem, 150)),
            (20, (Codes.StaminaBread, 5)),
            (40, (Codes.GachaTicket, 5))
        );
        // Both codes must equal those given to AddRanking and AddPoints above.
        FairContent.AddContent(tables, Fairs.Tournament, Place.Ranking, Tournament + "_ranking");
        FairContent.AddContent(tables, Fairs.Tournament, Place.ContentsPoint, Tournament + "_points");
    }
}
