namespace Tarvo.Data.DTO;

/// <summary>A party that has fought. Its units and seals can't be used again.</summary>
public sealed class AllOutBattlePartyDTO : Record
{
    public long ID { get; init; }
    public long AllOutBattleID { get; init; }
    public int Index { get; init; }

    [JsonPropertyName("used_unit_ids")]
    public IReadOnlyList<long> UsedUnitIDs { get; init; } = [];

    [JsonPropertyName("used_seal_ids")]
    public IReadOnlyList<long> UsedSealIDs { get; init; } = [];
}
