using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>Damage, healing and revival.</summary>
partial class Fight
{
    const double WeaponBonus = 1.2;

    /// <summary>Milliseconds by which a weapon that a monster is weak to delays its next turn.</summary>
    const int WeaponDelay = 200;
    const double Spread = 0.05;

    /// <summary>The factor on the damage that comes from the fighters' elements. Above 1, the actor is strong against the target.</summary>
    public float ElementFactor(Fighter actor, Fighter target) => _plan.Wheel.GetValueOrDefault((actor.Element, target.Element), 1);

    /// <summary>A piercing attack ignores armour and guards, and isn't reflected. It wears a guard down by its full damage.</summary>
    EffectInfo Strike(Deed deed, ActiveAbilityEffectMaster effect, Fighter target)
    {
        var (actor, pierces) = (deed.Actor, effect.Kind == (int)Does.PenetrationAttack);
        var element = actor == null ? 1 : ElementFactor(actor, target);
        var isWeak = actor != null && target.Weaknesses.Contains(actor.Weapon);
        var isCritical = _random.NextDouble() < (actor?.Keenness ?? 0);
        var shield = target.ShieldAgainst(actor?.Element ?? UnitEnum.ELEMENT.None);
        var power =
            Strength(actor, ally => ally.Might)
            * deed.Boost
            * effect.BuffRatio
            / 100
            * element
            * (isWeak ? WeaponBonus : 1)
            * (isCritical ? 1 + (actor?.CriticalDamage ?? 0) : 1)
            * (pierces ? 1 : 1 - target.Defense)
            * (1 - shield);
        var (kept, mirror) = (1 - (1 - shield) * (1 - Guard()), pierces ? 0 : target.Total(Does.reflection));
        var (hits, isEndured, stance) = (new List<int>(), false, target.Announced);
        while (hits.Count < Math.Max(1, effect.BuffNum) && target.IsAlive && !isEndured)
        {
            var blow = power * (1 - Spread + 2 * Spread * _random.NextDouble());
            var damage = Math.Max(1, (int)(blow * (1 - Guard())));
            isEndured = Hurt(actor, target, damage);
            WearGuard(target, damage);
            hits.Add(-damage);
        }

        if (isWeak)
            target.Wait += WeaponDelay;

        // Only a special ability that hits a weakness cancels an announced attack, and never through a guard.
        if (deed.Technique.Row.Special && (isWeak || element > 1) && target.Under(Does.Skin) == null && target.Announced != null)
            (target.Announced, target.Wait) = (null, target.TurnLength);
        deed.EndsStance |= stance != target.Announced;
        if (target.IsAlive)
            deed.ThrownBy.Add((target, (int)(-hits.Sum() * mirror + (pierces ? 0 : target.Thorns))));
        if (effect.Kind == (int)Does.Drain)
            deed.Drained -= hits.Sum();
        return Info(
            effect,
            actor,
            hits,
            element: element,
            weakness: isWeak ? (int)actor!.Weapon : 0,
            isCritical: isCritical,
            shield: kept,
            isEndured: isEndured
        );

        double Guard() => pierces ? 0 : target.Sum(Does.Skin);
    }

    void ThrowBack(Deed deed)
    {
        if (deed is not { ThrownBack: > 0, Actor: { IsAlive: true } actor })
            return;
        var before = actor.DamageTaken;
        var isEndured = Hurt(null, actor, deed.ThrownBack);

        // An enduring fighter takes less than was reflected.
        var taken = actor.DamageTaken - before;
        foreach (var (thrower, damage) in deed.ThrownBy.Where(static part => part is { Thrower.IsHero: true, Damage: > 0 }))
            Outcome.Given.Add(thrower.Index, damage * taken / deed.ThrownBack);
        var effect = Info(deed.Technique.Effects[0], null, [-deed.ThrownBack], isEndured: isEndured);
        Tell(
            "reflection",
            new ReflectionInfo
            {
                Target = InfoOf(actor, [effect]),
                AbilityCode = deed.Technique.Code,
                FinalAttack = IsWon,
            }
        );
        TellSpells();
    }

    /// <returns>True if the damage would have felled the target, but the target endured.</returns>
    bool Hurt(Fighter? actor, Fighter target, int damage)
    {
        var endures = damage >= target.Hp && Spend(target, BuffContent.Endure);
        if (endures)
            damage = target.Hp - 1;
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
        return endures;
    }

    void Fall(Fighter fighter)
    {
        foreach (var spell in fighter.Spells.ToList())
            Lift(fighter, spell);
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

    EffectInfo Raise(Deed deed, ActiveAbilityEffectMaster effect, Fighter fallen)
    {
        var raised = Heal(deed, effect, fallen, Math.Max(1, fallen.MaxHp * effect.BuffRatio / 100));
        fallen.Wait = fallen.TurnLength;

        // A fallen hero's special ability stays at hand only until another hero can take its place.
        foreach (var face in _faces.FindAll(index => !_all[index].IsAlive))
            ChangeFace(face);
        return raised;
    }

    /// <summary>Healing that restores nothing shows no number.</summary>
    EffectInfo Heal(Deed deed, ActiveAbilityEffectMaster effect, Fighter target, int amount) =>
        Info(effect, deed.Actor, hp: Heal(deed.Actor, target, amount) is > 0 and var healed ? [healed] : [], isHeal: true);

    /// <summary>Where several parties wear one opponent down, it can't be healed.</summary>
    int Heal(Fighter? actor, Fighter target, int amount)
    {
        var healed = !target.IsHero && _plan.HasFaces ? 0 : Math.Min(amount, target.MaxHp - target.Hp);
        target.Hp += healed;
        if (actor is { IsHero: true })
            Outcome.Healed.Add(actor.Index, healed);
        return healed;
    }
}
