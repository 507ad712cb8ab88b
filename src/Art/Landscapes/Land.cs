namespace Tarvo.Art;

/// <summary>
/// How a place looks, in words: a setting, a light, and whatever stands, lies or flies there, as in "shore night pier lighthouse".
/// Of two settings or lights the later counts, so a spot is written as its land and what differs. Other words are passed over.
/// </summary>
public readonly record struct Land
{
    readonly string? _words;

    /// <param name="words">Parted by spaces, or by underscores as in the name of an asset.</param>
    public Land(string words)
    {
        var all = Split(words);
        string?[] kept =
        [
            all.LastOrDefault(Settings.All.ContainsKey) ?? "meadow",
            all.LastOrDefault(Lights.All.ContainsKey),
            .. all.Where(static word => Landmarks.All.ContainsKey(word) || Trimmings.All.ContainsKey(word)).Distinct(),
        ];
        _words = string.Join(' ', kept.OfType<string>());
    }

    public static Land Meadow => "meadow";
    public static Land Dusk => "meadow dusk";
    public static Land Night => "meadow night";
    public static Land Snow => "snow";
    public static Land Ember => "crags";
    public static Land Shore => "shore";

    /// <summary>All words, table by table.</summary>
    public static (string[] Settings, string[] Lights, string[] Landmarks, string[] Trimmings) Vocabulary =>
        ([.. Settings.All.Keys], [.. Lights.All.Keys], [.. Landmarks.All.Keys], [.. Trimmings.All.Keys]);

    /// <summary>Whether clouds may drift across the picture.</summary>
    public bool HasOpenSky => Setting.Cover is Cover.None && Light.Clouds > 0;

    internal Setting Setting => Settings.All[Words[0]];

    internal Light Light => Lights.All[Words.FirstOrDefault(Lights.All.ContainsKey) ?? Setting.Light];

    /// <summary>What the words put there; if nothing, what the setting is known for.</summary>
    internal string[] Things => Named is [] ? Split(Setting.Usual) : Named;

    internal string[] Named => [.. Words.Where(static word => !Settings.All.ContainsKey(word) && !Lights.All.ContainsKey(word))];

    string[] Words => Split(ToString());

    public static implicit operator Land(string words) => new(words);

    /// <summary>The place that a name speaks of; if it speaks of none, one of the islands by lot.</summary>
    public static Land Of(string name, int seed) =>
        Split(name).Any(IsWord) ? name : Lot.Of(seed, "land", "meadow", "shore", "woods", "valley", "snow", "cape dusk");

    public static IEnumerable<string> UnknownWords(string words) => Split(words).Where(static word => !IsWord(word));

    public override string ToString() => _words ?? "meadow";

    static bool IsWord(string word) =>
        Settings.All.ContainsKey(word)
        || Lights.All.ContainsKey(word)
        || Landmarks.All.ContainsKey(word)
        || Trimmings.All.ContainsKey(word);

    static string[] Split(string words) => words.ToLowerInvariant().Split([' ', '_'], StringSplitOptions.RemoveEmptyEntries);
}
