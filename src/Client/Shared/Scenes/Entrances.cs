using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// What a screen does when the player comes to it anew, from the menu or by a link: it forgets what was chosen before, takes up what the link
/// is about, and names what has to be loaded. Its feature says so where it adds the screen.
/// </summary>
public static class Entrances
{
    static readonly Dictionary<SceneCodes, Func<string, IEnumerable<string>>> _all = [];

    /// <param name="enter">Takes the code of a shop, a gacha, an event …, or nothing; answers addresses of assets.</param>
    public static void Prepare(SceneCodes screen, Func<string, IEnumerable<string>> enter) => _all[screen] = enter;

    internal static IEnumerable<string> Enter(SceneCodes screen, string code = "") => _all.GetValueOrDefault(screen)?.Invoke(code) ?? [];
}
