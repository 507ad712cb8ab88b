using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>The first quest of an adventure's later stage: no victory opens it, only the player's gems. Clients don't get this table.</summary>
public sealed class StageGate : Record
{
    public string Code { get; init; } = "";

    /// <summary>One stage a day can be opened.</summary>
    public string OpensAt { get; init; } = "";
}
