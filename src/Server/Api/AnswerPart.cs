using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Frozen;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Server.Api;

/// <summary>
/// One of the three parts of an answer. Records are written as they are at the end of the call, so the order of
/// changing and adding doesn't matter, and a record added twice goes out once.
/// </summary>
[JsonConverter(typeof(Writer))]
public sealed class AnswerPart(Type record)
{
    static readonly ConcurrentDictionary<Type, FrozenDictionary<string, Type>> _keys = [];

    // What a client reads; any other name is a slip of the pen and fails the call.
    readonly FrozenDictionary<string, Type> _known = _keys.GetOrAdd(record, type =>
        RecordJson.Options.GetTypeInfo(type).Properties.ToFrozenDictionary(key => key.Name, key => key.PropertyType)
    );
    readonly Dictionary<string, object> _values = [];

    public IReadOnlyDictionary<string, object> Values => _values;

    public bool Has(string name) => _values.ContainsKey(name);

    /// <summary>A single record, or a list that replaces what was gathered under this name.</summary>
    public void Set(string name, object value)
    {
        Check(name);
        _values[name] = Copy(value);
    }

    /// <summary>One more changed record of a list.</summary>
    public void Changed(string name, object record)
    {
        var list = List(name);
        if (!list.Any(known => ReferenceEquals(known, record)))
            list.Add(record);
    }

    /// <summary>Several changed records of a list.</summary>
    public void Changed(string name, IEnumerable<object> records)
    {
        foreach (var record in records)
            Changed(name, record);
    }

    /// <summary>The record that the client takes for the subject of the call: the first one of the list.</summary>
    public void First(string name, object record)
    {
        var list = List(name);
        list.RemoveAll(known => ReferenceEquals(known, record));
        list.Insert(0, record);
    }

    /// <summary>Makes sure that the list is there, empty if need be.</summary>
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

    /// <summary>Makes sure that the part has this name: an empty list, or a record at its beginning.</summary>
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

    // A list of its own, so that a later change through this part never reaches the player's state.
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
