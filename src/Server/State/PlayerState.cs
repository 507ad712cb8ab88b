using System.Text.Json;

namespace Tarvo.Server.State;

/// <summary>
/// One player's state in one file: a JSON object with a section for each domain. A section is a plain class that exists as soon as a call
/// gets it, so a new domain changes no other code. Only sections that a call has got are written, and <see cref="Undo"/> resets exactly
/// those to what the file says.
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

    /// <summary>The state for callers without a player: empty, and never stored.</summary>
    internal static PlayerState Nobody() => new(0, new PlayerFile(""), []);

    /// <summary>Whether the player exists. A first call that failed leaves only an empty place.</summary>
    internal bool IsSaved => _saved.Count > 0;

    /// <summary>Runs the calls of one player one after the other. Hold it while you use the state.</summary>
    internal SemaphoreSlim Gate { get; } = new(1, 1);

    /// <summary>Returns the section, to read and to change. Valid until the end of the call.</summary>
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

    /// <summary>Whether the current call has got the section, and so may have changed it.</summary>
    public bool IsTouched<T>() => _touched.Contains(typeof(T));

    /// <summary>A copy of the section as last saved. It needs no lock, so use only this for other players.</summary>
    public T Peek<T>()
        where T : class, new() => _saved.TryGetValue(Name(typeof(T)), out var json) ? ServerJson.Read<T>(json) : new T();

    /// <summary>Runs an action that others notice, once the current call's changes are saved; not if they can't be saved.</summary>
    internal void OnceSaved(Action effect) => _effects.Add(effect);

    /// <summary>Saves what has changed since the last time. Once this returns, the changes survive a kill.</summary>
    internal void Save()
    {
        if (ID == 0)
            return;
        if (Changes() is { } changed)
        {
            File.Write(changed);
            _saved = changed;
        }

        _touched.Clear();
        foreach (var effect in _effects)
            effect();
        _effects.Clear();
    }

    /// <summary>Keeps the changes in memory only, for those that every start makes again. The next save includes them.</summary>
    internal void Keep()
    {
        _saved = Changes() ?? _saved;
        _touched.Clear();
    }

    /// <summary>Reads every section once, to find damage at the start and not in the middle of a call.</summary>
    /// <exception cref="JsonException">The sections aren't those of a player.</exception>
    internal static void Check(Dictionary<string, byte[]> sections)
    {
        if (!sections.ContainsKey(Name(typeof(AccountSection))))
            throw new JsonException("It has no account.");
        foreach (var (name, json) in sections)
            if (_sectionTypes.TryGetValue(name, out var type) && JsonSerializer.Deserialize(json, type, ServerJson.Options) == null)
                throw new JsonException($"The section {name} is null.");
    }

    /// <summary>All sections with the current changes; null if there are none.</summary>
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

    /// <summary>Discards the current call's changes.</summary>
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
