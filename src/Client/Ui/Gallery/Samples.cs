using Mirel.Engine;

namespace Tarvo.Kit;

/// <summary>
/// Everything that the gallery can draw, by name. A feature lists its screens and dialogs, with sample data, in a class of its own
/// that is an <see cref="ISampleSource"/>.
/// </summary>
public static class Samples
{
    static readonly SortedDictionary<string, Func<SceneObject>> _all = new(StringComparer.Ordinal);

    public static IEnumerable<string> Names => _all.Keys;

    /// <param name="name">For the command line: small letters and hyphens.</param>
    /// <param name="make">Run on a running stage. The object is put into a full screen; what it needs behind it, it brings along.</param>
    public static void Add(string name, Func<SceneObject> make)
    {
        if (!_all.TryAdd(name, make))
            throw new ArgumentException($"There are two samples named {name}.");
    }

    /// <summary>A template for the sample; none when the name is unknown.</summary>
    public static ObjectTemplate? Find(string name) => _all.TryGetValue(name, out var make) ? new ObjectTemplate(name, make) : null;

    /// <summary>Lets every source of this assembly add its samples.</summary>
    public static void Gather()
    {
        if (_all.Count > 0)
            return;
        foreach (var type in typeof(Samples).Assembly.GetTypes())
            if (type is { IsClass: true, IsAbstract: false } && typeof(ISampleSource).IsAssignableFrom(type))
                ((ISampleSource)Activator.CreateInstance(type, nonPublic: true)!).AddSamples();
    }
}
