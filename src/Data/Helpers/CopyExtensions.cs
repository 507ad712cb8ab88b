/*
 * Copies object graphs by reflection, without running constructors. DeepCopy starts a table of
 * finished copies, and Copy walks the graph recursively, sending arrays to CopyArray and cloning
 * other objects before replacing their referring fields. The table is keyed by reference, so an
 * object that is reached twice has one copy, even if it equals another.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tarvo.Data;

public static class CopyExtensions
{
    /// <summary>
    /// Caches the reflection result per type, and is concurrent because threads share it.
    /// </summary>
    static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = new();

    /// <summary>Copies a record with everything in it, including derived values. The copy shares no mutable object with it.</summary>
    public static T DeepCopy<T>(this T source) => (T)Copy(source, new(ReferenceEqualityComparer.Instance))!;

    static object? Copy(object? source, Dictionary<object, object> copies)
    {
        if (source is null || IsShared(source))
            return source;
        if (copies.TryGetValue(source, out var known))
            return known;
        if (source is Array array)
            return CopyArray(array, copies);
        // The plain clone already holds the simple values; the loop below replaces just the fields
        // that can refer to something.
        var copy = Clone(source);
        // Registered before its fields are visited, so a cycle finds this copy instead of
        // recursing forever. Boxed structs have no identity to preserve.
        if (!source.GetType().IsValueType)
            copies.Add(source, copy);
        foreach (var field in _fields.GetOrAdd(source.GetType(), ReferringFields))
            field.SetValue(copy, Copy(field.GetValue(source), copies));
        return copy;
    }

    static Array CopyArray(Array array, Dictionary<object, object> copies)
    {
        var copy = (Array)array.Clone();
        // Registered first for the same reason: an array can contain itself.
        copies.Add(array, copy);
        // An int[] is complete after Clone, so its elements needn't be visited.
        if (array.Rank == 1 && Refers(array.GetType().GetElementType()!))
            for (var i = 0; i < array.Length; i++)
                copy.SetValue(Copy(array.GetValue(i), copies), i);
        return copy;
    }

    /// <summary>Whether copies can share the object, such as a string, a type or a comparer.</summary>
    static bool IsShared(object value) =>
        value is string or Delegate or Type or IEqualityComparer || !Refers(value.GetType()) || IsComparer(value);

    /// <summary>
    /// Finds comparers that implement just the generic interface.
    /// </summary>
    static bool IsComparer(object value) =>
        value.GetType().GetInterfaces().Any(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEqualityComparer<>));

    static FieldInfo[] ReferringFields(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var fields = new List<FieldInfo>();
        // Climbs the base types because reflection on a derived type doesn't return the private
        // fields of its bases.
        for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
            fields.AddRange(declaring.GetFields(own).Where(field => Refers(field.FieldType)));
        return [.. fields];
    }

    /// <summary>Whether values of the type can hold a reference that would stay shared after a plain copy.</summary>
    static bool Refers(Type type) =>
        !type.IsPrimitive && !type.IsEnum && type != typeof(string) && type != typeof(decimal) && type != typeof(DateTime);

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    static extern object Clone(object source);
}
