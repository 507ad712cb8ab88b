using System.Reflection;

namespace Tarvo.Data;

/// <summary>
/// Marks a field that takes the one object of its type which lives for the whole run. The maker of the shared objects
/// fills these fields; none is set by hand.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute
{
    /// <summary>Fills the marked fields of an object, those of its base classes too.</summary>
    public static void Fill(object target, Func<Type, object> shared)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = target.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(own).Where(field => field.IsDefined(typeof(SharedAttribute))))
                field.SetValue(target, shared(field.FieldType));
    }
}
