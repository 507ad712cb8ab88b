using Tarvo.Art.Sound;
using Tarvo.Data.Container;

namespace Tarvo.Kit;

/// <summary>The sounds of all controls that have no table of their own. They are made beside the game while its first screen appears.</summary>
static class SystemSounds
{
    static readonly Task<SystemSEData> _making = Task.Run(Make);

    public static SystemSEData Data => _making.GetAwaiter().GetResult();

    /// <summary>Starts making them, so that the first tap needn't wait.</summary>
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
