/*
 * Checks the sums behind quest skips and the star gauge by calling static methods directly, with
 * no server or running game.
 */
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Client.Tests.Quests;

public sealed class QuestCountTests
{
    /// <summary>
    /// A limit of 0 doesn't count: 10, 3, 5, 1 gives min(10 - 3, 5 - 1) = 4, but in 0, 0, 3, 1 just
    /// the tries matter, 3 - 1 = 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0)] // nothing is limited
    [InlineData(10, 3, 0, 0, 7)]
    [InlineData(10, 10, 0, 0, 0)]
    [InlineData(0, 0, 3, 1, 2)]
    [InlineData(10, 3, 5, 1, 4)]
    [InlineData(3, 2, 5, 1, 1)]
    public void The_lower_limit_decides_how_many_skips_are_left_today(int skippable, int skipped, int tries, int tried, int left) =>
        Assert.Equal(
            left,
            SkipConfigDialogPresenter.RemainingNum(
                new()
                {
                    SkippableCount = skippable,
                    TryLimitKind = QuestEnum.LIMIT_KIND.Daily,
                    TryLimitCount = tries,
                },
                new() { DailySkipCount = skipped, DailyClearCount = tried }
            )
        );

    /// <summary>
    /// 120 / 6 = 20 skips are affordable; left 10 lowers that to 10, while left 0 sets no limit.
    /// </summary>
    [Theory]
    [InlineData(120, 6, 10, 30, 10)]
    [InlineData(120, 6, 0, 30, 20)]
    [InlineData(1000, 6, 0, 30, 30)]
    [InlineData(5, 6, 10, 30, 0)]
    public void Stamina_and_limits_decide_how_many_skips_are_possible_at_once(int owned, int cost, int left, int cap, int most) =>
        Assert.Equal(most, SkipConfigDialogPresenter.GetSkipMaxNum(owned, cost, left, cap));

    /// <summary>
    /// The last box spreads 10 + 2 stars over 10 units, so 26 stars give 20 + 6 / 12 * 10 = 25.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(20, 20)]
    [InlineData(26, 25)] // halfway through the last, longer step
    [InlineData(32, 30)]
    public void The_last_box_takes_the_stars_that_are_left_over(int stars, float value) =>
        Assert.Equal(value, ScentBoxView.SliderValue(stars, step: 10, remainder: 2, boxes: 3));
}
