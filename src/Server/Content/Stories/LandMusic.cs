using Tarvo.Art.Sound;

namespace Tarvo.Server.Content;

/// <summary>The music of maps and battles. Some lands have their own versions, chosen by the first word of the place.</summary>
static class LandMusic
{
    public static string OfMap(string land) => Of("map", land) ?? "bgm_016";

    public static string OfBattle(string land, bool isBoss) => isBoss ? Of("boss", land) ?? "bgm_boss" : Of("battle", land) ?? "bgm_battle";

    static string? Of(string tune, string land) =>
        $"{tune}_{land.Split(' ', '_')[0]}" is var name && SoundWork.Tunes.Contains(name) ? "bgm_" + name : null;
}
