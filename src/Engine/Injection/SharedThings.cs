namespace Mirel.Engine;

/// <summary>
/// What lives once for the whole run: models, lookups, settings, services. Each is made when it is first asked for and then filled,
/// so they may refer to each other in circles.
/// </summary>
public sealed class SharedThings
{
    readonly Dictionary<Type, object> _things = [];

    public T Get<T>()
        where T : class => (T)Get(typeof(T))!;

    /// <summary>The thing of this type; null for an interface or an abstract type that nobody has put in.</summary>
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

    /// <summary>Offers a thing under a type, in place of the one that would be made.</summary>
    public T Use<T>(T thing)
        where T : class
    {
        _things[typeof(T)] = thing;
        _things[thing.GetType()] = thing;
        Injector.FillMembers(thing);
        return thing;
    }
}

/// <summary>A shared thing that has something to do once its references are filled.</summary>
public interface ISharedSetUp
{
    void OnFilled();
}
