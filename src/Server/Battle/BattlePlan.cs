namespace Tarvo.Server.Battle;

/// <summary>Everything that a battle starts with.</summary>
sealed class BattlePlan
{
    /// <summary>The most special points in an ordinary battle.</summary>
    public const int UsualPoints = 3000;

    /// <summary>How many special abilities are at hand in battles where they take turns.</summary>
    public const int FaceCount = 4;

    public required string QuestCode { get; init; }
    public required IReadOnlyList<Fighter> Heroes { get; init; }

    /// <summary>Of all waves.</summary>
    public required IReadOnlyList<Fighter> Monsters { get; init; }

    /// <summary>Damage factors between elements; missing pairs have 1.</summary>
    public required IReadOnlyDictionary<(UnitEnum.ELEMENT Own, UnitEnum.ELEMENT Target), float> Wheel { get; init; }
    public IReadOnlyList<Charm> Seals { get; init; } = [];

    /// <summary>Passive abilities that seals give together.</summary>
    public IReadOnlyList<string> Links { get; init; } = [];

    /// <summary>Whether the player paid extra for the quest buff.</summary>
    public bool IsBuffed { get; init; }

    /// <summary>How fast special points accumulate; 1 is normal.</summary>
    public double PointGain { get; init; } = 1;
    public int MaxPoints { get; set; } = UsualPoints;

    /// <summary>Whether only some special abilities are at hand. The player may swap <see cref="Repicks"/> of them.</summary>
    public bool HasFaces { get; set; }
    public int Repicks { get; set; }

    /// <summary>The units whose special abilities the player wants at hand first.</summary>
    public IReadOnlyList<long> FirstFaces { get; set; } = [];

    /// <summary>Whether the battle can't be lost, and only measures the damage until it ends.</summary>
    public bool CountsDamage { get; set; }

    /// <summary>The party's units and seals.</summary>
    public IReadOnlyList<long> UnitIDs { get; init; } = [];
    public IReadOnlyList<long> SealIDs { get; init; } = [];

    /// <summary>A seal of the deck. It acts by itself: on a timer, or with every special ability.</summary>
    public sealed record Charm(int ID, int Hand, string SealCode, int Level, Technique Technique)
    {
        /// <summary>Milliseconds until it acts again.</summary>
        public int Wait { get; set; }
        public bool JoinsFinales => Technique.Row.RecastSec == 0;
    }
}
