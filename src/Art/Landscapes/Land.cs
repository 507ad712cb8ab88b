namespace Tarvo.Art;

/// <summary>
/// The look of a place in words: a setting, a light, landmarks and trimmings, as in "shore night pier lighthouse". If there are several
/// settings or lights, the last one counts, so a place can be written as its land and the differences. Unknown words are ignored.
/// </summary>
public readonly record struct Land
{
    readonly string? _words;

    /// <param name="words">Separated by spaces, or by underscores as in asset names.</param>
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

    /// <summary>The landmarks and trimmings that the words name; if there are none, those that are usual in the setting.</summary>
    internal string[] Things => Named is [] ? Split(Setting.Usual) : Named;

    internal string[] Named => [.. Words.Where(static word => !Settings.All.ContainsKey(word) && !Lights.All.ContainsKey(word))];

    string[] Words => Split(ToString());

    public static implicit operator Land(string words) => new(words);

    /// <summary>Returns the place that a name describes; if it describes none, a random one that depends on the seed.</summary>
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
