using Tarvo.Server.Content;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>A hero or a monster in a battle, with its stats.</summary>
sealed class Fighter(int index, string code, int maxHp)
{
    /// <summary>The most by which all spells together change a value, in per cent.</summary>
    const int MostPercent = 80;

    /// <summary>The most that armour absorbs, so that every hit does damage.</summary>
    public const double MostDefense = 0.9;

    /// <summary>Milliseconds between two turns of a fighter with an agility of 60.</summary>
    const int UsualTurn = 7500;

    public int Index { get; } = index;
    public string Code { get; } = code;

    /// <summary>The player's unit; 0 for a monster.</summary>
    public long UnitID { get; init; }
    public string Name { get; init; } = "";
    public bool IsHero { get; init; }
    public bool IsBoss { get; init; }

    /// <summary>0 is the main squad, 3 the ace. Monsters have waves instead.</summary>
    public int Squad { get; init; }
    public int Wave { get; init; } = 1;
    public int Place { get; init; }

    public UnitEnum.ELEMENT Element { get; init; }
    public UnitEnum.KIND Weapon { get; init; }
    public IReadOnlyList<UnitEnum.KIND> Weaknesses { get; init; } = [];

    public int MaxHp { get; set; } = maxHp;

    /// <summary>How many times the usual HP of its kind it has. Its guards absorb no more for that.</summary>
    public int Toughness { get; set; } = 1;
    public int Hp { get; set; } = maxHp;
    public int Mp { get; init; }
    public double Offense { get; set; }
    public double Intellect { get; set; }
    public double Agility { get; set; }

    /// <summary>The share of a hit that armour absorbs.</summary>
    public double Defense { get; set; }
    public double CriticalChance { get; set; }
    public double CriticalDamage { get; init; } = 0.5;

    /// <summary>Multiplies all damage dealt.</summary>
    public double Fervor { get; init; } = 1;

    public List<Technique> Techniques { get; init; } = [];
    public List<Technique> Finales { get; init; } = [];

    public bool IsLeader { get; init; }
    public string LeaderAbility { get; init; } = "";

    /// <summary>Whether a leader's ability helps this fighter.</summary>
    public bool IsLed { get; set; }
    public IReadOnlyList<string> Passives { get; init; } = [];
    public List<string> Links { get; } = [];

    public List<Spell> Spells { get; } = [];

    /// <summary>Milliseconds until the next turn.</summary>
    public int Wait { get; set; }

    /// <summary>A monster's position in its cycle of abilities.</summary>
    public int Moves { get; set; }

    /// <summary>The attack that a monster has announced for its next turn.</summary>
    public Technique? Announced { get; set; }
    public long DamageTaken { get; set; }

    public bool IsAlive => Hp > 0;

    public int TurnLength => (int)(UsualTurn * 100 / (40 + Math.Clamp(Agility * (1 + Sum(Does.Speed)), 20, 300)));

    /// <summary>The combined effect of all spells of a kind; 0.2 adds a fifth.</summary>
    public double Sum(Does does) =>
        Math.Clamp(Spells.Where(spell => spell.Does == does).Sum(spell => spell.Power), -MostPercent, MostPercent) / 100.0;

    /// <summary>Attack, with everything that raises or lowers it.</summary>
    public double Might => Offense * Fervor * (1 + Sum(Does.AttackDamage) + Sum(Does.GuardianBuff) + Total(Does.StackBuff));

    /// <summary>The chance of a critical hit, with everything that raises or lowers it.</summary>
    public double Keenness => CriticalChance + Sum(Does.Critical) + Sum(Does.GuardianCriticalBuff);

    /// <summary>The damage that attackers take from this fighter, however hard they hit.</summary>
    public double Thorns => MaxHp * Sum(Does.TransReflectionHp) + Intellect * Total(Does.TransReflectionInt);

    /// <summary>The factor on the cost of this fighter's special abilities.</summary>
    public float CostRatio => (float)(1 - Sum(BuffContent.Discount));

    /// <summary>Like <see cref="Sum"/>, for spells without a limit.</summary>
    public double Total(Does does) => Spells.Where(spell => spell.Does == does).Sum(spell => spell.Power * spell.Stacks) / 100.0;

    public Spell? Under(Does does) => Spells.Find(spell => spell.Does == does);

    /// <summary>The share of a hit that spells absorb, apart from guards; below 0 they add damage.</summary>
    public double ShieldAgainst(UnitEnum.ELEMENT element)
    {
        var ward = Spells.Where(spell => spell.Does == Does.Resist && spell.Source.Ward == element).Sum(spell => spell.Power) / 100.0;
        const double most = MostPercent / 100.0;
        var form = Sum(Does.GuardianBuff) + Sum(Does.GuardianCriticalBuff) + Sum(Does.GuardianCancelConditionBuff);
        return Math.Clamp(Sum(Does.Protect) + Sum(Does.DefenseDamage) + form + ward, -most, most);
    }

    /// <summary>Truncated as in the client, so that both agree on what the player can afford.</summary>
    public int CostOf(Technique finale) => (int)(finale.Row.ReduceSpecialPoint * CostRatio);

    public bool HasSpiritFor(Technique finale) => (Under(Does.StackBuff)?.Stacks ?? 0) >= finale.Row.RequiredBuffAmount;

    /// <summary>Raises a figure for the whole battle.</summary>
    public void Strengthen(Does does, int percent)
    {
        var factor = 1 + percent / 100.0;
        switch (does)
        {
            case Does.MaxHp:
                MaxHp = Hp = (int)(MaxHp * factor);
                break;
            case Does.AttackDamage:
                Offense *= factor;
                break;
            case Does.Intellect:
                Intellect *= factor;
                break;
            case Does.Speed:
                Agility *= factor;
                break;
            case Does.Critical:
                CriticalChance += percent / 100.0;
                break;
            case Does.Protect or Does.DefenseDamage:
                Defense = Math.Min(MostDefense, Defense + percent / 100.0);
                break;
            default:
                throw new NotSupportedException($"No battle knows a passive {does}.");
        }
    }
}
