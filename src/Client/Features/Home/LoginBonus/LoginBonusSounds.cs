using Mirel.Engine;
using Tarvo.Art.Sound;

namespace Tarvo.Shared;

/// <summary>Made beside the game while the screen is built.</summary>
static class LoginBonusSounds
{
    /// <summary>
    /// Static fields are set together, so the first use of one clip starts the work for all four in
    /// the background.
    /// </summary>
    static readonly Task<AudioClip> _show = Make("open"),
        _get = Make("seal"),
        _next = Make("star"),
        _reward = Make("reward");

    /// <summary>
    /// Blocks the caller until the clip is ready, and throws if making it failed.
    /// </summary>
    public static AudioClip Show => _show.GetAwaiter().GetResult();
    public static AudioClip Get => _get.GetAwaiter().GetResult();
    public static AudioClip Next => _next.GetAwaiter().GetResult();
    public static AudioClip Reward => _reward.GetAwaiter().GetResult();

    static Task<AudioClip> Make(string name) => Task.Run(() => AudioClip.FromWav(name, SoundWork.ToWav(name)));
}
