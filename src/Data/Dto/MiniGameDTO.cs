using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The mini game as the player finds it.</summary>
public sealed class MiniGameDTO : Record
{
    public long BestScore { get; set; }
    public string MasterCode { get; init; } = "";
    public int Rank { get; init; }
    public int TotalRank { get; init; }
    public string DailyContentRankingMasterCode { get; init; } = "";
    public string TotalContentRankingMasterCode { get; init; } = "";
    public IReadOnlyList<string> SealCodes { get; init; } = [];
    public string StartStoryCode { get; init; } = "";
    public MiniGameMaster? Master { get; private set; }

    public void SetMaster(MiniGameMaster? master) => Master = master;
}

/// <summary>One run. Its lots follow from the server's seed, so that the server can check the score.</summary>
public sealed class MiniGameStartDTO : Record
{
    public int Id { get; init; }

    /// <summary>The generator's state, which every draw changes.</summary>
    public uint RandomSeed { get; set; }
    public long BasePoint { get; init; }

    /// <summary>What the run began with, sent back with its score.</summary>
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

/// <summary>The score of a finished run.</summary>
public sealed class MiniGameCompleteDTO : Record
{
    public long Score { get; init; }
    public long BestScore { get; init; }
}
