/*
 * Measures what the rules of RecordJson add to plain deserialization. Run finds the row classes by
 * reflection and lets Rows make a JSON array for each, once and outside the timing. Read then goes
 * through all tables with one set of options, and the two sets take turns for 15 rounds before
 * their medians are compared.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Bench;

/// <summary>
/// Reading all tables of the game, compared with the plain serializer on the same bytes and classes: without nulls that keep values, and
/// without the step after reading.
/// </summary>
static class MasterReading
{
    const int RowsPerTable = 1000;
    const int Rounds = 15;

    /// <summary>
    /// The naming policy matches the snake-case keys, and the modifier takes the callback after
    /// reading off each class.
    /// </summary>
    static readonly JsonSerializerOptions _bare = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { WithoutLastStep } },
    };

    public static Ratio Run()
    {
        var tables = typeof(Record)
            .Assembly.GetTypes()
            .Where(IsRow)
            .Select(row => (List: typeof(List<>).MakeGenericType(row), Json: Rows(row)))
            .ToList();
        var records = new List<double>();
        var bare = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            records.Add(Read(tables, RecordJson.Options));
            bare.Add(Read(tables, _bare));
        }
        var (rules, plain) = (Turns.Middle(records), Turns.Middle(bare));
        var size = tables.Sum(table => table.Json.Length) / 1e6;
        return new("reading all tables / the bare serializer", rules / plain, 1.5, $"{rules:0} ms, {plain:0} ms for {size:0.0} MB");
    }

    static void WithoutLastStep(JsonTypeInfo type)
    {
        // Only objects are touched, because the serializer refuses such a callback on the kinds
        // for plain values.
        if (type.Kind == JsonTypeInfoKind.Object)
            type.OnDeserialized = null;
    }

    static bool IsRow(Type type) =>
        type is { IsAbstract: false, Namespace: "Tarvo.Data.Master" }
        && type.Name.EndsWith("Master")
        && type != typeof(NotPreservationMaster);

    static double Read(List<(Type List, byte[] Json)> tables, JsonSerializerOptions options)
    {
        // Garbage from the previous turn is collected before the watch starts, so it doesn't
        // burden the other options.
        GC.Collect();
        var watch = Stopwatch.StartNew();
        foreach (var (list, json) in tables)
            JsonSerializer.Deserialize(json, list, options);
        return watch.Elapsed.TotalMilliseconds;
    }

    /// <summary>Rows with a value under every key; texts are dates or numbers, so that each after-reading step can take them.</summary>
    static byte[] Rows(Type row)
    {
        // The key names come from the serializer's own metadata, so they are spelled as the reader
        // expects them. One row's text is built and then repeated 1,000 times.
        var keys = RecordJson.Options.GetTypeInfo(row).Properties.Select(key => $"\"{key.Name}\":{Value(key)}");
        return Encoding.UTF8.GetBytes($"[{string.Join(',', Enumerable.Repeat($"{{{string.Join(',', keys)}}}", RowsPerTable))}]");
    }

    /// <summary>
    /// The order of the cases matters: date texts come before other texts, and bool before the
    /// value types, since it is one itself and can't be read from 1. Numbers and enums take 1, and
    /// the remaining reference types get an empty array.
    /// </summary>
    static string Value(JsonPropertyInfo key) =>
        key.PropertyType switch
        {
            var type when type == typeof(string) && (key.Name.EndsWith("_at") || key.Name.EndsWith("_until")) =>
                "\"2024-04-01T04:00:00+09:00\"",
            var type when type == typeof(string) => "\"1,2\"",
            var type when type == typeof(bool) => "true",
            var type when type.IsValueType => "1",
            _ => "[]",
        };
}
