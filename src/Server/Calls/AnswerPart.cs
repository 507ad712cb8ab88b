using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Server.Calls;

/// <summary>
/// One of the three parts of an answer. Records are written as they are at the end of the call, so the order of changing and adding them
/// doesn't matter. A record that is added twice is written once.
/// </summary>
[JsonConverter(typeof(Writer))]
public sealed class AnswerPart(Type record)
{
    static readonly ConcurrentDictionary<Type, FrozenDictionary<string, Type>> _keys = [];

    // The names that clients read. Any other name is a typo, and fails the call.
    readonly FrozenDictionary<string, Type> _known = _keys.GetOrAdd(record, type =>
        RecordJson.Options.GetTypeInfo(type).Properties.ToFrozenDictionary(key => key.Name, key => key.PropertyType)
    );
    readonly Dictionary<string, object> _values = [];

    public IReadOnlyDictionary<string, object> Values => _values;

    public bool Has(string name) => _values.ContainsKey(name);

    /// <summary>Sets a single record, or a list that replaces the previous one of this name.</summary>
    public void Set(string name, object value)
    {
        Check(name);
        _values[name] = Copy(value);
    }

    /// <summary>Adds a changed record to a list.</summary>
    public void Changed(string name, object record)
    {
        var list = List(name);
        if (!list.Any(known => ReferenceEquals(known, record)))
            list.Add(record);
    }

    /// <summary>Adds changed records to a list.</summary>
    public void Changed(string name, IEnumerable<object> records)
    {
        foreach (var record in records)
            Changed(name, record);
    }

    /// <summary>Puts a record first in its list, which clients take for the subject of the call.</summary>
    public void First(string name, object record)
    {
        var list = List(name);
        list.RemoveAll(known => ReferenceEquals(known, record));
        list.Insert(0, record);
    }

    /// <summary>Returns the list, and creates an empty one if it is missing.</summary>
    public List<object> List(string name)
    {
        if (_values.TryGetValue(name, out var value))
            return (List<object>)value;
        if (!IsList(name))
            throw new InvalidOperationException($"\"{name}\" is a single record.");
        var list = new List<object>();
        _values[name] = list;
        return list;
    }

    /// <summary>Adds an empty list or a new record if the part lacks this name.</summary>
    internal void Ensure(string name)
    {
        if (Has(name))
            return;
        if (IsList(name))
            List(name);
        else
            _values[name] = Activator.CreateInstance(_known[name])!;
    }

    bool IsList(string name) => Check(name).IsAssignableTo(typeof(IEnumerable));

    Type Check(string name) =>
        _known.GetValueOrDefault(name) ?? throw new InvalidOperationException($"No client reads \"{name}\" in this part of an answer.");

    // Copy the list, so that a later change through this part never reaches the player's state.
    static object Copy(object value) => value is IEnumerable list ? new List<object>(list.Cast<object>()) : value;

    sealed class Writer : JsonConverter<AnswerPart>
    {
        public override AnswerPart Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException("Answers are only written.");

        public override void Write(Utf8JsonWriter writer, AnswerPart part, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (name, value) in part._values)
            {
                writer.WritePropertyName(name);
                JsonSerializer.Serialize(writer, value, value.GetType(), options);
            }

            writer.WriteEndObject();
        }
    }
}
