using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Battle;

/// <summary>What abilities do: whom they reach, how hard they hit, what they leave behind.</summary>
partial class Fight
{
    const double WeaponBonus = 1.2;
    const double Spread = 0.05;

    /// <summary>Whoever lacks this part of its life is worth healing.</summary>
    const double HurtPart = 0.25;

    /// <summary>The effects that lie on a fighter for some turns.</summary>
    static readonly HashSet<Does> _lasting =
    [
        Does.AttackDamage,
        Does.DefenseDamage,
        Does.Protect,
        Does.Speed,
        Does.Critical,
        Does.Engage,
        Does.HpRegene,
        Does.Poison,
    ];

    /// <summary>Whether battles know what to do with an effect.</summary>
    public static bool Knows(Does does) =>
        _lasting.Contains(does) || does is Does.Attack or Does.PenetrationAttack or Does.HpHeal or Does.CancelDebuff or Does.ExtraBp;

    void Use(Fighter actor, Technique technique, bool isAnnounced = false)
    {
        technique.Use();
        var targets = Work(technique, actor, out var ended);
        Tell(
            "ability",
            new ActionInfo
            {
                Actor = InfoOf(actor),
                Targets = [.. targets.Select(target => InfoOf(target.Key, target.Value))],
                AbilityCode = technique.Code,
                IsShowAnimation = true,
                Stance = isAnnounced,
                FinalAttack = actor.IsHero && Wave == LastWave && !Monsters.Any(monster => monster.IsAlive),
            }
        );
        TellSpells(targets.Keys, technique, ended);
    }

    void UseSeal(BattlePlan.Charm seal)
    {
        seal.Wait = 1000 * seal.Technique.Row.RecastSec;
        Outcome.SealUses++;
        var targets = Work(seal.Technique, null, out var ended);
        Tell(
            "ability",
            new ActionInfo
            {
                SealActor = new() { Id = seal.ID, HandIndex = seal.Hand },
                Targets = [.. targets.Select(target => InfoOf(target.Key, target.Value))],
                AbilityCode = seal.Technique.Code,
                IsShowAnimation = true,
            }
        );
        TellSpells(targets.Keys, seal.Technique, ended);
    }

    /// <param name="actor">None for a seal.</param>
    OrderedDictionary<Fighter, List<EffectInfo>> Work(Technique technique, Fighter? actor, out List<(Fighter, Spell)> ended)
    {
        var targets = new OrderedDictionary<Fighter, List<EffectInfo>>();
        ended = [];
        var aim = Aim(actor);
        foreach (var effect in technique.Effects)
        foreach (var (index, target) in Reached(actor, aim, (Target)effect.TargetKind).ToList().Index())
        {
            if (!targets.TryGetValue(target, out var effects))
                targets.Add(target, effects = []);
            effects.Add(Apply(technique, effect, actor, target, isFirst: index == 0, ended));
        }

        return targets;
    }

    /// <summary>The one opponent that a blow is for. Monsters pick a squad and mostly hit those in front; a taunt draws blows.</summary>
    Fighter? Aim(Fighter? actor)
    {
        var opponents = OnField.Where(fighter => fighter.IsHero != (actor?.IsHero ?? true)).ToList();
        if (opponents.Count == 0)
            return null;
        if (actor is null or { IsHero: true })
            return opponents.Find(IsTaunting) ?? opponents.MinBy(monster => monster.Place);
        var squads = opponents.GroupBy(hero => hero.Squad).ToList();
        var squad = squads[_random.Next(squads.Count)].OrderBy(hero => hero.Place).ToList();
        return squad.Find(IsTaunting) ?? squad[Math.Min(_random.Next(squad.Count), _random.Next(squad.Count))];

        static bool IsTaunting(Fighter fighter) => fighter.Sum(Does.Engage) > 0;
    }

    /// <summary>"Party" is a squad of heroes, or all monsters of the wave.</summary>
    IEnumerable<Fighter> Reached(Fighter? actor, Fighter? aim, Target kind)
    {
        var isHero = actor?.IsHero ?? true;
        return kind switch
        {
            Target.AllySelf => actor == null ? [] : [actor],
            Target.AllyParty => OnField.Where(fighter => fighter.IsHero == isHero && (actor == null || fighter.Squad == actor.Squad)),
            Target.AllyAll => OnField.Where(fighter => fighter.IsHero == isHero),
            Target.EnemyMainParty => aim is { IsAlive: true } ? [aim] : [],
            Target.EnemyParty => OnField.Where(fighter => fighter.IsHero != isHero && fighter.Squad == aim?.Squad),
            Target.EnemyAll => OnField.Where(fighter => fighter.IsHero != isHero),
            _ => throw new NotSupportedException($"No battle reaches {kind}."),
        };
    }

    bool MakesSense(Fighter actor, Technique technique) =>
        technique.Effects[0].Kind != (int)Does.HpHeal
        || Reached(actor, null, (Target)technique.Effects[0].TargetKind).Any(ally => ally.Hp < ally.MaxHp * (1 - HurtPart));

    EffectInfo Apply(
        Technique technique,
        ActiveAbilityEffectMaster effect,
        Fighter? actor,
        Fighter target,
        bool isFirst,
        List<(Fighter, Spell)> ended
    )
    {
        var does = (Does)effect.Kind;
        switch (does)
        {
            case Does.Attack or Does.PenetrationAttack:
                return Strike(effect, actor, target, ignoresDefense: does == Does.PenetrationAttack);
            case Does.HpHeal:
                var healed = Heal(actor, target, (int)(Strength(actor, ally => ally.Intellect) * effect.BuffRatio / 100));
                return Info(effect, actor, hp: [healed], isHeal: true);
            case Does.ExtraBp:
                // One pool for all, so only the first one shows it.
                if (isFirst)
                    AddPoints(effect.BuffRatio);
                return Info(effect, actor, points: isFirst ? [effect.BuffRatio] : []);
            case Does.CancelDebuff:
                foreach (var spell in target.Spells.Where(spell => !spell.IsGood).ToList())
                    Remove(target, spell, ended);
                return Info(effect, actor);
            default:
                if (!_lasting.Contains(does))
                    throw new NotSupportedException($"No battle knows {does}.");
                Cast(technique, effect, actor, target);
                return Info(effect, actor);
        }
    }

    EffectInfo Strike(ActiveAbilityEffectMaster effect, Fighter? actor, Fighter target, bool ignoresDefense)
    {
        var element = actor == null ? 1 : _plan.Wheel.GetValueOrDefault((actor.Element, target.Element), 1);
        var isWeak = actor != null && target.Weaknesses.Contains(actor.Weapon);
        var isCritical = _random.NextDouble() < (actor?.CriticalChance ?? 0) + (actor?.Sum(Does.Critical) ?? 0);
        var shield = Math.Clamp(target.Sum(Does.Protect) + target.Sum(Does.DefenseDamage), -0.8, 0.8);
        var power =
            Strength(actor, ally => ally.Offense * ally.Fervor * (1 + ally.Sum(Does.AttackDamage)))
            * effect.BuffRatio
            / 100
            * element
            * (isWeak ? WeaponBonus : 1)
            * (isCritical ? 1 + (actor?.CriticalDamage ?? 0) : 1)
            * (ignoresDefense ? 1 : 1 - target.Defense)
            * (1 - shield);
        var hits = new List<int>();
        for (var hit = 0; hit < Math.Max(1, effect.BuffNum) && target.IsAlive; hit++)
            hits.Add(-Hurt(actor, target, Math.Max(1, (int)(power * (1 - Spread + 2 * Spread * _random.NextDouble())))));
        return Info(
            effect,
            actor,
            hits,
            element: element,
            weakness: isWeak ? (int)actor!.Weapon : 0,
            isCritical: isCritical,
            shield: shield
        );
    }

    /// <summary>Seals are as strong as the main squad on average.</summary>
    double Strength(Fighter? actor, Func<Fighter, double> figure) =>
        actor != null ? figure(actor) : _plan.Heroes.Where(hero => hero.Squad == 0).Select(figure).DefaultIfEmpty(1).Average();

    int Hurt(Fighter? actor, Fighter target, int damage)
    {
        target.Hp = Math.Max(0, target.Hp - damage);
        target.DamageTaken += damage;
        if (actor is { IsHero: true })
            Outcome.Given.Add(actor.Index, damage);
        if (target.IsHero)
            Outcome.Taken.Add(target.Index, damage);
        else
            Outcome.Damage += damage;
        if (!target.IsAlive)
            Fall(target);
        return damage;
    }

    void Fall(Fighter fighter)
    {
        fighter.Spells.Clear();
        fighter.Announced = null;
        if (!fighter.IsHero)
        {
            Outcome.FallenMonsters++;
            return;
        }

        Outcome.FallenHeroes++;
        if (_faces.Contains(fighter.Index))
            ChangeFace(fighter.Index);
    }

    int Heal(Fighter? actor, Fighter target, int amount)
    {
        var healed = Math.Min(amount, target.MaxHp - target.Hp);
        target.Hp += healed;
        if (actor is { IsHero: true })
            Outcome.Healed.Add(actor.Index, healed);
        return healed;
    }

    /// <summary>The same ability again renews its spell.</summary>
    void Cast(Technique technique, ActiveAbilityEffectMaster effect, Fighter? actor, Fighter target)
    {
        var does = (Does)effect.Kind;
        var dose = does switch
        {
            Does.HpRegene => (int)(Strength(actor, ally => ally.Intellect) * effect.BuffRatio / 100),
            Does.Poison => (int)(Strength(actor, ally => ally.Offense) * -effect.BuffRatio / 100),
            _ => 0,
        };
        target.Spells.RemoveAll(spell => spell.Does == does && spell.Source.Row.GroupCode == technique.Row.GroupCode);
        target.Spells.Add(new(does, effect.BuffRatio, technique, dose) { Turns = Math.Max(1, effect.BuffNum) });
    }

    /// <summary>At the beginning of a turn spells heal and hurt, and wear off. Poison never takes the last bit of life.</summary>
    void SufferSpells(Fighter fighter)
    {
        foreach (var spell in fighter.Spells.ToList())
        {
            if (spell.Does == Does.HpRegene && Heal(null, fighter, spell.Dose) is > 0 and var healed)
                Tell(
                    "hot_dot",
                    new HotDotInfo
                    {
                        Value = healed,
                        Type = HotDotInfo.HotDotType.HpHot,
                        Actor = InfoOf(fighter),
                    }
                );
            if (spell.Does == Does.Poison && Math.Min(spell.Dose, fighter.Hp - 1) is > 0 and var lost)
            {
                Hurt(null, fighter, lost);
                Tell(
                    "hot_dot",
                    new HotDotInfo
                    {
                        Value = -lost,
                        Type = HotDotInfo.HotDotType.HpDot,
                        Actor = InfoOf(fighter),
                    }
                );
            }

            if (--spell.Turns > 0)
                continue;
            fighter.Spells.Remove(spell);
            Tell("buff_notify", InfoOf(spell, starts: false, fighter));
        }
    }

    static void Remove(Fighter target, Spell spell, List<(Fighter, Spell)> ended)
    {
        target.Spells.Remove(spell);
        ended.Add((target, spell));
    }

    void TellSpells(IEnumerable<Fighter> targets, Technique technique, List<(Fighter Target, Spell Spell)> ended)
    {
        foreach (var (target, spell) in ended)
            Tell("buff_notify", InfoOf(spell, starts: false, target));
        foreach (var target in targets)
        foreach (var spell in target.Spells.Where(spell => spell.Source == technique))
            Tell("buff_notify", InfoOf(spell, starts: true, target));
    }
}
