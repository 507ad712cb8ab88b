using System.Text.Json;

namespace Tarvo.Server.State;

/// <summary>
/// One player's state, one file: a JSON object with a section for each domain. A section is a plain class; asking for
/// it is all it takes, so a new domain touches nobody else's code. Only the sections that a call asked for are written
/// anew, and <see cref="Undo"/> brings exactly those back to what the file says.
/// </summary>
public sealed class PlayerState
{
    static readonly Dictionary<string, Type> _sectionTypes = TypeFinder
        .EndingIn("Section", typeof(PlayerState).Assembly)
        .ToDictionary(Name);

    readonly Dictionary<Type, object> _sections = [];
    readonly HashSet<Type> _touched = [];
    readonly List<Action> _effects = [];
    volatile Dictionary<string, byte[]> _saved;

    internal PlayerState(long id, PlayerFile file, Dictionary<string, byte[]> saved)
    {
        ID = id;
        File = file;
        _saved = saved;
    }

    public long ID { get; }

    internal PlayerFile File { get; }

    /// <summary>The state of somebody who has no player yet: everything at its beginning, and nothing is ever stored.</summary>
    internal static PlayerState Nobody() => new(0, new PlayerFile(""), []);

    /// <summary>Whether the player has come into being; a first call that failed leaves only the place for one.</summary>
    internal bool IsSaved => _saved.Count > 0;

    /// <summary>Whether this server has saved anything since it read the file.</summary>
    internal bool IsPlayedHere { get; private set; }

    /// <summary>Calls of one player run one after the other; whoever uses the state holds this.</summary>
    internal SemaphoreSlim Gate { get; } = new(1, 1);

    /// <summary>The section, to read and to change. Valid until the end of the call.</summary>
    public T Get<T>()
        where T : class, new()
    {
        _touched.Add(typeof(T));
        if (_sections.TryGetValue(typeof(T), out var section))
            return (T)section;
        var loaded = Peek<T>();
        _sections[typeof(T)] = loaded;
        return loaded;
    }

    /// <summary>Whether the call in hand has asked for the section, so that it may have changed.</summary>
    public bool IsTouched<T>() => _touched.Contains(typeof(T));

    /// <summary>A copy of the section as last saved. The only thing that may be asked about another player: it needs no lock.</summary>
    public T Peek<T>()
        where T : class, new() => _saved.TryGetValue(Name(typeof(T)), out var json) ? ServerJson.Read<T>(json) : new T();

    /// <summary>What others notice of the call in hand. It happens once the changes are in the file, and not if they can't be kept.</summary>
    internal void OnceSaved(Action effect) => _effects.Add(effect);

    /// <summary>Writes what changed since the last time; when this returns, it survives a kill.</summary>
    internal void Save()
    {
        if (ID == 0)
            return;
        if (Changes() is { } changed)
        {
            File.Write(changed);
            (_saved, IsPlayedHere) = (changed, true);
        }

        _touched.Clear();
        foreach (var effect in _effects)
            effect();
        _effects.Clear();
    }

    /// <summary>Holds what changed without writing it, for changes that every start makes again; the next save takes them along.</summary>
    internal void Keep()
    {
        _saved = Changes() ?? _saved;
        _touched.Clear();
    }

    /// <summary>Writes what was saved last in place of an older version. The same one may only have got another time, as on network drives.</summary>
    internal void WriteOver(Dictionary<string, byte[]> older)
    {
        if (_saved.Any(section => !older.TryGetValue(section.Key, out var json) || !json.AsSpan().SequenceEqual(section.Value)))
            File.Write(_saved);
    }

    /// <summary>Goes on from what another server has saved. No call is in hand.</summary>
    internal void GoOnFrom(Dictionary<string, byte[]> saved)
    {
        (_saved, IsPlayedHere) = (saved, false);
        _sections.Clear();
    }

    /// <summary>Reads every section once, so that a damaged one is found at the start and not in the middle of a call.</summary>
    /// <exception cref="JsonException">The sections are not those of a player.</exception>
    internal static void Check(Dictionary<string, byte[]> sections)
    {
        if (!sections.ContainsKey(Name(typeof(AccountSection))))
            throw new JsonException("It has no account.");
        foreach (var (name, json) in sections)
            if (_sectionTypes.TryGetValue(name, out var type) && JsonSerializer.Deserialize(json, type, ServerJson.Options) == null)
                throw new JsonException($"The section {name} is null.");
    }

    /// <summary>All sections as they are now; null if they are as saved.</summary>
    Dictionary<string, byte[]>? Changes()
    {
        Dictionary<string, byte[]>? changed = null;
        foreach (var type in _touched)
        {
            var name = Name(type);
            var json = ServerJson.Write(_sections[type]);
            if (_saved.TryGetValue(name, out var old) && old.AsSpan().SequenceEqual(json))
                continue;
            changed ??= new Dictionary<string, byte[]>(_saved);
            changed[name] = json;
        }

        return changed;
    }

    /// <summary>Forgets what the call in hand has changed.</summary>
    internal void Undo()
    {
        foreach (var type in _touched)
            _sections.Remove(type);
        _touched.Clear();
        _effects.Clear();
    }

    /// <summary>"UnitsSection" is stored as "units".</summary>
    static string Name(Type type) => JsonNamingPolicy.SnakeCaseLower.ConvertName(type.Name.Replace("Section", ""));
}
