using System.Reflection;

namespace Mirel.Engine;

/// <summary>Fills marked members from the scene's services, else the shared objects, else a provider above the component.</summary>
public static class Injector
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    sealed record Members(FieldInfo[] Fields, PropertyInfo[] Properties, MethodInfo[] Methods);

    static readonly Dictionary<Type, Members> _known = [];

    /// <summary>The attributes that mark members. Layers that don't know the engine can add their own.</summary>
    public static HashSet<Type> Marks { get; } = [typeof(InjectAttribute)];

    public static void Fill(Component component, Scene? scene = null)
    {
        if (component.Injected)
            return;
        component.Injected = true;
        FillMembers(component, (scene ?? component.Object.Scene)?.Services);
    }

    /// <summary>Injects every component of a tree, even inactive ones, before the tree joins its scene.</summary>
    public static void FillTree(SceneObject tree, Scene? scene = null)
    {
        foreach (var component in tree.GetAllInChildren<Component>(inactive: true))
            Fill(component, scene);
    }

    internal static void FillMembers(object target, IServiceProvider? services = null)
    {
        var stage = Stage.Current;
        services ??= stage.Scenes.Active.Services;
        var members = Of(target.GetType());
        foreach (var field in members.Fields)
            field.SetValue(target, Need(field.FieldType, target));
        foreach (var property in members.Properties)
            property.SetValue(target, Need(property.PropertyType, target));
        foreach (var method in members.Methods)
            method.Invoke(
                target,
                BindingFlags.DoNotWrapExceptions,
                null,
                method
                    .GetParameters()
                    .Select(p =>
                        services?.GetService(p.ParameterType) ?? (p.HasDefaultValue ? p.DefaultValue : Need(p.ParameterType, target))
                    )
                    .ToArray(),
                null
            );

        object Need(Type type, object of) =>
            services?.GetService(type)
            ?? stage.Shared.Get(type)
            ?? (of as Component)?.Object.GetInParents<IServiceProvider>()?.GetService(type)
            ?? throw new InvalidOperationException($"{of.GetType().Name} asks for {type.Name}, which nobody offers.");
    }

    static Members Of(Type type)
    {
        lock (_known)
        {
            if (_known.TryGetValue(type, out var members))
                return members;
            var (fields, properties, methods) = (new List<FieldInfo>(), new List<PropertyInfo>(), new List<MethodInfo>());
            // Base classes first, so that the set-up methods of derived classes find them ready.
            var line = new Stack<Type>();
            for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
                line.Push(at);
            foreach (var level in line)
            {
                fields.AddRange(level.GetFields(Own).Where(IsMarked));
                foreach (var property in level.GetProperties(Own).Where(IsMarked))
                    // Set the backing field directly if there is one: the runtime would have to compile code for each setter.
                    if (level.GetField($"<{property.Name}>k__BackingField", Own) is { } field)
                        fields.Add(field);
                    else
                        properties.Add(property);
                methods.AddRange(level.GetMethods(Own).Where(IsMarked));
            }
            return _known[type] = new([.. fields], [.. properties], [.. methods]);
        }
    }

    static bool IsMarked(MemberInfo member) => Marks.Any(mark => member.IsDefined(mark, inherit: false));
}
