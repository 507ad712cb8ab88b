namespace Tarvo.Model;

/// <summary>How far a new player is.</summary>
public sealed class TutorialStateModel
{
    /// <summary>As entered; the server has it once the player has confirmed it.</summary>
    public string PlayerName { get; set; } = "";
}
