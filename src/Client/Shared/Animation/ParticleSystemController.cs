/*
 * Passes each command to the particle systems found under the object at first use. The list is
 * kept, so systems added later are not included, and destroyed ones are skipped.
 */
namespace Tarvo.Shared;

/// <summary>Controls all particle systems of an object together.</summary>
public sealed class ParticleSystemController : Component
{
    List<ParticleSystem>? _particleSystems;

    public IReadOnlyList<ParticleSystem> ParticleSystems => _particleSystems ??= Object.GetAllInChildren<ParticleSystem>();

    public void Play() => Each(static p => p.Play());

    public void Stop() => Each(static p => p.Stop());

    public void Pause() => Each(static p => p.Pause());

    /// <summary>
    /// One playing system is enough; an empty list gives false.
    /// </summary>
    public bool IsPlaying() => ParticleSystems.Any(static p => p is { IsGone: false, IsPlaying: true });

    void Each(Action<ParticleSystem> action)
    {
        foreach (var particles in ParticleSystems)
            if (!particles.IsGone)
                action(particles);
    }
}
