namespace Tarvo.Server.State;

public sealed class ChatSection
{
    /// <summary>New stamps that the player hasn't seen in the list yet.</summary>
    public List<string> NewStamps { get; set; } = [];
}
