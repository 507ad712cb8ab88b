namespace Tarvo.Data.DTO;

/// <summary>
/// A run of the mini game. Its random numbers derive from the server's seed, so that the server can verify the score.
/// </summary>
public sealed class MiniGameStartDTO : Record
{
    public int Id { get; init; }

    /// <summary>The generator's state, which every random number changes.</summary>
    public uint RandomSeed { get; set; }
    public long BasePoint { get; init; }

    /// <summary>The seed at the start of the run, sent back with its score.</summary>
    public uint StartRandomSeed { get; private set; }

    public override void OnAfterDeserialize() => StartRandomSeed = RandomSeed;

    public uint RandomValue()
    {
        RandomSeed ^= RandomSeed << 13;
        RandomSeed ^= RandomSeed >> 17;
        RandomSeed ^= RandomSeed << 5;
        return RandomSeed;
    }
}
