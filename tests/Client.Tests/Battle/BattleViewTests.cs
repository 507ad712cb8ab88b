/*
 * Checks single battle views without fighting a battle: gauges, callouts, buff names and the
 * result window. Each test shows a view, gives it made-up data, lets game time pass with Run, Step
 * or Wait, and then reads the visible texts or the places of the elements. What appears depends on
 * how much time has passed, so the durations and the order of the calls are part of each check.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.View.Battle;

namespace Tarvo.Client.Tests.Battle;

public class BattleViewTests : GameTest
{
    /// <summary>
    /// Read anew at each use, so it reflects the labels at that moment and must not be kept across
    /// a Run.
    /// </summary>
    string[] Texts => [.. Game.Texts()];

    /// <summary>
    /// A bar holds 1000 and a started bar counts in full: 2000 fills two, 2001 needs a third. For
    /// the x1 row the label is expected to be missing.
    /// </summary>
    [Theory]
    [InlineData(0, "x1")]
    [InlineData(2000, "x2")]
    [InlineData(2001, "x3")]
    public void A_boss_has_as_many_bars_as_still_hold_life(int hp, string bars)
    {
        var gauge = Show(new UnitHPGaugeView(900, 24, isBoss: true));
        gauge.Initialize(4000, hp, null, 1000, isEnemy: true);
        // The last bar has no number.
        Assert.Equal(bars != "x1", Texts.Contains(bars));
        Assert.Contains($"{hp} / 4000", Texts);
    }

    /// <summary>
    /// From 3500 to 500 the gauge falls from the fourth bar to the last one.
    /// </summary>
    [Fact]
    public void A_hit_through_several_bars_ends_in_the_right_one_and_stops_while_the_battle_is_paused()
    {
        var gauge = Show(new UnitHPGaugeView(900, 24, isBoss: true));
        gauge.Initialize(4000, 3500, null, 1000, isEnemy: true);
        Time.Scale = 0;
        gauge.UpdateHP(500, 4000);
        Game.Run(1);
        // A second of game time passes with the scale at 0, so the gauge must follow the scaled
        // time to stand still here.
        Assert.DoesNotContain("500 / 4000", Texts);
        Time.Scale = 1;
        Game.Run(1);
        Assert.Contains("500 / 4000", Texts);
        // The last bar shows no number, so a leftover x2 would mean that the animation stopped one
        // bar early.
        Assert.DoesNotContain("x2", Texts);
    }

    /// <summary>
    /// Twenty numbers start on the same spot, 20 below the faces, so that the crowding pushes some
    /// of them towards the edge they must not cross.
    /// </summary>
    [Fact]
    public void Numbers_that_make_way_for_each_other_never_go_behind_the_faces()
    {
        const float TopOfFaces = 208;
        var field = Show(new CalloutSpacer());
        field.Place.Stretch();
        var numbers = Enumerable.Range(0, 20).Select(static _ => new Callout(static () => new(default, new(120, 60)))).ToList();
        foreach (var number in numbers)
        {
            field.Put(number);
            number.Place.Pin(0, 0).At(300, TopOfFaces + 20);
        }
        Game.Step(2);

        var areas = numbers.ConvertAll(number => number.AreaIn(field.Place));
        // Two equal areas would mean that a number didn't make way. Partial overlap is accepted.
        Assert.Equal(numbers.Count, areas.Distinct().Count());
        Assert.All(areas, area => Assert.True(area.Min.Y - field.Place.Box.Min.Y >= TopOfFaces));
    }

    [Fact]
    public void A_balloon_stays_with_its_speaker_and_a_number_that_was_there_first_makes_way()
    {
        var field = Show(new CalloutSpacer());
        field.Place.Stretch();
        var number = new Callout(static () => new(new(-40, -20), new(80, 40)));
        field.Put(number);
        // The number gets a frame to itself first, so that it is already in place when the balloon
        // arrives.
        Game.Step();
        var balloon = new FieldBalloon(20, Palette.Paper) { Text = "きらめき斬り" };
        field.Put(balloon);
        Game.Step(2);

        // The balloon is still at its origin, so the number must be the one that moved.
        Assert.Equal(default, balloon.Place.AnchoredPosition);
        Assert.False(number.AreaIn(field.Place).ToDrawing().IntersectsWith(balloon.Get<Callout>()!.AreaIn(field.Place).ToDrawing()));
    }

    /// <summary>
    /// Checked on both sides of the limit: at 4.5 s all three names are there, at 5.5 s none is.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_names_of_new_buffs_can_all_be_read_for_five_seconds(bool hasGauge)
    {
        var names = Show(new StartBuffPositionView { HasGauge = hasGauge });
        string[] buffs = ["攻撃アップ", "いやし", "ガード"];
        foreach (var buff in buffs)
            names.CreateStartBuff(new(new() { Name = buff }));
        Game.Run(4.5);
        var shown = Game.Labels()
            .Where(label => buffs.Contains(label.Text))
            .Select(static label => label.Place.Position.Y)
            .Order()
            .ToArray();
        Assert.Equal(buffs.Length, shown.Length);
        // Sorted by height, three names give two gaps, and each must be at least 28 for the lines
        // not to run into each other.
        Assert.All(shown.Zip(shown.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= 28));
        Game.Run(1);
        Assert.DoesNotContain(Game.Texts(), buffs.Contains);
    }

    [Fact]
    public void A_buff_that_is_given_again_shows_its_name_once()
    {
        var names = Show(new StartBuffPositionView());
        foreach (var buff in (string[])["攻撃アップ", "いやし", "攻撃アップ"])
            names.CreateStartBuff(new(new() { Name = buff }));
        Game.Run(1);
        // Sorted because the order on the screen doesn't matter here. Three calls with two
        // different names must leave two labels.
        Assert.Equal(["いやし", "攻撃アップ"], Texts.Order());
    }

    /// <summary>
    /// The whole test takes 1.2 s, well within the time that a name stays, so a missing name is
    /// hidden and not expired.
    /// </summary>
    [Fact]
    public void The_name_of_a_new_buff_hides_while_a_balloon_covers_it_but_not_behind_a_number()
    {
        var field = Show(new CalloutSpacer());
        field.Place.Stretch();
        var names = new StartBuffPositionView();
        var balloon = new FieldBalloon(20, Palette.Paper, hangsDown: true) { Text = "きらめき斬り" };
        field.Put(names, balloon);
        balloon.Place.At(0, 20);
        names.CreateStartBuff(new(new() { Name = "防護" }));
        Game.Run(.5);
        Assert.Equal(["きらめき斬り"], Texts);

        balloon.Object.Active = false;
        Game.Run(.2);
        // The balloon may only have bounced.
        Assert.Empty(Texts);
        field.Put(new Callout(static () => new(new(-40, -20), new(80, 40))).Named("Number"));
        Game.Run(.5);
        Assert.Equal(["防護"], Texts);
    }

    /// <summary>
    /// Initialize takes the state after the battle and the gain. Level 10 with 50, less 120, is
    /// level 9 with 30 of 100, so 70 are missing at first; at the end 150 of 200 are.
    /// </summary>
    [Fact]
    public void The_rank_rises_with_the_experience_and_a_skip_shows_the_same_end()
    {
        var bar = Show(new BattleResultModalPlayerBarView());
        PlayerLevelStatusMaster[] levels =
        [
            new() { Level = 9, Exp = 100 },
            new() { Level = 10, Exp = 200 },
            new() { Level = 11, Exp = 300 },
        ];
        bar.Initialize(new() { Level = 10, Exp = 50 }, new() { Level = 1, Exp = 120 }, levels);
        Assert.Contains("9", Texts);
        Assert.Contains("あと70", Texts);
        Game.Wait(bar.StartAnimation(default));
        Assert.Contains("10", Texts);
        Assert.Contains("あと150", Texts);

        // Initializing again returns the bar to its start, so the skip has to reach the end by
        // itself, without any time passing.
        bar.Initialize(new() { Level = 10, Exp = 50 }, new() { Level = 1, Exp = 120 }, levels);
        bar.SkipAnimation();
        Assert.Contains("10", Texts);
        Assert.Contains("あと150", Texts);
    }

    /// <summary>
    /// Mission a was complete before the battle and b is new, so one mark shows at once and the
    /// second appears with the animation.
    /// </summary>
    [Fact]
    public void Only_newly_won_stars_light_up_one_by_one_and_all_of_them_unlock_the_skip()
    {
        var missions = Show(new BattleResultModalClearedMissionsView());
        QuestMissionMaster[] rows = [new() { Code = "a", Description = "A" }, new() { Code = "b", Description = "B" }];
        missions.Initialize(new QuestDTO { CompleteMissionCodes = ["a"] }, new() { CompleteMissionCodes = ["a", "b"] }, default, rows);
        Assert.Single(Texts, "達成");
        Game.Wait(missions.StartAnimation(default));
        Game.Step(2);
        Assert.Equal(2, Texts.Count(text => text == "達成"));
        Assert.Contains(Texts, text => text.Contains("スキップ"));
    }
}
