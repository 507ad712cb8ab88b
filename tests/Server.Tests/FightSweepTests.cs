/*
 * Plays 120 random battles from one seed and checks the messages of the fight against its real
 * state. Play drives a battle step by step; its Hear passes new messages to Apply, which updates
 * the life in _shown as a client would, and then compares that with the fighters. The Note
 * overloads turn messages into names in _seen. At the end each name in the test's list must have
 * been seen, so a change of game data, seed or number of battles can fail the test although the
 * sums are right.
 */
using System.Text.Json;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

/// <summary>
/// Random parties from all heroes and seals fight the story's bosses, and the player tries every command at every moment.
/// </summary>
public sealed class FightSweepTests
{
    /// <summary>
    /// Chapters repeat after five battles and quests after two, so each of the ten pairs gets
    /// twelve battles.
    /// </summary>
    const int Battles = 120;

    readonly HashSet<string> _seen = [];

    /// <summary>The life that a client shows: it adds up the changes that it gets, and takes the real value only when told to.</summary>
    readonly Dictionary<int, (int Hp, int Most)> _shown = [];
    GameWorld _world = null!;

    [Fact]
    public async Task The_reported_numbers_add_up_and_everything_that_a_client_can_show_occurs()
    {
        await using var server = await TestServer.Start();
        _world = server.Get<GameWorld>();
        // Parties, seals and the player's choices share this generator, so one more or one fewer
        // draw anywhere changes the battles that follow.
        var random = new Random(1);
        for (var battle = 0; battle < Battles; battle++)
        {
            // Battle 7 is quest 5 of chapter 3: 1 + 7 % 5 = 3, and 7 is odd.
            var (chapter, quest) = (1 + battle % 5, battle % 2 == 0 ? 10 : 5);
            var heroes = Draw(_world.Rows<UnitMaster>().Select(row => row.Code), 8).Chunk(4).Select(squad => string.Join(' ', squad));
            var seals = Draw(_world.Rows<SealMaster>().Select(row => row.Code).Where(code => code.StartsWith("seal_0000")), 5);
            var level = (int)Math.Ceiling(Chapters.LevelOf(chapter, quest));
            Play(server.Plan(Chapters.QuestCode(chapter, quest), level, string.Join('/', heroes), seals), random);
        }

        // The first three are message types, which Apply adds as they come. The others must match
        // the strings given to Note letter for letter.
        string[] all =
        [
            "reflection",
            "hp_consumption",
            "prepare_stance",
            "points tick",
            "death by a tick",
            "joined seal",
            "unshown seal",
            "seal of several effects",
            "seal that revives",
            "revival",
            "survival",
            "guard",
            "guard broken",
            "stacks",
            "element ward",
            "status ward",
            .. BuffEnum.TransFormBuffKinds.Select(static form => $"form {(int)form}"),
            "more life",
            "transformation",
            "second finale",
            "finale with terms",
            "other cost",
            "other cost ratio",
            "party effect",
            "side effect",
            "both sides",
        ];
        Assert.Empty(all.Except(_seen));

        // Sorting by random keys shuffles the codes. The last four digits become the number, so a
        // code that ends in 0033 gives 33.
        int[] Draw(IEnumerable<string> codes, int count) =>
            [.. codes.OrderBy(_ => random.Next()).Take(count).Select(code => int.Parse(code[^4..]))];
    }

    void Play(BattlePlan plan, Random random)
    {
        var (fight, fighters) = (new Fight(plan, random), plan.Heroes.Concat(plan.Monsters).ToList());
        fighters.ForEach(fighter => _shown[fighter.Index] = (fighter.Hp, fighter.MaxHp));
        // Some players save their points for more expensive abilities.
        var saving = random.Next(3) * 1000;
        fight.Start();
        while (!fight.IsOver)
        {
            fight.Advance();
            Hear();
            // About one step in twenty is followed by a pause, which the next pass lifts unless it
            // draws one again. Finales are tried during a pause too.
            fight.Pause(random.Next(20) == 0);
            if (fight.Points < saving)
                continue;
            var hero = plan.Heroes[random.Next(4)];
            fight.UseFinale(hero.Index, hero.Finales[random.Next(hero.Finales.Count)].Code);
            Hear();
        }

        // Seals did the rest of the damage.
        Assert.InRange(fight.Outcome.Report.Give.Sum(hero => (long)hero.Value), 0, fight.Outcome.Damage);

        void Hear()
        {
            // The finale is finished before the messages are read, so that its effects are part of
            // the comparison below.
            fight.FinishFinale();
            foreach (var (type, info) in fight.Told())
                Apply(type, info);
            foreach (var fighter in fighters)
                if (_shown[fighter.Index].Hp != fighter.Hp)
                    Assert.Fail(
                        $"{fighter.Code} shows {_shown[fighter.Index].Hp} and has {fighter.Hp} at {fight.Time} in {plan.QuestCode}."
                    );
        }
    }

    void Apply(string type, JsonElement info)
    {
        _seen.Add(type);
        switch (type)
        {
            case "ability":
                var action = Read<ActionInfo>();
                Note(action);
                foreach (var target in action.Targets)
                    ShowEffects(target);
                break;
            case "reflection":
                ShowEffects(Read<ReflectionInfo>().Target!);
                break;
            case "hp_consumption":
                var cost = Read<HpConsumptionInfo>();
                Show(cost.Actor!, [(cost.Value, 0)]);
                break;
            case "hot_dot":
                var tick = Read<HotDotInfo>();
                Note(("points tick", tick.IsSp), ("death by a tick", tick.Dead));
                // A tick of points leaves life alone, so it counts as a change of 0.
                Show(tick.Actor!, [(tick.IsSp ? 0 : tick.Value, tick.EffectType)]);
                break;
            case "buff_notify":
                var buff = Read<BuffInfo>();
                Note(buff);
                // A buff brings no change of life, but the call still lets Show take over a new
                // maximum.
                Show(buff.Target!, []);
                break;
        }

        T Read<T>() => info.Deserialize<T>(RecordJson.Options)!;
    }

    /// <summary>
    /// Each effect becomes one change, the sum of its hits: -30, -30 and -40 give -100. Effects
    /// without values are left out, so their type cannot make Show take the real life.
    /// </summary>
    void ShowEffects(UnitInfo unit) =>
        Show(unit, unit.EffectInfos.Where(effect => effect.HpValue.Count > 0).Select(effect => (effect.HpValue.Sum(), effect.EffectType)));

    void Show(UnitInfo unit, IEnumerable<(int Value, int Type)> changes)
    {
        var (hp, most) = _shown[unit.BattleIndex];
        // This must precede the update, because a revival is recognized by a shown life of 0 while
        // the unit really has some.
        Note(("revival", hp == 0 && unit.RealHp > 0), ("more life", unit.MaxHp > most));
        foreach (var (value, type) in changes)
        {
            Note(("survival", type == 1));
            // Clamping after each change makes their order matter: from 900 of 1000, +500 and then
            // -200 give 800, while their sum would give 1000.
            hp = Math.Clamp(type == 1 ? unit.RealHp : hp + value, 0, most);
        }

        // When the maximum changes, the sum is dropped and the real life taken.
        _shown[unit.BattleIndex] = (most == unit.MaxHp ? hp : unit.RealHp, unit.MaxHp);
    }

    void Note(ActionInfo action)
    {
        var row = _world.Get<ActiveAbilityMaster>(action.AbilityCode);
        var effects = _world.Of<ActiveAbilityEffectMaster>(effect => effect.ActiveAbilityCode, row.Code);
        // Each effect is paired with the type of the unit that got it, so that "both sides" can
        // look for one effect code with two unit types.
        var (isSeal, told) = (
            action.SealActor != null,
            action.Targets.SelectMany(target => target.EffectInfos, (target, effect) => (target.UnitType, effect)).ToList()
        );
        Note(
            ("joined seal", action.TriggeredSealActors.Count > 0),
            ("unshown seal", isSeal && !action.IsShowAnimation),
            ("seal of several effects", isSeal && effects.Count > 1),
            ("seal that revives", isSeal && told.Exists(one => one.effect.AbilityKind == (int)ActiveAbilityEnum.KIND.Resurrection)),
            ("transformation", action.TransformAbilities.Count > 0),
            ("second finale", action.Actor?.SpecialAbilityInfo.Skip(1).Any(finale => finale.Code == row.Code) == true),
            ("finale with terms", row.HaveTerms),
            ("other cost", row.Special && row.ReduceSpecialPoint != 1000),
            ("other cost ratio", action.Actor is { ReduceSpecialPointRatio: not 1 }),
            ("party effect", effects.Any(effect => effect.AssetPlayType == 2)),
            ("side effect", effects.Any(effect => effect.AssetPlayType == 3)),
            ("both sides", told.GroupBy(one => one.effect.EffectCode).Any(same => same.DistinctBy(one => one.UnitType).Count() > 1))
        );
    }

    void Note(BuffInfo buff) =>
        Note(
            ("guard", buff.IsCancelCondition),
            ("guard broken", buff.EffectStatus == BuffInfo.EFFECT_STATUS.BUFF_REMOVED),
            ("stacks", buff.StackCount > 1),
            ("element ward", buff.Attr > 0),
            ("status ward", buff.TargetStatusType > 0),
            ($"form {buff.Kind}", BuffEnum.TransFormBuffKinds.Contains((BuffEnum.KIND)buff.Kind))
        );

    /// <summary>
    /// The conditions of a call are worked out before it, even those after a false one, so each has
    /// to cope with null by itself.
    /// </summary>
    void Note(params (string What, bool Happened)[] things) =>
        _seen.UnionWith(things.Where(thing => thing.Happened).Select(thing => thing.What));
}
