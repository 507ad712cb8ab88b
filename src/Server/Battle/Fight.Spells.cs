using Tarvo.Data.Battle.EventInfo;
using Tarvo.Server.Content;
using Breaks = Tarvo.Data.Master.ActiveAbilityEffectMaster.KIND;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Status = Tarvo.Data.Battle.EventInfo.BuffInfo.EFFECT_STATUS;
using Tick = Tarvo.Data.Battle.EventInfo.HotDotInfo.HotDotType;

namespace Tarvo.Server.Battle;

/// <summary>Spells, the lasting effects of abilities: how they begin, work and end.</summary>
partial class Fight
{
    const int MostStacks = 9;

    /// <summary>Spells that have begun or ended. They are reported after the action that caused it.</summary>
    readonly List<(Fighter Bearer, Spell Spell, bool Starts, Status Status)> _changes = [];

    /// <summary>The same ability renews its spell, and a fighter has at most one guard and one kind of spirit.</summary>
    void Cast(Deed deed, ActiveAbilityEffectMaster effect, Fighter target)
    {
        var does = (Does)effect.Kind;
        if (does == Does.Poison && Spend(target, BuffContent.Antidote))
            return;
        var isSingle = does is Does.Skin or Does.StackBuff or BuffContent.Antidote or BuffContent.Endure;
        var spell = target.Spells.Find(old => old.Does == does && (isSingle || old.Source.Row.GroupCode == deed.Technique.Row.GroupCode));
        if (does == Does.Skin && spell != null && spell.Source.Code != deed.Technique.Code)
        {
            if (!IsBetterGuarded(target, deed.Technique, effect))
                return;
            Remove(target, spell);
            spell = null;
        }

        if (spell == null)
        {
            target.Spells.Add(
                spell = new(effect, deed.Technique)
                {
                    Caster = deed.Actor,
                    Dose = DoseOf(effect, deed.Actor, target),
                    Stacks = does == Does.StackBuff ? 0 : 1,
                }
            );
            if (does == Does.MaxHp)
                (target.MaxHp, target.Hp) = (target.MaxHp + spell.Dose, target.Hp + spell.Dose);
        }

        Renew(spell, effect.BuffNum, target);

        // Clients name a spell when the ability that it comes from hits, but this may be another ability.
        if (spell.Source.Code == deed.Technique.Code)
            _changes.Add((target, spell, true, does == Does.Skin ? Status.BUFF_PREMONITIONS : Status.NONE));
    }

    int DoseOf(ActiveAbilityEffectMaster effect, Fighter? actor, Fighter target) =>
        (Does)effect.Kind switch
        {
            Does.HpRegene => (int)(Strength(actor, ally => ally.Intellect) * effect.BuffRatio / 100),
            Does.Poison => Math.Max(1, (int)(Strength(actor, ally => ally.Offense) * -effect.BuffRatio / 100)),
            Does.MaxHp => (int)((long)target.MaxHp * effect.BuffRatio / 100),
            _ => 0,
        };

    /// <summary>Whether the guard improves on the target's: of two guards, the one that absorbs more stays.</summary>
    static bool IsBetterGuarded(Fighter target, Technique technique, ActiveAbilityEffectMaster effect) =>
        target.Under(Does.Skin) is not { } guard || (guard.Source.Code != technique.Code && guard.Holds < HoldsOf(effect, target));

    static int HoldsOf(ActiveAbilityEffectMaster effect, Fighter bearer) =>
        effect.CancelConditionKind == (int)Breaks.Ratio
            ? (int)((long)bearer.MaxHp * effect.CancelThreshold / 100 / bearer.Toughness)
            : effect.CancelThreshold;

    static void Renew(Spell spell, int times, Fighter bearer)
    {
        if (spell.Does == Does.StackBuff)
            spell.Stacks = Math.Min(MostStacks, spell.Stacks + times);
        else if (spell.Does == BuffContent.Antidote)
            spell.Stacks = Math.Max(spell.Stacks, times);
        else if (spell.IsGuard)
            spell.Holds = HoldsOf(spell.Effect, bearer);
        // Spells that come with a guard last as long as the guard.
        else if (!bearer.Spells.Exists(other => other.IsGuard && other.Source == spell.Source))
            spell.Turns = Math.Max(spell.Turns ?? 1, times);
    }

    /// <summary>Wears guards down. A broken one ends the spells that came with it, and restarts a monster's wait for its turn.</summary>
    /// <param name="damage">As shown to the player, without what a guard has absorbed.</param>
    void WearGuard(Fighter target, int damage)
    {
        foreach (var guard in target.Spells.FindAll(static spell => spell.IsGuard))
        {
            guard.Holds = Math.Max(0, guard.Holds - (guard.Effect.CancelConditionKind == (int)Breaks.AttackCount ? 1 : damage));
            if (guard.Holds > 0)
                continue;
            foreach (var spell in target.Spells.FindAll(spell => spell.Source == guard.Source))
                Remove(target, spell, spell == guard ? Status.BUFF_REMOVED : Status.NONE);
            if (!target.IsHero)
                target.Wait = target.TurnLength;
        }
    }

    /// <returns>False if the bearer has no such spell.</returns>
    bool Spend(Fighter bearer, Does does, int stacks = 1)
    {
        if (bearer.Under(does) is not { } spell)
            return false;
        if ((spell.Stacks -= stacks) <= 0)
            Remove(bearer, spell, Status.BUFF_USED);
        return true;
    }

    /// <summary>Applies the spells at the beginning of a turn. They heal, hurt and wear off.</summary>
    void SufferSpells(Fighter fighter)
    {
        foreach (var spell in fighter.Spells.ToList())
        {
            // Poison may have felled the fighter, or used up another spell.
            if (!fighter.Spells.Contains(spell))
                continue;
            Suffer(fighter, spell);
            if (fighter.IsAlive && --spell.Turns == 0)
                Remove(fighter, spell);
        }

        TellSpells();
    }

    void Suffer(Fighter fighter, Spell spell)
    {
        switch (spell.Does)
        {
            case Does.HpRegene when Heal(spell.Caster, fighter, spell.Dose) is > 0 and var healed:
                TellTick(Tick.HpHot, healed);
                break;
            case Does.Poison when PoisonDamage(fighter, spell) is > 0 and var damage:
                TellTick(Tick.HpDot, -damage, Hurt(spell.Caster, fighter, damage));
                break;
            case Does.MpRecover:
                AddPoints(spell.Power);
                TellTick(Tick.MpHot, spell.Power);
                break;
        }

        void TellTick(Tick type, int value, bool isEndured = false) =>
            Tell(
                "hot_dot",
                new HotDotInfo
                {
                    Value = value,
                    Type = type,
                    Actor = InfoOf(fighter),
                    Dead = !fighter.IsAlive,
                    EffectType = TypeOf(isEndured),
                }
            );
    }

    /// <summary>Poison leaves the last monster its last HP, so that the player sees the blow that wins the battle.</summary>
    int PoisonDamage(Fighter fighter, Spell poison) =>
        !fighter.IsHero && Wave == LastWave && Monsters.Count(monster => monster.IsAlive) == 1
            ? Math.Min(poison.Dose, fighter.Hp - 1)
            : poison.Dose;

    void Remove(Fighter bearer, Spell spell, Status status = Status.NONE)
    {
        Lift(bearer, spell);
        _changes.Add((bearer, spell, false, status));
    }

    /// <summary>Removes a spell without reporting it.</summary>
    static void Lift(Fighter bearer, Spell spell)
    {
        bearer.Spells.Remove(spell);
        if (spell.Does != Does.MaxHp)
            return;
        bearer.MaxHp -= spell.Dose;
        bearer.Hp = Math.Min(bearer.Hp, bearer.MaxHp);
    }

    void TellSpells()
    {
        // Clients write the name of a new spell under its bearer. Under all allies, it would hide the fight.
        var named = new HashSet<(bool, Does, string)>();
        foreach (var (bearer, spell, starts, status) in _changes.Where(change => change.Bearer.IsAlive))
        {
            var isNamed = starts && named.Add((bearer.IsHero, spell.Does, spell.Source.Code));
            // Without the flag, clients show no bubbles on a poisoned unit.
            Tell("buff_notify", InfoOf(spell, starts, bearer, status, isNamed || spell.Does == Does.Poison));
        }
        _changes.Clear();
    }
}
