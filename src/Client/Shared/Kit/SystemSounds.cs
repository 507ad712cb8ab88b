using Tarvo.Art.Sound;
using Tarvo.Data.Container;

namespace Tarvo.Kit;

/// <summary>The default sounds of all controls. Generated in the background while the first screen appears.</summary>
static class SystemSounds
{
    static readonly Task<SystemSEData> _making = Task.Run(Make);

    public static SystemSEData Data => _making.GetAwaiter().GetResult();

    /// <summary>Starts to generate the sounds, so that the first tap doesn't have to wait.</summary>
    public static void Prepare() => _ = _making;

    static SystemSEData Make() =>
        new(
            Enum.GetValues<SystemSEData.Kind>()
                .Where(static kind => kind != SystemSEData.Kind.FREE)
                .Select(static kind =>
                {
                    var name = kind.ToString().ToLowerInvariant();
                    return new SEDataPack(kind, AudioClip.FromWav(name, SoundWork.ToWav(name)));
                })
        );
}
