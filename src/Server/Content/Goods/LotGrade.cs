using Tarvo.Art;

namespace Tarvo.Server.Content;

/// <summary>How lucky a draw of lots was. The plate and the show that clients display are named after it.</summary>
/// <param name="FirstLot">The smallest of <see cref="Lotteries.Lots"/> that earns it.</param>
sealed record LotGrade(string Label, string Word, Rarity Rarity, int FirstLot)
{
    static readonly LotGrade[] _fortunes = Series("fortune", "小吉", "中吉", "大吉", "超大吉！");
    static readonly LotGrade[] _raffle = Series("raffle", "参加賞", "2等", "1等", "特賞！");

    public static IEnumerable<LotGrade> All => _fortunes.Concat(_raffle);

    /// <summary>The grade of the best lot; null if the gacha isn't one of lots.</summary>
    public static LotGrade? Of(string gachaCode, IEnumerable<ItemAmountMaster> won)
    {
        if (!Lotteries.All.Any(lottery => lottery.Code == gachaCode && lottery.Pool == Lotteries.Pool.Luck))
            return null;
        var best = Lotteries
            .Lots.ToList()
            .FindLastIndex(lot => won.Any(row => row.ItemCode == lot.Prize.Item && row.ItemAmount == lot.Prize.Amount));
        return (gachaCode == Lotteries.Luck ? _fortunes : _raffle).Last(grade => grade.FirstLot <= Math.Max(0, best));
    }

    static LotGrade[] Series(string name, params string[] words) =>
        [
            .. words
                .Zip([Rarity.R, Rarity.SR, Rarity.SSR, Rarity.UR])
                .Select((pair, step) => new LotGrade($"gacha_{name}_{step + 1}", pair.First, pair.Second, 2 * step)),
        ];
}
