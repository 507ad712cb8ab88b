using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Tarvo.Data;

/// <summary>
/// Finds classes in their assembly's metadata, so that the runtime loads only those. <see cref="Assembly.GetTypes"/> loads thousands, which
/// takes a tenth of a second and several megabytes.
/// </summary>
public static class TypeFinder
{
    /// <summary>Returns the concrete classes that implement the interface, from the interface's own assembly.</summary>
    public static List<Type> Implementing<T>()
    {
        var kind = typeof(T).MetadataToken;
        return Find(typeof(T).Assembly, Implements).FindAll(static type => !type.IsAbstract);

        // A class also lists the interfaces that its interfaces inherit, but not those of its base class.
        bool Implements(MetadataReader tables, TypeDefinition type) =>
            type.GetInterfaceImplementations().Any(row => MetadataTokens.GetToken(tables.GetInterfaceImplementation(row).Interface) == kind)
            || type.BaseType is { IsNil: false, Kind: HandleKind.TypeDefinition } parent
                && Implements(tables, tables.GetTypeDefinition((TypeDefinitionHandle)parent));
    }

    /// <summary>Returns the classes whose names end in this text, except for nested ones.</summary>
    public static List<Type> EndingIn(string ending, Assembly assembly) =>
        Find(assembly, (tables, type) => !type.IsNested && tables.GetString(type.Name).EndsWith(ending, StringComparison.Ordinal));

    static unsafe List<Type> Find(Assembly assembly, Func<MetadataReader, TypeDefinition, bool> fits)
    {
        if (!assembly.TryGetRawMetadata(out var start, out var length))
            throw new InvalidOperationException($"{assembly} has no tables.");
        var tables = new MetadataReader(start, length);
        var found = new List<Type>();
        foreach (var handle in tables.TypeDefinitions)
            if (
                fits(tables, tables.GetTypeDefinition(handle))
                && assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(handle)) is { IsClass: true } type
            )
                found.Add(type);
        return found;
    }
}
