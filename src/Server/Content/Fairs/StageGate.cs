using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>The first quest of an adventure's later stage, which only the player's gems open. Clients don't get this table.</summary>
public sealed class StageGate : Record
{
    public string Code { get; init; } = "";

    /// <summary>One stage can be opened per day.</summary>
    public string OpensAt { get; init; } = "";
}
