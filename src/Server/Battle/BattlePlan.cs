namespace Tarvo.Server.Battle;

/// <summary>All that a battle begins with.</summary>
sealed class BattlePlan
{
    /// <summary>What the gauge of special points holds in an ordinary battle.</summary>
    public const int UsualPoints = 3000;

    /// <summary>Faces with a special ability at hand, where they take turns.</summary>
    public const int FaceCount = 4;

    public required string QuestCode { get; init; }
    public required IReadOnlyList<Fighter> Heroes { get; init; }

    /// <summary>Of all waves.</summary>
    public required IReadOnlyList<Fighter> Monsters { get; init; }

    /// <summary>How hard one element hits another; pairs that are missing hit as usual.</summary>
    public required IReadOnlyDictionary<(UnitEnum.ELEMENT Own, UnitEnum.ELEMENT Target), float> Wheel { get; init; }
    public IReadOnlyList<Charm> Seals { get; init; } = [];

    /// <summary>Abilities that seals of a kind give together.</summary>
    public IReadOnlyList<string> Links { get; init; } = [];

    /// <summary>The player paid more for a flying start.</summary>
    public bool IsBuffed { get; init; }

    /// <summary>How fast special points gather: 1 is usual.</summary>
    public double PointGain { get; init; } = 1;
    public int MaxPoints { get; set; } = UsualPoints;

    /// <summary>Special abilities come round: only some heroes have theirs at hand, and the player may change them so often.</summary>
    public bool HasFaces { get; set; }
    public int Repicks { get; set; }

    /// <summary>The units whose faces the player wants at hand first.</summary>
    public IReadOnlyList<long> FirstFaces { get; set; } = [];

    /// <summary>There is no losing: the battle asks how much damage is done until it ends.</summary>
    public bool CountsDamage { get; set; }

    /// <summary>What the party consists of.</summary>
    public IReadOnlyList<long> UnitIDs { get; init; } = [];
    public IReadOnlyList<long> SealIDs { get; init; } = [];

    /// <summary>A seal in hand, which works by itself: by the clock, or with every finale.</summary>
    public sealed record Charm(int ID, int Hand, string SealCode, int Level, Technique Technique)
    {
        /// <summary>Milliseconds until it works again.</summary>
        public int Wait { get; set; }
        public bool JoinsFinales => Technique.Row.RecastSec == 0;
    }
}
