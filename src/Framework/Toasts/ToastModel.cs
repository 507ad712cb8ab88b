namespace Mirel.MVRP.Model;

/// <summary>A short notice.</summary>
public sealed class ToastModel
{
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>Seconds.</summary>
    public float FadeInTime { get; init; } = 0.1f;
    public float DisplayTime { get; init; } = 0.7f;
    public float FadeOutTime { get; init; } = 0.1f;

    /// <summary>Identifies the caller. Its second notice is dropped while the first is showing or waiting. -1 for no caller.</summary>
    public int CallObjectID { get; init; } = -1;
}
