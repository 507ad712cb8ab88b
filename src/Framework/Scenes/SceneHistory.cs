namespace Mirel.MVRP;

/// <summary>A screen that the player can go back to.</summary>
public sealed class SceneHistory(SceneCodes code, string value)
{
    public SceneCodes Code { get; } = code;
    public string Value { get; } = value;

    /// <summary>What the screen needs to be shown again.</summary>
    public object? BackData { get; set; }
}
