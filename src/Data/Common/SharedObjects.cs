namespace Tarvo.Data;

/// <summary>
/// Holds shared objects where there is no stage to keep them, as in tools and tests. Creates each when it is first needed.
/// </summary>
public sealed class SharedObjects
{
    readonly Dictionary<Type, object> _objects = [];

    public IEnumerable<object> All => _objects.Values;

    public T Get<T>()
        where T : class => (T)Get(typeof(T));

    /// <summary>Registers an object for a type that can't be created automatically.</summary>
    public void Use<T>(T shared)
        where T : class => _objects[typeof(T)] = shared;

    object Get(Type type)
    {
        if (!_objects.TryGetValue(type, out var shared))
        {
            _objects.Add(type, shared = Activator.CreateInstance(type)!);
            SharedAttribute.Fill(shared, Get);
        }
        return shared;
    }
}
