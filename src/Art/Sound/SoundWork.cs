namespace Tarvo.Art.Sound;

/// <summary>
/// Creates every sound of the game from its name, as 16-bit WAV files at 44.1 kHz. The same name always gives the same sound.
/// </summary>
public static class SoundWork
{
    /// <summary>The tunes by name: title, home, battle …</summary>
    public static IReadOnlyList<string> Tunes { get; } = [.. Sound.Tunes.All.Select(t => t.Name)];

    /// <summary>The short sounds by name: click, decide, hit …</summary>
    public static IReadOnlyCollection<string> Effects => Sound.Effects.Names;

    // Further names that the game uses for a sound.
    static readonly Dictionary<string, string> _others = new()
    {
        ["bgm_001"] = "title",
        ["bgm_010"] = "win",
        ["bgm_016"] = "map",
        ["bgm_044"] = "shop",
        ["bgm_081"] = "game",
        ["strike"] = "hit",
        ["attack"] = "hit",
        ["art"] = "magic",
        ["finale"] = "burst",
        ["leader"] = "buff",
        ["protect"] = "guard",
        ["ef"] = "burst",
        ["lv"] = "levelup",
        ["rankup"] = "levelup",
        ["gacha"] = "open",
        ["present"] = "reward",
        ["mission"] = "reward",
        ["story"] = "page",
    };

    /// <summary>
    /// Returns the sound at an address: "bgm_boss", "se_heal", "se_decide.wav". The words of the name select it. If none of them is known,
    /// it is the home tune or a light tap.
    /// </summary>
    public static byte[] ToWav(string address) => Paint(address).ToWav();

    public static Wave Paint(string address)
    {
        var name = Named(address);
        return Sound.Tunes.All.FirstOrDefault(t => t.Name == name)?.Render() ?? Sound.Effects.Render(name);
    }

    /// <summary>Returns the name among <see cref="Tunes"/> or <see cref="Effects"/> that an address stands for.</summary>
    public static string Named(string address)
    {
        var name = address.EndsWith(".wav", StringComparison.Ordinal) ? address[..^4] : address;
        var music = name.StartsWith("bgm", StringComparison.Ordinal);
        bool Known(string word) => music ? Tunes.Contains(word) : Effects.Contains(word);
        if (Known(name) || Tunes.Contains(name))
            return name;
        if (_others.TryGetValue(name, out var same))
            return same;
        var bare = name[(name.IndexOf('_', StringComparison.Ordinal) + 1)..];
        if (Known(bare))
            return bare;
        foreach (var word in name.ToLowerInvariant().Split('_'))
            if (Known(word))
                return word;
            else if (_others.TryGetValue(word, out same) && Known(same))
                return same;
        return music ? "home" : "click";
    }
}
