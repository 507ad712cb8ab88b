/*
 * Checks what a perk level bar shows at rest and after a gain that is played or skipped. Each test
 * initializes the one shown bar with a unit, a cap and a level table, then compares the joined
 * screen texts. The gain test runs both ways on the same bar, so the second Initialize must also
 * bring back the starting state.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.View;

namespace Tarvo.Client.Tests.Perks;

public sealed class PerkLevelBarTests : GameTest
{
    const int Cap = 5;

    static readonly PerkLevelMaster[] _levels =
    [
        .. Enumerable.Range(1, Cap).Select(static level => new PerkLevelMaster { Level = level, RequiredPoint = level * 50 }),
    ];

    readonly PerkLevelBarView _bar = new PerkLevelBarView().Sized(400, 100);

    public PerkLevelBarTests() => Show(_bar);

    static UnitDTO Unit(int level, int points) => new() { PerkLevel = level, PerkPoint = points };

    string Shown => string.Join(' ', Game.Texts());

    [Fact]
    public void A_new_unit_without_perks_does_not_look_fully_grown()
    {
        // A cap of 1 puts a level 1 unit at its present limit, but the table goes on to level 5,
        // so the text must differ from MAX.
        _bar.Initialize(Unit(1, 0), 1, _levels);
        Assert.Equal("Lv. 1 / 1 いまの上限 あと0", Shown);
    }

    /// <summary>
    /// Level n needs n * 50 points. From level 2 with 50 points, level 4 with 10 is a gain of 50 +
    /// 150 + 10 = 210 and a fill of 10 / 200 = .05. Level 5 with 30 is 50 + 150 + 200 + 30 = 430,
    /// shown as MAX with an empty bar.
    /// </summary>
    [Theory]
    [InlineData(4, 10, "Lv. 4 / 5 +210 あと190", .05f)]
    [InlineData(5, 30, "Lv. 5 / 5 +430 MAX あと0", 0)]
    [InlineData(2, 50, "Lv. 2 / 5 +0 あと50", .5f)]
    public void A_gain_ends_the_same_whether_it_is_watched_or_skipped(int level, int points, string end, float fill)
    {
        _bar.Initialize(Unit(level, points), Cap, _levels, Unit(2, 50));
        Game.Step();
        Assert.Matches(@"^Lv\. 2 / 5 \+\d+ あと50$", Shown);
        Game.Wait(_bar.StartAnimation(CancellationToken.None));
        Game.Run(.5);
        Assert.Equal((end, fill), (Shown, _bar.Fill));

        using var skip = new CancellationTokenSource();
        _bar.Initialize(Unit(level, points), Cap, _levels, Unit(2, 50));
        var running = _bar.StartAnimation(skip.Token);
        Game.Run(.1);
        skip.Cancel();
        _bar.SkipAnimation();
        Game.Wait(running);
        Game.Run(.5);
        Assert.Equal((end, fill), (Shown, _bar.Fill));
    }
}
