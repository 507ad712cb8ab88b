namespace Mirel.Engine;

/// <summary>
/// The singletons of a run: models, lookups, settings, services. Each is created on first use and injected afterwards, so that they can
/// refer to each other in cycles.
/// </summary>
public sealed class SharedThings
{
    readonly Dictionary<Type, object> _things = [];

    public T Get<T>()
        where T : class => (T)Get(typeof(T))!;

    /// <summary>Returns the object of this type, created on first use. Null for an abstract type without a registered object.</summary>
    public object? Get(Type type)
    {
        if (_things.TryGetValue(type, out var thing))
            return thing;
        if (type.IsAbstract || type.IsValueType || type == typeof(string) || typeof(Component).IsAssignableFrom(type))
            return null;
        var made = Activator.CreateInstance(type, nonPublic: true)!;
        _things[type] = made;
        Injector.FillMembers(made);
        (made as ISharedSetUp)?.OnFilled();
        return made;
    }

    /// <summary>Registers an object for a type, instead of the one that would be created.</summary>
    public T Use<T>(T thing)
        where T : class
    {
        _things[typeof(T)] = thing;
        _things[thing.GetType()] = thing;
        Injector.FillMembers(thing);
        return thing;
    }
}

/// <summary>A shared object that has something to do after its injection.</summary>
public interface ISharedSetUp
{
    void OnFilled();
}
