namespace Tarvo.Shared;

/// <summary>The result of following a link.</summary>
public enum TransitionResult
{
    None = 0,
    ShowDialog = 1,
    LoadScene = 2,

    /// <summary>The target isn't available. The player may already know why.</summary>
    Failed = 3,
}
