/*
 * Checks the rounding and the power formula of StatusCalculator against figures worked out by
 * hand. Numbers travel as strings, because an attribute cannot hold a decimal and a double would
 * lose digits.
 */
using System.Globalization;

namespace Tarvo.Data.Tests;

public class StatusCalculatorTests
{
    /// <summary>
    /// Rounding goes towards positive infinity, so -1.2345 becomes -1.234. Text is compared because
    /// 2.5 and 2.500 are equal as decimals.
    /// </summary>
    [Theory]
    [InlineData("1.0001", "1.001")]
    [InlineData("2.5", "2.500")]
    [InlineData("-1.2345", "-1.234")]
    [InlineData("7710.0001", "7710.001")]
    public void Rounding_goes_up_to_three_places(string value, string rounded) =>
        Assert.Equal(rounded, Text(StatusCalculator.RoundUpTo4SigFig(Number(value))));

    // Stats in the order HP, SP, offense, defence, intellect, agility, critical chance, critical damage.
    [Theory]
    [InlineData("1000 100 200 500 100 100 100 500", "1000", "400", "500", "0.7", 1750)]
    [InlineData("1000 100 200 900 100 250 1000 500", "5000", "400", "500", "4", 7400)]
    [InlineData("1000 0 0 333 0 0 0 0", "749.62518740629685157421289355", "0", "0", "0.445", 750)]
    // (0.45 * 1.5 + 0.55) / 1.35 = 0.9074…; 7710 * 0.908 = 7000.68 joins the sum as it is.
    [InlineData("1 0 7110 0 200 120 450 500", "0.5", "0", "7710", "0.908", 7002)]
    public void The_power_matches_figures_calculated_by_hand(
        string stats,
        string endurance,
        string special,
        string status,
        string critical,
        int total
    )
    {
        var s = stats.Split(' ').Select(Number).ToArray();

        // The rows fit endurance = HP * 500 / (1000 - defence), special = SP * 4 and status =
        // offense + 3 * intellect. CriticalPower takes agility last, out of the order of the
        // stats.
        var terms = (
            Endurance: StatusCalculator.Endurance(s[0], s[3]),
            Special: StatusCalculator.SpecialPoint(s[1]),
            Status: StatusCalculator.StatusPower(s[2], s[4]),
            Critical: StatusCalculator.CriticalPower(s[6], s[7], s[5])
        );

        Assert.Equal((Number(endurance), Number(special), Number(status), Number(critical)), terms);
        // In the first row 1000 + 400 + 500 * 0.7 = 1750; a fraction in the sum is rounded up, as
        // 749.6… becomes 750.
        Assert.Equal(total, StatusCalculator.TotalPower(terms.Endurance, terms.Special, terms.Status, terms.Critical));
    }

    static decimal Number(string text) => decimal.Parse(text, CultureInfo.InvariantCulture);

    static string Text(decimal value) => value.ToString(CultureInfo.InvariantCulture);
}
