/*
 * Registers the battle screen at many moments, along with its dialogs. Most entries go through
 * Add, which makes a new SampleBattle and gives it one action from its moments as Play; the rest
 * set up other parties or another screen themselves. Times are counted from the end of the
 * entrance, so Entrance is added to them. Damages and Changed make the results that the report and
 * the result dialogs show.
 */
using Tarvo.Presenter.Battle;
using Tarvo.Presenter.DirectionBattle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.View.Battle;

sealed class BattleSamples : ISampleSource
{
    /// <summary>Seconds until all fighters are in place.</summary>
    const double Entrance = 1.5;

    public void AddSamples()
    {
        Add("battle", .7, static _ => Task.CompletedTask);
        Add("battle-fight", .75, static battle => battle.Fight());
        Add("battle-melee", 2, static battle => battle.Melee());
        Add("battle-guard", .6, static battle => battle.Guard());
        // The same action as "battle-guard", seen at 4.9 instead of 2.1 seconds.
        Add("battle-new-buffs", 3.4, static battle => battle.Guard());
        Add("battle-abilities", .7, static battle => battle.HoldFace());
        Add("battle-buffs", .4, static battle => battle.ListBuffs());
        Add("battle-tints", 2, static battle => battle.Tint());
        Add("battle-special", 1.1, static battle => battle.Special());
        Add("battle-special-hit", 3.1, static battle => battle.Special());
        Add("battle-boss-text", .7, static battle => battle.Say("BossText"));
        Add("battle-result", 5, static battle => battle.ShowResult(BattleResultDTO.RESULT.won));
        Add("battle-result-lost", 2, static battle => battle.ShowResult(BattleResultDTO.RESULT.lost));
        Add("battle-report", 1.5, static battle => battle.Report());
        // This screen does not come from SampleBattle, so its time is given whole, without
        // Entrance. The tables must be set before the screen is created.
        Samples.Add("battle-staged", 5.8, static () =>
        {
            WholeWorld.World.SetTables();
            return DirectionBattleManager.CreateScreen();
        });
        Samples.Add("battle-repick", Entrance + .6, static () =>
            new SampleBattle(isAllOut: true) { Play = static battle => battle.Repick() }
        );
        Add("battle-start-text", .5, static battle => battle.Say("Start"));
        Add("battle-cheer", 2.2, static battle => battle.Cheer());
        Add("battle-seals", 1, static battle => battle.HoldSeals());
        Add("battle-pause-enemies", .6, static battle => battle.Pause(tab: "敵"));
        Add("battle-pause-seals", .6, static battle => battle.Pause(tab: "シール"));
        Add("battle-pause-buffs", .6, static battle => battle.Explain(TAB.Buff));
        Add("battle-pause-leader", .6, static battle => battle.Explain(TAB.Leader, TAB.Buff));
        Samples.Add("battle-pause", Entrance + .6, static () => new SampleBattle { Absent = [5], Play = static battle => battle.Pause() });
        // The second argument of Range is a count: 4 to 12 are absent and the fighters 0 to 3
        // remain.
        Samples.Add("battle-one-party", Entrance + .7, static () => new SampleBattle { Absent = [.. Enumerable.Range(4, 9)], Enemies = 3 });
        // Leaves the fighters 0 to 4 and 8, so two of the parties have a single member.
        Samples.Add("battle-small-parties", Entrance + .7, static () =>
            new SampleBattle { Absent = [5, 6, 7, 9, 10, 11, 12], Enemies = 3 }
        );
        // Leaves the fighters 0 to 7.
        Samples.Add("battle-two-parties", Entrance + .7, static () => new SampleBattle { Absent = [8, 9, 10, 11, 12], Enemies = 2 });
        Samples.AddDialog(
            "battle-rewards",
            BattleResultRewardItemDialogPresenter.Template,
            new BattleResultRewardItemDialogData { ResponseData = Changed() },
            moment: 22
        );
    }

    /// <summary>
    /// The battle is made inside the function, so each showing starts with a new one.
    /// </summary>
    static void Add(string name, double seconds, Func<SampleBattle, Task> play) =>
        Samples.Add(name, Entrance + seconds, () => new SampleBattle { Play = play });

    /// <summary>
    /// As 5 and 13 share no factor, i * 5 % 13 gives each number from 0 to 12 once, in mixed order.
    /// The values therefore all differ: fighter 0 has 0, fighter 1 has -493,825 and fighter 5 has
    /// the largest damage, -1,185,180.
    /// </summary>
    public static BattleFinishDTO.ReportValue[] Damages() =>
        [
            .. Enumerable
                .Range(0, 13)
                .Select(static i => new BattleFinishDTO.ReportValue { BattleIndex = i, Value = -98_765 * (i * 5 % 13) }),
        ];

    /// <summary>
    /// The codes and the level must match the rows of SampleBattle.SetMasters: missions "m1" and
    /// "m2" are complete, "m3" stays open, and level 42 has a row there.
    /// </summary>
    public static BattleFinishDTO.BattleUpdatePlayerDTOs Changed() =>
        new()
        {
            UserDataDTO = new()
            {
                Player = new() { Level = 42, Exp = 2370 },
                Quests = [new() { QuestCode = "quest", CompleteMissionCodes = ["m1", "m2"] }],
            },
            RewardDTO = new()
            {
                Player = new() { Exp = 320 },
                QuestResults =
                [
                    new()
                    {
                        // The numbers 2, 9 and 16 are seals and the others items, in amounts from
                        // 1,250 to 25,000.
                        Drops =
                        [
                            .. Enumerable
                                .Range(1, 20)
                                .Select(static i => new RewardItem2DTO(
                                    i % 7 == 2
                                        ? new RewardItemPartDTO { Quantity = 1, SealMaster = Example.SealMaster(i) }
                                        : new RewardItemPartDTO { Quantity = i * 1250, ItemMaster = Example.ItemMaster(i) }
                                )
                                {
                                    // Only the first two are first rewards, one item and one seal,
                                    // so both sorts are seen with that mark.
                                    Kind = i < 3 ? RewardItem2DTO.DropKind.FirstReward : RewardItem2DTO.DropKind.Drop,
                                }),
                        ],
                    },
                ],
            },
        };
}
