namespace Tarvo.Server.State;

/// <summary>What the chat knows about the player.</summary>
public sealed class ChatSection
{
    /// <summary>Stamps that the player has got and not seen among the others yet.</summary>
    public List<string> NewStamps { get; set; } = [];
}
