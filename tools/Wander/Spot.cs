namespace Tarvo.Wander;

/// <summary>Where the player is: a screen, and the frontmost dialog over it, if any.</summary>
readonly record struct Spot(string Screen, string? Dialog)
{
    /// <summary>A dialog is the same place over any screen. Can be part of a file name.</summary>
    public string Place => Dialog ?? Screen;

    public override string ToString() => Dialog is null ? Screen : $"{Screen}/{Dialog}";
}
