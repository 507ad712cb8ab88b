using System.Reflection;

namespace Tarvo.Data;

/// <summary>
/// Marks a field that gets the only object of its type, which lives for the whole run. The creator of the shared objects fills these
/// fields; never set them by hand.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute : Attribute
{
    /// <summary>Fills the marked fields of an object, including those of its base classes.</summary>
    public static void Fill(object target, Func<Type, object> shared)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = target.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(own).Where(field => field.IsDefined(typeof(SharedAttribute))))
                field.SetValue(target, shared(field.FieldType));
    }
}
