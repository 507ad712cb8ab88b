namespace Tarvo.Shared;

/// <summary>What became of a link.</summary>
public enum TransitionResult
{
    None = 0,
    ShowDialog = 1,
    LoadScene = 2,

    /// <summary>Its target isn't open; the player has read why.</summary>
    Failed = 3,
}
