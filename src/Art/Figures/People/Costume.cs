using System.Collections.Concurrent;
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>
/// A look, parsed from its words. Each word is in one table, here or among the <see cref="Pieces"/>, and their order doesn't matter.
/// </summary>
sealed class Costume
{
    static readonly Dictionary<string, (float Wide, float Tall, float Head)> _builds = new()
    {
        ["middling"] = (1, 1.16f, .97f),
        ["small"] = (.92f, .88f, .98f),
        ["tall"] = (1, 1.5f, .86f),
        ["stout"] = (1.45f, 1.2f, .93f),
    };

    static readonly Dictionary<string, SKColor> _hairs = new()
    {
        ["chestnut-hair"] = new(0xFFB06C42),
        ["navy-hair"] = new(0xFF44609F),
        ["moss-hair"] = new(0xFF4F8559),
        ["ginger-hair"] = new(0xFFF5924E),
        ["lilac-hair"] = Lilac,
        ["black-hair"] = new(0xFF413C63),
        ["white-hair"] = new(0xFFFBF5EC),
        ["crimson-hair"] = new(0xFFC8404E),
        ["aqua-hair"] = new(0xFF74CFE0),
        ["brown-hair"] = new(0xFF75503F),
        ["blond-hair"] = new(0xFFFAD478),
        ["silver-hair"] = new(0xFFC3CCE8),
        ["berry-hair"] = new(0xFF96407F),
        ["mint-hair"] = new(0xFF8FE0C4),
        ["pink-hair"] = new(0xFFF99BB8),
        ["lime-hair"] = Lime,
        ["violet-hair"] = new(0xFF7B59B8),
    };

    static readonly Dictionary<string, SKColor> _skins = new()
    {
        ["fair-skin"] = new(0xFFFFE4D0),
        ["pale-skin"] = new(0xFFFFF1EA),
        ["tan-skin"] = new(0xFFEDB98E),
        ["brown-skin"] = new(0xFFBE845E),
    };

    static readonly Dictionary<string, SKColor> _trims = new()
    {
        ["cream-trim"] = Paper,
        ["gold-trim"] = Gold,
        ["red-trim"] = Scarlet,
        ["dark-trim"] = Sumi,
        ["blue-trim"] = new(0xFF62B4F0),
        ["pink-trim"] = Rose,
    };

    static readonly Dictionary<string, EyeShape> _eyes = Enum.GetValues<EyeShape>().ToDictionary(e => $"{e}-eyes".ToLowerInvariant());

    static readonly Dictionary<string, Mood> _tempers = new()
    {
        ["smiling"] = Mood.Smile,
        ["winking"] = Mood.Wink,
        ["cool"] = Mood.Cool,
        ["beaming"] = Mood.Joy,
        ["bold"] = Mood.Shout,
        ["shy"] = Mood.Shy,
        ["pensive"] = Mood.Thought,
    };

    static readonly HashSet<string> _vocabulary =
    [
        .. _builds.Keys,
        .. _hairs.Keys,
        .. _skins.Keys,
        .. _trims.Keys,
        .. _eyes.Keys,
        .. _tempers.Keys,
        .. Habits.All.Keys,
        .. new[]
        {
            Hairdos.Backs,
            Hairdos.Fringes,
            Outfits.All,
            Outfits.Over,
            Headwear.All,
            Burdens.All,
            Belongings.Carried,
            Belongings.Companions,
            Armoury.All,
        }.SelectMany(p => p.Keys),
    ];

    static readonly ConcurrentDictionary<string, Costume> _read = [];

    readonly string[] _words;

    Costume(string look)
    {
        _words = look.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        UnknownWords = [.. _words.Where(word => !_vocabulary.Contains(word))];
    }

    public static Costume Of(string look) => _read.GetOrAdd(look, words => new(words));

    /// <summary>Words that no table has. They are ignored, since a newer server may know more words than this program.</summary>
    public IReadOnlyList<string> UnknownWords { get; }

    public (float Wide, float Tall, float Head) Build => Chosen(_builds);
    public EyeShape Eyes => Chosen(_eyes);
    public Mood Temper => Chosen(_tempers);
    public (Stance Ease, Stance Flourish) Habit => Chosen(Habits.All);

    public Tones Tones(Element element) => new(element.Hue(), Chosen(_trims), Chosen(_hairs), Chosen(_skins));

    /// <summary>Returns the entry that the look names in a table; if it names none, the table's first entry.</summary>
    public T Chosen<T>(Dictionary<string, T> table) => table[_words.FirstOrDefault(table.ContainsKey) ?? table.Keys.First()];

    /// <summary>Returns all entries that the look names in a table, in the order of its words.</summary>
    public IEnumerable<Action<Cutout, Tones>> Named(Pieces table) => _words.Where(table.ContainsKey).Select(word => table[word]);

    /// <summary>Returns the words that make the album's angels and devils recognisable at a glance.</summary>
    public static string MarksOf(Being being) =>
        being switch
        {
            Being.Angel => "small halo wings",
            Being.Devil => "small horns bat-wings devil-tail sharp-eyes dark-trim",
            _ => "",
        };

    /// <summary>Returns a random look for a passer-by, without anything that belongs to a hero.</summary>
    public static string ByLot(int seed, Being being = Being.Person) =>
        string.Join(
            ' ',
            Lot.Of(seed, "build", "middling", "middling", "small", "tall"),
            Lot.Of(seed, "style", "short", "bob", "long", "ponytail", "curls", "braids", "spiky"),
            Lot.Of(seed, "fringe", [.. Hairdos.Fringes.Keys.Take(6)]),
            Lot.Of(seed, "hair", [.. _hairs.Keys]),
            Lot.Of(seed, "skin", [.. _skins.Keys]),
            Lot.Of(seed, "eyes", "round-eyes", "sharp-eyes", "soft-eyes"),
            Lot.Of(seed, "wear", "tunic", "robe", "frock", "armour", "coat"),
            Lot.Of(seed, "habit", "at-ease", "waving", "sentry"),
            being switch
            {
                Being.Angel => "halo wings",
                Being.Devil => "horns bat-wings",
                _ => Lot.Of(seed, "hat", "", "", "beret", "headband", "cape"),
            }
        );
}
