using Mirel.Engine;

namespace Mirel.MVRP.Data;

/// <summary>A range of whole numbers, both ends included.</summary>
public readonly record struct MinMax(int Min, int Max)
{
    /// <summary>A new random number on every read.</summary>
    public int RandomValue => (int)Stage.Current.Random.NextInt64(Min, Max + 1L);

    public override string ToString() => $"{Min}..{Max}";
}
