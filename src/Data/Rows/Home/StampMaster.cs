namespace Tarvo.Data.Master;

/// <summary>A picture sent in the chat.</summary>
public sealed class StampMaster : Record
{
    public enum Kind
    {
        Message = 1,
        Seal = 2,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Name { get; init; } = "";
    public int Priority { get; init; }
    public string DisplayName { get; init; } = "";
    public string IsDefault { get; init; } = ""; // a flag, sent as text

    [JsonPropertyName("kind")]
    public Kind StampKind { get; init; }

    /// <summary>Creates a placeholder that has only a random kind.</summary>
    public static StampMaster Dummy() => new() { StampKind = GameRandom.Next(2) == 0 ? Kind.Message : Kind.Seal };
}
