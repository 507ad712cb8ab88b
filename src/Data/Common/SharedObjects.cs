namespace Tarvo.Data;

/// <summary>Shared objects where there is no stage to keep them, as in tools and tests: each is made when it is first needed.</summary>
public sealed class SharedObjects
{
    readonly Dictionary<Type, object> _objects = [];

    public IEnumerable<object> All => _objects.Values;

    public T Get<T>()
        where T : class => (T)Get(typeof(T));

    /// <summary>Offers an object under a type that cannot be made by itself.</summary>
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
