namespace Tarvo.Server.State;

/// <summary>A battle's outcome, which decides the rewards. What each hero did is only for the report, and isn't saved.</summary>
public sealed class BattleOutcome
{
    public BattleResultDTO.RESULT Result { get; set; }
    public int Milliseconds { get; set; }

    /// <summary>As shown to the player, and as it counts.</summary>
    public int Seconds => Milliseconds / 1000;

    /// <summary>Dealt to all monsters together.</summary>
    public long Damage { get; set; }
    public int FallenHeroes { get; set; }
    public int FallenMonsters { get; set; }
    public int Finales { get; set; }
    public int SealUses { get; set; }

    /// <summary>What each hero dealt, took and healed, by battle index.</summary>
    public Tally Given { get; } = new();
    public Tally Taken { get; } = new();
    public Tally Healed { get; } = new();

    public bool IsWon => Result == BattleResultDTO.RESULT.won;

    /// <summary>Returns a copy with another result and time.</summary>
    public BattleOutcome EndedAs(BattleResultDTO.RESULT result, int milliseconds)
    {
        var copy = (BattleOutcome)MemberwiseClone();
        (copy.Result, copy.Milliseconds) = (result, milliseconds);
        return copy;
    }

    public BattleFinishDTO.BattleReportDTO Report =>
        new()
        {
            Give = Given.Sums,
            GiveCount = Given.Counts,
            Take = Taken.Sums,
            TakeCount = Taken.Counts,
            Heal = Healed.Sums,
            HealCount = Healed.Counts,
            TotalDamage = (int)Math.Min(int.MaxValue, Damage),
        };

    /// <summary>Whether it earns a quest's star: 1 for a win, 2 for one without losses, 3 for one within a number of seconds.</summary>
    public bool Earns(QuestMissionMaster star) =>
        IsWon
        && star.Kind switch
        {
            1 => true,
            2 => FallenHeroes == 0,
            3 => Seconds <= star.KindAmount,
            _ => false,
        };

    /// <summary>Sums and counts by unit.</summary>
    public sealed class Tally
    {
        readonly SortedDictionary<int, (long Sum, int Count)> _byUnit = [];

        public void Add(int index, long value)
        {
            var (sum, count) = _byUnit.GetValueOrDefault(index);
            _byUnit[index] = (sum + value, count + 1);
        }

        public List<BattleFinishDTO.ReportValue> Sums => [.. _byUnit.Select(unit => Value(unit.Key, unit.Value.Sum))];
        public List<BattleFinishDTO.ReportValue> Counts => [.. _byUnit.Select(unit => Value(unit.Key, unit.Value.Count))];

        static BattleFinishDTO.ReportValue Value(int index, long value) =>
            new() { BattleIndex = index, Value = (int)Math.Min(int.MaxValue, value) };
    }
}
