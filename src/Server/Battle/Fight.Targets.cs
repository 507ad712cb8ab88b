using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Battle;

/// <summary>Finds the targets of abilities, and decides whether an ability is worth using.</summary>
partial class Fight
{
    /// <summary>A fighter who lacks this share of HP is worth healing.</summary>
    const double HurtPart = 0.25;

    /// <summary>The main target of an attack. Monsters pick a squad and mostly hit those in front; a taunt draws attacks.</summary>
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

    /// <summary>"Party" means a squad of heroes, or all monsters of the wave. Attacks on absent squads hit the one aimed at.</summary>
    /// <param name="actor">Null for a seal.</param>
    /// <param name="self">The acting fighter, or the one whose special ability a seal joins.</param>
    List<Fighter> Reached(Target kind, Fighter? actor, Fighter? self, Fighter? aim)
    {
        var isHero = actor?.IsHero ?? true;
        var allies = OnField.Where(fighter => fighter.IsHero == isHero);
        var foes = OnField.Where(fighter => fighter.IsHero != isHero);
        var fallen = (isHero ? Heroes : Monsters).Where(fighter => !fighter.IsAlive);
        IEnumerable<Fighter> reached = kind switch
        {
            Target.AllySelf => self is { IsAlive: true } ? [self] : [],
            Target.AllyParty => allies.Where(ally => actor == null || ally.Squad == actor.Squad),
            Target.AllyAll => allies,
            Target.AllyMainParty => allies.Where(ally => ally.Squad == 0),
            Target.AllySubParty => allies.Where(IsOfSubSquad),
            Target.AllyExtraParty => allies.Where(ally => ally.Squad == 3),
            Target.AllyPartyDead => fallen.Where(ally => self == null || ally.Squad == self.Squad),
            Target.AllyAllDead => fallen,
            Target.EnemyMainParty => aim is { IsAlive: true } ? [aim] : [],
            Target.EnemyParty => Foes(foe => foe.Squad == aim?.Squad),
            Target.EnemyParallelParty => Foes(foe => foe.Squad == self?.Squad),
            Target.EnemySubParty => Foes(IsOfSubSquad),
            Target.EnemyExtraParty => Foes(foe => foe.Squad == 3),
            Target.EnemyAll => foes,

            // Foes first: what is drained from them goes to the allies.
            Target.All => foes.Concat(allies),
            _ => throw new NotSupportedException($"No battle reaches {kind}."),
        };
        return [.. reached];

        IEnumerable<Fighter> Foes(Func<Fighter, bool> isMeant) => foes.Where(foes.Any(isMeant) ? isMeant : foe => foe.Squad == aim?.Squad);

        static bool IsOfSubSquad(Fighter fighter) => fighter.Squad is 1 or 2;
    }

    /// <summary>Whether an ability is worth using: there is a fighter to heal, or a guard to improve.</summary>
    bool MakesSense(Fighter actor, Technique technique)
    {
        var reached = Reached((Target)technique.Effects[0].TargetKind, actor, actor, null);
        return (Does)technique.Effects[0].Kind switch
        {
            Does.HpHeal => reached.Exists(ally => ally.Hp < ally.MaxHp * (1 - HurtPart) || IsHelpedOtherwise(ally)),
            Does.Skin => reached.Exists(ally => IsBetterGuarded(ally, technique, technique.Effects[0])),
            _ => true,
        };

        bool IsHelpedOtherwise(Fighter ally) =>
            technique.Effects.Any(effect =>
                (Does)effect.Kind switch
                {
                    Does.CancelDebuff => ally.Spells.Exists(spell => !spell.IsGood),
                    BuffContent.Antidote => ally.Under(BuffContent.Antidote) == null,
                    _ => false,
                }
            );
    }
}
