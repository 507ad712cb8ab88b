/*
 * Carries out one use of an ability, by a fighter through Use or by a seal through UseSeal. Both
 * wrap the technique in a Deed, which gathers the targets reached and the HP drained while Work
 * runs the effects in order. Work gets the targets from Aim and Reached, and leaves each effect on
 * each target to Apply. The event is told only after Work, because its target list is read from
 * the Deed. Costs in HP and stacks are taken here, but UseFinale deducts special points before it
 * calls Use.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Battle;

/// <summary>How abilities are used: their cost, the seals that join, their effects and their transformations.</summary>
partial class Fight
{
    /// <summary>Whether battles support an effect.</summary>
    public static bool Knows(Does does) =>
        BuffContent.Lasts(does)
        || does
            is Does.Attack
                or Does.PenetrationAttack
                or Does.Drain
                or Does.HpHeal
                or Does.Resurrection
                or Does.CancelDebuff
                or Does.ExtraBp
                or Does.ChargeSpecial;

    /// <summary>
    /// Monsters holds only those of the current wave, so clearing an earlier wave doesn't count as
    /// winning.
    /// </summary>
    bool IsWon => Wave == LastWave && !Monsters.Any(monster => monster.IsAlive);

    /// <summary>
    /// Doesn't check whether the ability is ready or affordable; UseFinale does that before
    /// calling.
    /// </summary>
    void Use(Fighter actor, Technique technique)
    {
        technique.Use();
        PayLife(actor, technique);
        // Advance skips the seals that join finales, so they act here, along with a special
        // ability.
        var seals = _plan.Seals.Where(seal => technique.Row.Special && seal.JoinsFinales).ToList();
        var boost = seals.SelectMany(seal => seal.Technique.Effects).Where(effect => effect.Kind == (int)Does.ChargeSpecial);
        // The percentages add up before they multiply: charges of 20 and 30 give a boost of 1.5.
        var deed = new Deed(technique, actor) { Boost = 1 + boost.Sum(effect => effect.BuffRatio) / 100.0 };
        Work(deed);
        // Spent after Work, so that the stacks still count in the actor's Might while the effects
        // run.
        if (technique.Row.HaveTerms)
            Spend(actor, Does.StackBuff, technique.Row.RequiredBuffAmount);
        var transforms = Transform(actor, technique);
        Tell(
            "ability",
            new ActionInfo
            {
                Actor = InfoOf(actor),
                Targets = TargetsOf(deed),
                AbilityCode = technique.Code,
                IsShowAnimation = true,
                Stance = technique.HasStance || deed.EndsStance,
                TriggeredSealActors = [.. seals.Select(InfoOf)],
                CountUntilTransform = technique.UsesUntilTransform,
                TransformAbilities = transforms,
                FinalAttack = actor.IsHero && IsWon,
            }
        );
        TellSpells();
        foreach (var seal in seals)
            UseSeal(seal, joined: actor);
        ThrowBack(deed);
    }

    /// <param name="joined">The fighter whose special ability the seal joins. The seal appears in its cut-in.</param>
    void UseSeal(BattlePlan.Charm seal, Fighter? joined = null)
    {
        seal.Wait = 1000 * seal.Technique.Row.RecastSec;
        Outcome.SealUses++;
        // Without an actor, Aim and Reached treat the seal as being on the heroes' side. Self is
        // what lets it reach the joined fighter; a seal used alone has none.
        var deed = new Deed(seal.Technique, null) { Self = joined };
        Work(deed);
        Tell(
            "ability",
            new ActionInfo
            {
                SealActor = InfoOf(seal),
                Targets = TargetsOf(deed),
                AbilityCode = seal.Technique.Code,
                IsShowAnimation = joined == null,
                Stance = deed.EndsStance,
                FinalAttack = joined == null && IsWon,
            }
        );
        TellSpells();
    }

    List<UnitInfo> TargetsOf(Deed deed) => [.. deed.Targets.Select(target => InfoOf(target.Key, target.Value))];

    /// <summary>Takes the ability's cost in HP, but never the last of them.</summary>
    void PayLife(Fighter actor, Technique technique)
    {
        // With 1000 MaxHp, a cost of 10 per cent and 60 HP left, this takes 59 instead of 100. At
        // 1 HP it comes to 0, and nothing is told.
        var cost = Math.Min(actor.MaxHp * technique.LifeCost / 100, actor.Hp - 1);
        if (cost <= 0)
            return;
        actor.Hp -= cost;
        Tell(
            "hp_consumption",
            new HpConsumptionInfo
            {
                Value = -cost,
                Attr = (int)actor.Element,
                Actor = InfoOf(actor),
            }
        );
    }

    static List<TransformAbilityInfo> Transform(Fighter actor, Technique technique)
    {
        if (technique.Transformed() is not { } other)
            return [];
        var slots = technique.Row.Special ? actor.Finales : actor.Techniques;
        // The replacement keeps the slot, because Choose prefers later abilities and MoveMonster
        // cycles by position.
        slots[slots.IndexOf(technique)] = other;
        return [new() { BeforeCode = technique.Row.GroupCode, AfterCode = other.Row.GroupCode }];
    }

    void Work(Deed deed)
    {
        // Chosen once, so that all effects share one main target. Reached runs anew for each
        // effect and leaves out an aim that has fallen meanwhile.
        var aim = Aim(deed.Actor);
        foreach (var effect in deed.Technique.Effects)
        {
            var targets = Reached((Target)effect.TargetKind, deed.Actor, deed.Self, aim);
            foreach (var target in targets)
                deed.Note(target, Apply(deed, effect, target, targets));
            // An actor among the targets has already had its share in Apply. A seal has no actor
            // to heal.
            if (deed is { Drained: > 0, Actor: { } actor } && !targets.Contains(actor))
                deed.Note(actor, Heal(deed, effect, actor, deed.Drained));
            deed.Drained = 0;
        }
    }

    EffectInfo Apply(Deed deed, ActiveAbilityEffectMaster effect, Fighter target, List<Fighter> all)
    {
        var actor = deed.Actor;
        switch ((Does)effect.Kind)
        {
            case Does.Drain when target.IsHero == (actor?.IsHero ?? true):
                // Foes come first in the list, so the drain is complete by now: 300 HP among three
                // allies gives each 100.
                return Heal(deed, effect, target, deed.Drained / all.Count(ally => ally.IsHero == target.IsHero));
            case Does.Attack or Does.PenetrationAttack or Does.Drain:
                return Strike(deed, effect, target);
            case Does.HpHeal:
                return Heal(deed, effect, target, (int)(Strength(actor, ally => ally.Intellect) * deed.Boost * effect.BuffRatio / 100));
            case Does.Resurrection:
                return Raise(deed, effect, target);

            // All heroes share their points, so only the first target shows them.
            case Does.ExtraBp when target == all[0]:
                AddPoints(effect.BuffRatio);
                return Info(effect, actor, points: [effect.BuffRatio]);
            // A charge does nothing here, since Use has already counted it in the boost.
            case Does.ExtraBp or Does.ChargeSpecial:
                return Info(effect, actor);
            case Does.CancelDebuff:
                // FindAll returns a new list, so spells can be removed during the loop.
                foreach (var spell in target.Spells.FindAll(spell => !spell.IsGood))
                    Remove(target, spell);
                return Info(effect, actor);
            case var does when BuffContent.Lasts(does):
                Cast(deed, effect, target);
                return Info(effect, actor);
            case var does:
                throw new NotSupportedException($"No battle knows {does}.");
        }
    }

    /// <summary>Seals use the average of the main squad.</summary>
    double Strength(Fighter? actor, Func<Fighter, double> figure) =>
        actor != null ? figure(actor) : _plan.Heroes.Where(hero => hero.Squad == 0).Select(figure).DefaultIfEmpty(1).Average();
}
