/*
 * Tests single battle rules by building a tiny battle, letting chosen fighters act and reading the
 * messages that the fight tells. Hero, Monster and Plan build the sides, and Begin starts the
 * fight with the fighters held back by a huge wait. Act then gives one fighter a turn, Finale uses
 * a hero's finale without advancing time, and Until advances the fight until a condition holds.
 * These three collect messages in _told, which Told filters by type. Tests also set life, waits or
 * announcements directly to reach a situation quickly, and this has to happen after Begin.
 */
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Tests;

/// <summary>The rules of a battle, each in a small battle of its own.</summary>
public sealed class FightTests : IDisposable
{
    const string Veil = "enemy_0016_trick";
    const string Vault = "enemy_0030_trick";
    const string Mirror = "enemy_0026_trick";
    const string Fine = "enemy_0032_trick";

    readonly ServiceProvider _services;
    readonly GameWorld _world;
    /// <summary>
    /// Grows over the whole test, so a count or Single covers everything since the start and not
    /// only the last turn.
    /// </summary>
    readonly List<(string Type, JsonElement Info)> _told = [];
    Fight _fight = null!;

    /// <summary>
    /// xUnit makes a new instance for each test case, so no battle or message carries over to
    /// another.
    /// </summary>
    public FightTests() => (_services, _world) = TestWorld.Create();

    public void Dispose() => _services.Dispose();

    [Fact]
    public void A_boss_uses_its_abilities_in_turn_and_announces_the_strongest()
    {
        // With several abilities the boss starts with a wait of 0 and goes on by itself, while the
        // hero stays held back.
        Begin(Monster("enemy_0038_attack", "enemy_0038_trick", "enemy_0038_trick2"), Hero(0));

        Until(() => Told("ability").Count() == 6);

        // The third part of a code names the ability, so a code that begins with enemy_0038_trick2
        // gives "trick2". Stances are mixed in to show that one comes right before each trick2.
        Assert.Equal(
            ["attack", "trick", "stance", "trick2", "attack", "trick", "stance", "trick2"],
            _told
                .Where(told => told.Type is "ability" or "prepare_stance")
                .Select(told => told.Type == "ability" ? told.Info.GetProperty("ability_code").GetString()!.Split('_')[2] : "stance")
        );
        Assert.Equal(2, _fight.Monsters.Single().Under(Does.StackBuff)!.Stacks);
    }

    [Fact]
    public void A_guard_breaks_at_its_last_hit_and_then_protects_no_more()
    {
        var (boss, hero) = (Monster(Veil), Hero(0, "unit_0001_strike"));
        Begin(boss, hero);
        Act(boss);
        // Read before the blows, because the guard is gone after the last of them.
        var hits = boss.Under(Does.Skin)!.Holds;

        // Strikes once more than the guard holds. Damage is told as a negative number, hence the
        // minus sign.
        var damage = Enumerable
            .Range(0, hits + 1)
            .Select(_ => -Act(hero).GetProperty("targets")[0].GetProperty("effect_infos")[0].GetProperty("hp_value")[0].GetInt32())
            .ToList();

        // Guarded blows do about 45 damage and the one after the guard about 100; the ranges leave
        // room for random variation.
        Assert.All(damage[..^1], guarded => Assert.InRange(guarded, 42, 48));
        Assert.InRange(damage[^1], 95, 105);
        Assert.Empty(boss.Spells);
        Assert.Single(Told("buff_notify"), buff => buff.GetProperty("effect_status").GetInt32() == 2);
    }

    [Theory]
    [InlineData("unit_0001_strike")]
    [InlineData("unit_0006_art")] // pierces
    public void A_guard_takes_as_much_damage_as_it_reports(string blow)
    {
        var (boss, hero, before) = (Monster(Vault), Hero(0, blow), 0L);
        Begin(boss, hero);
        Act(boss);
        var told = Told("buff_notify").First().GetProperty("cancel_remaining_value").GetInt32();
        // Stronger blows use up the guard in fewer turns. The guard is already up and its value
        // has been read.
        hero.Offense = 1000;

        while (boss.Under(Does.Skin) != null)
        {
            // Ends up as the damage taken before the breaking blow. The told value must lie above
            // it and at most at the total after that blow: if 5000 is told, 4800 before and 5300
            // after would pass.
            before = boss.DamageTaken;
            Act(hero);
        }

        Assert.InRange(told, before + 1, boss.DamageTaken);
    }

    [Fact]
    public void Of_two_guards_the_one_that_takes_more_stays()
    {
        var hero = Hero(0, "unit_0033_art");
        hero.Techniques.Insert(0, Ability("unit_0033_strike"));
        var small = _world.Rows<SealMaster>().Select(seal => Ability(seal.Code + "_power")).First(IsGuard);
        Begin(Plan(Monster(), [hero], new BattlePlan.Charm(1, 0, Codes.Seal(1), 1, small)));
        // The fighters are held back, so this first guard comes from the seal.
        Until(() => hero.Under(Does.Skin) != null);

        Act(hero);
        // The seal's second use offers the smaller guard again. So the test covers both orders:
        // the larger guard replaces the smaller, and the smaller does not replace the larger.
        Until(() => _fight.Outcome.SealUses == 2);

        Assert.Equal(hero.Techniques[1].Code, hero.Spells.Single().Source.Code);

        // The pattern accepts only powers with exactly one effect, so nothing else from the seal
        // can end up among the hero's spells.
        static bool IsGuard(Technique power) => power.Effects is [{ Kind: (int)Does.Skin }];
    }

    [Theory]
    [InlineData("unit_0001_strike", true)]
    [InlineData("unit_0006_art", false)]
    public void A_mirror_reflects_all_but_piercing_blows(string blow, bool isThrownBack)
    {
        var (boss, hero) = (Monster(Mirror), Hero(0, blow));
        Begin(boss, hero);
        Act(boss);

        Act(hero);

        // The division drops the fraction: a blow of 97 throws back 97 * 35 / 100 = 33.
        Assert.Equal(isThrownBack ? (boss.MaxHp - boss.Hp) * 35 / 100 : 0, hero.MaxHp - hero.Hp);
        Assert.Equal(isThrownBack, Told("reflection").Any());
    }

    [Fact]
    public void A_reflected_blow_can_end_the_battle()
    {
        var (boss, hero) = (Monster("enemy_0001_attack"), Hero(0, "unit_0007_art"));
        Begin(boss, hero);
        Act(hero);
        boss.Hp = 1;

        Act(boss);
        // Until tests its condition first, so this passes even if the fight already ended during
        // the boss's turn.
        Until(() => _fight.IsOver);

        Assert.True(Told("reflection").Single().GetProperty("final_attack").GetBoolean());
        Assert.True(_fight.Outcome.IsWon);
    }

    [Theory]
    [InlineData(false, BattleResultDTO.RESULT.lost)]
    [InlineData(true, BattleResultDTO.RESULT.won)]
    public void A_player_who_leaves_after_the_last_blow_gets_its_result(bool countsDamage, BattleResultDTO.RESULT result)
    {
        var (boss, hero) = (Monster("enemy_0001_attack"), Hero(0));
        var plan = Plan(boss, [hero]);
        plan.CountsDamage = countsDamage;
        Begin(plan);
        hero.Hp = 1;
        Act(boss);

        // Comes right after the blow that fells the only hero. The result must be that of the
        // fallen party, which counts as won when the battle counts damage.
        _fight.Surrender();

        Assert.Equal(result, _fight.Outcome.Result);
    }

    [Fact]
    public void The_report_credits_reflected_damage_only_as_far_as_it_was_taken()
    {
        var (boss, hero) = (Monster("enemy_0027_trick4"), Hero(0, "unit_0009_art"));
        Begin(boss, hero);
        Act(hero);
        Act(boss);
        // Added only now, so that the boss had no choice but trick4 in its first turn.
        boss.Techniques.Add(Ability("enemy_0038_trick2"));
        // Life that is set directly does not count as damage. The boss falls from 10 to 1, so
        // damage and credit must both be 9, however hard the reflected blow was.
        boss.Hp = 10;

        Act(boss);

        Assert.Equal(1, boss.Hp);
        Assert.Equal(9, _fight.Outcome.Damage);
        Assert.Equal(9, _fight.Outcome.Report.Give.Sum(given => given.Value));
    }

    [Fact]
    public void The_report_credits_poison_to_the_unit_that_caused_it()
    {
        var (boss, hero) = (Monster("enemy_0001_attack"), Hero(0, "unit_0012_art"));
        Begin(boss, hero);

        Act(hero);
        Act(boss);

        Assert.Single(Told("hot_dot"));
        // Single also demands that blow and poison are credited in one entry, which must cover all
        // the life that the boss lost.
        Assert.Equal(boss.MaxHp - boss.Hp, _fight.Outcome.Report.Give.Single().Value);
    }

    [Theory]
    [InlineData(90_900, true)]
    [InlineData(91_000, false)]
    public void A_star_depends_on_the_seconds_that_the_player_sees(int milliseconds, bool isEarned)
    {
        // 90,900 milliseconds show as 90 seconds and still meet the limit of 90, while 91,000 show
        // as 91.
        var outcome = new BattleOutcome { Result = BattleResultDTO.RESULT.won, Milliseconds = milliseconds };

        Assert.Equal(isEarned, outcome.Earns(new() { Kind = 3, KindAmount = 90 }));
    }

    [Fact]
    public void What_several_units_get_is_named_once_but_poison_bubbles_on_each()
    {
        var (boss, hero) = (Monster(Fine), Hero(0, "unit_0026_art"));
        Begin(boss, hero, Hero(1), Hero(2));

        Act(boss);
        Act(hero);

        Assert.Equal([3, 1], Named((int)Does.Poison, (int)BuffContent.Antidote));

        IEnumerable<int> Named(params int[] kinds) =>
            kinds.Select(kind =>
            {
                var starts = Told("buff_notify")
                    .Where(buff => buff.GetProperty("kind").GetInt32() == kind && buff.GetProperty("start").GetBoolean());
                // Each of the three heroes must get its own start message; only the number of
                // popups differs between the kinds.
                Assert.Equal(3, starts.Count());
                return starts.Count(buff => buff.GetProperty("is_show_popup").GetBoolean());
            });
    }

    [Fact]
    public void Poison_spares_units_with_an_antidote_and_fells_those_with_endurance_only_the_second_time()
    {
        // The antidote of this art reached three units of one squad in the test above. The second
        // hero is in another squad, as it has to feel the poison.
        var (boss, cured, tough) = (Monster(Fine), Hero(0, "unit_0026_art"), Hero(1, "unit_0018_art", squad: 1));
        tough.Techniques.Insert(0, Ability("unit_0018_strike"));
        Begin(boss, cured, tough);
        Act(cured);
        Act(tough);
        Act(boss);
        (cured.Hp, tough.Hp) = (2, 2);

        Act(cured);
        Act(tough);
        // The first tick takes the unit from 2 to 1 instead of killing it, and the next one kills.
        // The wait below is for its death and not for an action, so Act would not fit.
        Assert.Equal(1, tough.Hp);
        tough.Wait = 0;
        Until(() => !tough.IsAlive);

        Assert.Equal(
            [(1, false), (0, true)],
            Told("hot_dot").Select(tick => (tick.GetProperty("effect_type").GetInt32(), tick.GetProperty("dead").GetBoolean()))
        );
        Assert.Null(cured.Under(Does.Poison));
    }

    [Fact]
    public void Poison_leaves_the_last_blow_to_a_visible_fighter()
    {
        var (boss, hero) = (Monster("enemy_0001_attack"), Hero(0));
        var venom = _world.Rows<SealMaster>().Select(seal => Ability(seal.Code + "_power")).First(IsVenom);
        var seal = new BattlePlan.Charm(1, 0, Codes.Seal(1), 1, venom);
        Begin(Plan(boss, [hero], seal));
        Until(() => boss.Under(Does.Poison) != null);
        boss.Hp = 2;

        Act(boss);
        Act(boss);
        // The first tick takes the boss from 2 to 1. The second would kill it, so it is left out,
        // and the seal's next blow has to end the battle.
        Assert.Equal([-1], Told("hot_dot").Select(tick => tick.GetProperty("value").GetInt32()));
        Until(() => _fight.IsOver);

        var last = Assert.Single(Told("ability"), action => action.GetProperty("final_attack").GetBoolean());
        Assert.Equal(venom.Code, last.GetProperty("ability_code").GetString());

        // The order of effects counts as well: the power has to strike first, then poison, and do
        // nothing else.
        static bool IsVenom(Technique power) => power.Effects.Select(effect => (Does)effect.Kind).SequenceEqual([Does.Attack, Does.Poison]);
    }

    [Fact]
    public void The_full_state_includes_stances_and_remaining_uses()
    {
        var (boss, hero) = (Monster("enemy_0001_attack"), Hero(0, "unit_0021_art"));
        Begin(boss, hero);
        Assert.Equal((false, 2), State());

        Act(hero);
        boss.Announced = boss.Techniques[0];

        Assert.Equal((true, 1), State());

        (bool, int) State()
        {
            // Synchronize adds the full state as the newest message, so Last finds it. These
            // messages are read straight from the fight and do not enter _told.
            _fight.Synchronize();
            var state = _fight.Told().Last().Info;
            var art = state.GetProperty("units")[0].GetProperty("ability_info")[0];
            return (state.GetProperty("is_in_stance").GetBoolean(), art.GetProperty("count_until_transform").GetInt32());
        }
    }

    [Fact]
    public void A_finale_needs_its_spirit_and_uses_it_up()
    {
        var hero = Hero(0, "unit_0016_art", "unit_0016_finale_2");
        Begin(Monster(), hero);

        Act(hero);
        Assert.False(Finale(hero));
        Act(hero);
        // Read right before the finale, so that points earned in the two turns do not blur the
        // cost.
        var points = _fight.Points;
        Assert.True(Finale(hero));

        Assert.Equal(700, points - _fight.Points);
        Assert.Null(hero.Under(Does.StackBuff));
    }

    [Fact]
    public void A_fine_makes_finales_more_expensive()
    {
        var (boss, hero) = (Monster(Fine), Hero(0, "unit_0001_strike", "unit_0001_finale"));
        Begin(boss, hero);
        Act(boss);

        Assert.False(Finale(hero));
        // No time passes between the two attempts, so the points are the same and only the lifted
        // fine explains the success.
        hero.Spells.Clear();
        Assert.True(Finale(hero));
    }

    [Fact]
    public void An_ability_turns_into_another_and_back()
    {
        var hero = Hero(0, "unit_0021_art");
        Begin(Monster(), hero);

        // ToList makes the four turns happen once and in order. Without it each assertion below
        // would play new turns.
        var uses = Enumerable.Range(0, 4).Select(_ => Act(hero)).ToList();

        Assert.Equal([false, false, true, false], uses.Select(use => use.GetProperty("ability_code").GetString()!.Contains("_true")));
        // The second use reports the change to the other ability, and the third, made with that
        // ability, reports the change back.
        Assert.Equal([0, 1, 1, 0], uses.Select(use => use.GetProperty("transform_abilities").GetArrayLength()));
        Assert.Equal(1, uses[0].GetProperty("count_until_transform").GetInt32());
    }

    [Fact]
    public void The_fallen_are_revived_and_lent_life_is_taken_back()
    {
        var (boss, cook, healer) = (Monster("enemy_0001_attack"), Hero(0, "unit_0036_art"), Hero(1, finale: "unit_0014_finale_2"));
        Begin(boss, cook, healer);
        Act(cook);
        Assert.Equal((12_000, 12_000), (cook.Hp, cook.MaxHp));
        cook.Hp = 1;
        // The boss has two heroes to choose from, so it may take several turns until it strikes
        // this one.
        while (cook.IsAlive)
            Act(boss);

        Assert.True(Finale(healer));

        // Three tenths of its life, plus the healing that follows.
        Assert.Equal((3060, 10_000), (cook.Hp, cook.MaxHp));
    }

    [Fact]
    public void Nobody_pays_for_an_ability_with_the_last_bit_of_life()
    {
        var hero = Hero(0, "unit_0039_art");
        Begin(Monster(), hero);
        hero.Hp = 1000;

        Act(hero);
        Act(hero);
        Act(hero);

        // The first use takes 800 of 1000. Only 199 of the remaining 200 can go in the second,
        // which leaves 1, and the third use costs no life and reports nothing.
        Assert.Equal([-800, -199], Told("hp_consumption").Select(cost => cost.GetProperty("value").GetInt32()));
    }

    [Theory]
    [InlineData(UnitEnum.KIND.Slash, false)]
    [InlineData(UnitEnum.KIND.Blow, true)]
    public void A_finale_with_the_right_weapon_stops_an_announced_attack(UnitEnum.KIND weapon, bool isStopped)
    {
        var (boss, hero) = (Monster("enemy_0038_trick2"), Hero(0, finale: "unit_0001_finale", weapon: weapon));
        Begin(boss, hero);
        boss.Wait = 0;
        // Stops while the attack is only announced. The boss has not struck yet, so the finale is
        // the only ability told.
        Until(() => boss.Announced != null);

        Finale(hero);

        Assert.Equal(isStopped, boss.Announced == null);
        Assert.Equal(isStopped, Told("ability").Single().GetProperty("stance").GetBoolean());
    }

    [Fact]
    public void A_seal_without_a_turn_of_its_own_joins_finales_and_strengthens_them()
    {
        var (boss, hero) = (Monster(), Hero(0, finale: "unit_0006_finale"));
        Begin(Plan(boss, [hero], new BattlePlan.Charm(1, 0, Codes.Seal(33), 1, Ability(Codes.Seal(33) + "_power"))));
        // With the fighters held back, only the seal could have acted in this time, so the empty
        // list proves that it waits for a finale.
        Until(() => _fight.Time > 30_000);
        Assert.Empty(Told("ability"));

        Finale(hero);

        var (finale, seal) = (Told("ability").First(), Told("ability").Last());
        Assert.Equal(1, finale.GetProperty("triggered_seal_actors")[0].GetProperty("id").GetInt32());
        Assert.False(seal.GetProperty("is_show_animation").GetBoolean());
        Assert.InRange(boss.MaxHp - boss.Hp, 570, 630);
    }

    [Fact]
    public void The_chosen_units_have_the_first_faces_and_others_fill_the_rest()
    {
        var plan = Plan(Monster(), [.. Enumerable.Range(0, 6).Select(index => Hero(index))]);
        (plan.HasFaces, plan.FirstFaces) = (true, [106, 999, 103, 106]);

        var party = new Fight(plan, new Random(1)).Opening(new()).BattleParty;

        // UnitID is 101 + index, so 106 is index 5 and 103 is index 2. The unknown 999 and the
        // second 106 are skipped, then 0 and 1 fill the free places, and 3 and 4 wait.
        Assert.Equal([5, 2, 0, 1], party.SpecialActiveAbilityUnitIndexes);
        Assert.Equal([3, 4], party.SpecialActiveAbilityWaitUnitIndexes);
    }

    [Fact]
    public void New_faces_are_reported_at_once_even_in_a_pause()
    {
        var plan = Plan(Monster(), [.. Enumerable.Range(0, 6).Select(index => Hero(index))]);
        (plan.HasFaces, plan.Repicks) = (true, 1);
        Begin(plan);
        _fight.Pause(true);

        _fight.Repick([1]);

        var player = JsonDocument.Parse(_fight.TakeFrame()).RootElement.GetProperty("data").GetProperty("player_infos")[0];
        // Unit 1 gives way to 4, the first of those waiting, and the other faces keep their
        // places. The frame is taken without advancing the paused fight.
        Assert.Equal(
            [0, 4, 2, 3],
            player.GetProperty("special_active_ability_unit_indexes").EnumerateArray().Select(face => face.GetInt32())
        );
    }

    Technique Ability(string group) => new(_world, Codes.Step(group, 1));

    /// <summary>
    /// The default weapon is not among the monster's weaknesses, so a test has to ask for Blow to
    /// get that effect. Tests rely on the round numbers here, such as 3,000 as three tenths of the
    /// life.
    /// </summary>
    Fighter Hero(
        int index,
        string art = "unit_0001_strike",
        string finale = "unit_0001_finale",
        UnitEnum.KIND weapon = UnitEnum.KIND.Slash,
        int squad = 0
    ) =>
        new(index, "hero", 10_000)
        {
            IsHero = true,
            UnitID = 101 + index,
            Place = index,
            Squad = squad,
            Weapon = weapon,
            Offense = 100,
            Intellect = 100,
            Techniques = [Ability(art)],
            Finales = [Ability(finale)],
        };

    /// <summary>
    /// The index 99 keeps clear of the heroes' indexes, which start at 0.
    /// </summary>
    Fighter Monster(params string[] abilities) =>
        new(99, "monster", 100_000)
        {
            Offense = 100,
            Weaknesses = [UnitEnum.KIND.Blow],
            Techniques = [.. abilities.Select(Ability)],
        };

    static BattlePlan Plan(Fighter monster, Fighter[] heroes, params BattlePlan.Charm[] seals) =>
        new()
        {
            QuestCode = "",
            Heroes = heroes,
            Monsters = [monster],
            Seals = seals,
            Wheel = new Dictionary<(UnitEnum.ELEMENT, UnitEnum.ELEMENT), float>(),
            IsBuffed = true,
        };

    void Begin(Fighter monster, params Fighter[] heroes)
    {
        Begin(Plan(monster, heroes));
        // Begin has just held everyone back, so this has to come after it.
        if (monster.Techniques.Count > 1)
            monster.Wait = 0;
    }

    /// <summary>Starts a battle in which nobody acts until told to. A monster with several abilities uses them in turn.</summary>
    void Begin(BattlePlan plan)
    {
        _fight = new(plan, new Random(1));
        _fight.Start();
        // Half of the largest int is far beyond the length of a test, yet leaves room to add to it
        // without overflow.
        foreach (var fighter in plan.Heroes.Concat(plan.Monsters))
            fighter.Wait = int.MaxValue / 2;
    }

    /// <returns>The action of the fighter's one turn.</returns>
    JsonElement Act(Fighter fighter)
    {
        // The count is taken as a number now, because Told would include the new message when read
        // later.
        var before = Told("ability").Count();
        fighter.Wait = 0;
        Until(() => Told("ability").Count() > before);
        // Holds everyone back again, also the fighter that just acted, so that the next turn is
        // once more the test's choice.
        foreach (var other in _fight.Heroes.Concat(_fight.Monsters))
            other.Wait = int.MaxValue / 2;
        return Told("ability").Last();
    }

    bool Finale(Fighter hero)
    {
        _fight.UseFinale(hero.Index, hero.Finales[0].Code);
        // Finishing at once makes the effects visible without Advance, so no other fighter can act
        // in between.
        _fight.FinishFinale();
        _told.AddRange(_fight.Told());
        return Told("special_use_result").Last().GetProperty("is_success").GetBoolean();
    }

    void Until(Func<bool> condition)
    {
        while (!condition())
        {
            // Fails the test when the battle ends too early, where the loop could otherwise run
            // forever.
            Assert.False(_fight.IsOver, "The battle is over.");
            _fight.Advance();
            // Messages are collected after each step. This relies on the fight handing out each
            // message once, since tests count them exactly.
            _told.AddRange(_fight.Told());
        }
    }

    /// <summary>
    /// The query is lazy and reads _told anew each time it is enumerated, so a result that is kept
    /// also sees later messages.
    /// </summary>
    IEnumerable<JsonElement> Told(string type) => _told.Where(told => told.Type == type).Select(told => told.Info);
}
