/*
 * Holds the login bonuses as a static list and turns them into table rows. Fill first writes one
 * row for each condition, then for every bonus a master row, and for each of its gifts a schedule
 * row with a reward row. Rows are tied together only by codes, so a bonus, its days and its
 * condition must build the same code wherever they are mentioned. HostOf reads the same list, and
 * so names the same hero and place as the rows.
 */
using Condition = Tarvo.Data.Enum.LoginBonusEnum.CONDITION;

namespace Tarvo.Server.Content;

/// <summary>Presents for logging in.</summary>
sealed class LoginBonusContent : IContent
{
    /// <summary>
    /// The code also becomes the bonus's AssetName, so changing it changes which asset the row asks
    /// for.
    /// </summary>
    public const string Weekly = "login_bonus_0001";
    public const string Welcome = "login_bonus_0002";

    /// <param name="Host">The number of the hero who hands over the presents, and is alone in the picture.</param>
    /// <param name="Land">The place in the picture.</param>
    /// <param name="Repeats">Whether it starts again after the last gift.</param>
    /// <param name="Days">When players can collect it; null for always.</param>
    sealed record Bonus(
        string Code,
        string Name,
        int Host,
        string Land,
        string Comment,
        bool Repeats,
        Condition For,
        Days? Days,
        (string Item, int Amount)[] Gifts
    );

    /// <summary>
    /// The order sets the priority, from 1 for the welcome bonus to 3 for the star festival. Each
    /// gift is one day, so the first two last seven days and the third five. An item may come back
    /// on a later day, as gems do on days 1 and 5 of the first, because rows are keyed by day and
    /// not by item.
    /// </summary>
    static readonly Bonus[] _bonuses =
    [
        new(
            Welcome,
            "ようこそログインボーナス",
            1,
            "shore",
            "来てくれて、ありがとう！",
            false,
            Condition.NEW_USER,
            null,
            [
                (Codes.FreeGem, 300),
                (Codes.GachaTicket, 1),
                (Codes.UnitCoin, 2000),
                (Codes.StaminaBread, 3),
                (Codes.FreeGem, 300),
                (Codes.SkillNote, 20),
                (Codes.GachaTicket, 10),
            ]
        ),
        new(
            Weekly,
            "灯台日和",
            2,
            "cape dusk lighthouse",
            "今日も、灯りがついているよ。",
            true,
            Condition.NONE,
            null,
            [
                (Codes.UnitCoin, 500),
                (Codes.FreeGem, 20),
                (Codes.SealCoin, 500),
                (Codes.StaminaBread, 1),
                (Codes.SkillNote, 5),
                (Codes.Whetstone, 10),
                (Codes.FreeGem, 100),
            ]
        ),
        new(
            "login_bonus_0003",
            "星まつりログインボーナス",
            4,
            "market lanterns starfall",
            "空からひとつぶずつ、とれたてだよ！",
            false,
            Condition.NONE,
            (0, 14),
            [
                (Codes.FreeGem, 50),
                (DefineValue.SHINE_STAR, 5),
                (Codes.ItemOf(Codes.Seal(26)), 1),
                (DefineValue.SHINE_STAR, 10),
                (Codes.FreeGem, 100),
            ]
        ),
    ];

    /// <returns>The code of the hero who hands over the presents, and the place.</returns>
    public static (string Hero, string Land) HostOf(string code)
    {
        // Single throws if no bonus has the code, and also if two share it, so codes in the list
        // must be unique.
        var bonus = _bonuses.Single(bonus => bonus.Code == code);
        return (Codes.Unit(bonus.Host), bonus.Land);
    }

    public void Fill(Tables tables)
    {
        // A bonus refers to its condition by code. A bonus that uses another condition needs that
        // condition added here, or its ConditionCode matches no row.
        foreach (var condition in new[] { Condition.NONE, Condition.NEW_USER })
            tables.Add(new LoginBonusConditionMaster { Code = CodeOf(condition), Kind = condition });
        foreach (var (index, bonus) in _bonuses.Index())
        {
            // Host counts from 1 while the list of heroes counts from 0, so host 4 is read from
            // index 3.
            tables.Add(
                new LoginBonusMaster
                {
                    Code = bonus.Code,
                    Name = bonus.Name,
                    Priority = index + 1,
                    Repeat = bonus.Repeats ? "1" : "",
                    AssetName = bonus.Code,
                    NaviName = Heroes.All[bonus.Host - 1].Name,
                    NaviComment = bonus.Comment,
                    BeginningAtText = tables.From(bonus.Days),
                    EndAtText = tables.To(bonus.Days),
                    ConditionCode = CodeOf(bonus.For),
                }
            );
            foreach (var (day, (item, amount)) in bonus.Gifts.Index())
            {
                // Index counts from 0 and days from 1, so the first gift belongs to day 1.
                var code = Codes.Step(bonus.Code, day + 1);
                tables.Add(
                    new LoginBonusScheduleMaster
                    {
                        Code = code,
                        LoginBonusCode = bonus.Code,
                        Day = day + 1,
                    }
                );
                // A day has a single gift, so the reward can share the code of its schedule row.
                tables.Add(
                    new LoginBonusRewardItemMaster
                    {
                        Code = code,
                        LoginBonusScheduleCode = code,
                        ItemCode = item,
                        ItemAmount = amount,
                    }
                );
            }
        }
    }

    /// <summary>
    /// Uses the enum's number, so the condition rows and the bonuses agree as long as both call
    /// this.
    /// </summary>
    static string CodeOf(Condition condition) => $"login_bonus_for_{(int)condition}";
}
