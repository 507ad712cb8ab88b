/*
 * Checks which fortune word `LotGrade` gives for a set of prizes. The numbers are positions in
 * `Lotteries.Lots`. The gacha matters too: lot 6 gets no word in the last row, although the row
 * before includes it and has one.
 */
using Tarvo.Data.Master;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class LotGradeTests
{
    [Theory]
    [InlineData(Lotteries.Luck, new[] { 1 }, "小吉")]
    [InlineData(Lotteries.Luck, new[] { 3 }, "中吉")]
    [InlineData(Lotteries.Luck, new[] { 4 }, "大吉")]
    [InlineData("gacha_0012", new[] { 0, 6, 3 }, "特賞！")]
    [InlineData("gacha_0001", new[] { 6 }, null)]
    public void The_best_lot_determines_the_fortune(string gacha, int[] lots, string? word)
    {
        var won = lots.Select(lot => Lotteries.Lots[lot].Prize)
            .Select(prize => new GachaItemRewardMaster { ItemCode = prize.Item, ItemAmount = prize.Amount });
        Assert.Equal(word, LotGrade.Of(gacha, won)?.Word);
    }
}
