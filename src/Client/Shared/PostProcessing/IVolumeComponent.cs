namespace Tarvo.Shared;

/// <summary>The settings of one effect, which volumes blend by their weights.</summary>
public interface IVolumeComponent<T>
    where T : class, IVolumeComponent<T>
{
    /// <summary>What every blend starts from.</summary>
    static abstract T Off { get; }

    /// <summary>Null where the volume leaves this effect alone.</summary>
    static abstract T? Of(Volume volume);

    bool IsActive();

    T To(T other, float weight);
}
