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

    /// <summary>The caller's number: its second notice is left out while the first is there. -1 is no caller.</summary>
    public int CallObjectID { get; init; } = -1;
}
