/*
 * Plays MiniGameRules without a screen and checks dealing, scoring, misses and the effects of head
 * seals. Start builds a running game from a seed; Slot finds a hand that beats the target or fails
 * to, and PlayOn uses it to make one sensible move. The tests then compare the game's properties,
 * its events and the records in Histories. Codes and categories come from Seals, limits and
 * durations from the standard tuning.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Data.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;
using static Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;
using Category = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;
using Kind = Tarvo.Data.Enum.Share.SealEnum.KIND;

namespace Tarvo.Data.Tests;

public sealed class MiniGameRulesTests
{
    static readonly MiniGameTuning _tuning = MiniGameTuning.Standard;

    /// <summary>
    /// Gives seven seals for each of three categories, then the heads asked for. The codes count
    /// down from 6 to 0, so apart from the middle one a code differs from its position.
    /// </summary>
    static IEnumerable<SealMaster> Seals(params Kind[] heads) =>
        [
            .. from category in (Category[])[Angel, Amulet, Devil]
            from number in Enumerable.Range(0, 7)
            select new SealMaster { Code = $"{category}{6 - number}", Category = category },
            .. heads.Select(kind => new SealMaster
            {
                Code = $"Head{kind}",
                Category = Head,
                Kind = kind,
            }),
        ];

    static MiniGameRules Start(uint seed, params Kind[] heads)
    {
        var rules = new MiniGameRules(_tuning, Seals(heads), new MiniGameStartDTO { RandomSeed = seed }.RandomValue, 1000);
        rules.UpdateGameState(GAME_STATE.RUNNING);
        return rules;
    }

    /// <summary>
    /// Gives the first matching position in the hand, or -1 if there is none; callers that need a
    /// miss must make sure that one exists.
    /// </summary>
    static int Slot(MiniGameRules rules, bool hits) =>
        rules.Hands.ToList().FindIndex(seal => MiniGameRules.Beats(seal, rules.TargetSealMaster) == hits);

    static void PlayOn(MiniGameRules rules)
    {
        if (Slot(rules, hits: true) is >= 0 and var slot)
            rules.SetSelectHandIndex(slot);
        else
            rules.Reroll();
    }

    [Fact]
    public void The_first_deal_is_one_of_each_and_reduces_its_draws_unsigned()
    {
        // 4294967295 leaves 3 when divided by 7 and 75 when divided by 90, as the target's two
        // records show. Read as a signed int it would be -1 and give no valid index.
        var rules = new MiniGameRules(_tuning, Seals(), static () => uint.MaxValue, 1000);
        Assert.Equal(["Angel3", "Amulet3", "Devil3", "Devil3"], rules.Hands.Append(rules.TargetSealMaster).Select(seal => seal.Code));
        Assert.Equal(
            [(90, 0), (7, 3), (60, 0), (7, 3), (30, 0), (7, 3), (90, 75), (7, 3)],
            rules.Histories.Select(record => (record.RandomMax, record.RandomIndex))
        );
        Assert.Equal([false, true, false], rules.Hands.Select(seal => MiniGameRules.Beats(seal, rules.TargetSealMaster)));
    }

    [Fact]
    public void A_miss_can_end_the_run()
    {
        var rules = Start(1);
        rules.UpdateDisplayTime(rules.DisplayTime - 2);
        // The miss uses up the time that is left, so this one call also ends the game.
        rules.SetSelectHandIndex(Slot(rules, hits: false));
        Assert.Equal((GAME_STATE.TIME_UP, 0), (rules.GameState, rules.DisplayTime));
        Assert.Equal(
            [("select_hand", 0f), ("game_finish", 2f)],
            rules.Histories.TakeLast(2).Select(record => (record.Type, record.TimeLeft))
        );
    }

    [Fact]
    public void Score_ups_stack_and_run_out_one_by_one()
    {
        var rules = Start(5, Kind.Offense, Kind.Defense);
        while (rules.ScoreUpMagnification < 2)
            PlayOn(rules);
        // The play that brings the score-up already profits from it: 1000 * 2 = 2000.
        var play = rules.Histories.Last(record => record.Type == GameHistory.SelectHand);
        Assert.Equal(2000, play.Score - play.BeforeScore);
        // AdvanceTo takes a point in time, not a span. The later score-ups start at 4 and so
        // outlast the first one by 4.
        rules.AdvanceTo(4);
        while (rules.ScoreUpMagnification < 4 || rules.ShieldCount == 0)
            PlayOn(rules);
        var both = rules.GetScore();
        rules.AdvanceTo(_tuning.ScoreUpEffectTime);
        // The first score-up has ended and takes its 2000 along, while those played at 4 still
        // count. Once they end as well, the plain 1000 is left.
        Assert.Equal(both - 2000, rules.GetScore());
        rules.AdvanceTo(4 + _tuning.ScoreUpEffectTime);
        Assert.Equal(1000, rules.GetScore());

        while (Slot(rules, hits: false) < 0)
            PlayOn(rules);
        var (shields, time) = (rules.ShieldCount, rules.DisplayTime);
        rules.SetSelectHandIndex(Slot(rules, hits: false));
        // With a shield in hand, a miss costs one shield and no time.
        Assert.Equal((shields - 1, time), (rules.ShieldCount, rules.DisplayTime));
    }

    [Fact]
    public void Long_runs_keep_the_rules_of_dealing()
    {
        for (var seed = 1u; seed <= 20; seed++)
        {
            var rules = Start(seed, System.Enum.GetValues<Kind>());
            var (heals, checkedUpTo) = (0, 0);
            rules.HeadPlayed += kind => heals += kind == Kind.Intellect ? 1 : 0;
            rules.HandsUpdated += seal => Assert.True(seal.IsHead || rules.Hands.Append(rules.TargetSealMaster).Count(seal.Equals) == 1);
            rules.Rerolled += () => Assert.Distinct(rules.Hands.Where(seal => !seal.IsHead).Select(seal => seal.Category));
            for (var play = 0; play < 300; play++)
            {
                // Taken before the move, because the move that reaches the limit may still have a
                // healing head in its own records.
                var isUsedUp = heals >= _tuning.DefaultHealTypeHeadPick;
                PlayOn(rules);
                Assert.All(rules.NextHeads, next => Assert.Equal(next.RemainingPickCountUntilHead == 1, next.SealMaster is not null));
                // Looks only at the records added by this move; checkedUpTo marks where they
                // begin.
                Assert.False(isUsedUp && rules.Histories.Skip(checkedUpTo).Any(record => record.Result == "HeadIntellect"));
                checkedUpTo = rules.Histories.Count;
            }

            // Without this, a seed that never reached the limit would pass the check above without
            // testing anything.
            Assert.True(heals >= _tuning.DefaultHealTypeHeadPick);
        }
    }
}
