namespace Tarvo.Shared;

/// <summary>The settings of one effect, which volumes blend by their weights.</summary>
public interface IVolumeComponent<T>
    where T : class, IVolumeComponent<T>
{
    /// <summary>The initial value of each blend.</summary>
    static abstract T Off { get; }

    /// <summary>Null if the volume doesn't set this effect.</summary>
    static abstract T? Of(Volume volume);

    bool IsActive();

    T To(T other, float weight);
}
