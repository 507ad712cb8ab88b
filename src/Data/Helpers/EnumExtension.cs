using System.Collections.Concurrent;
using System.Reflection;

namespace Tarvo.Data;

public static class EnumExtension
{
    static readonly ConcurrentDictionary<System.Enum, EnumObjectValueAttribute[]> _labels = new();

    /// <summary>Returns the first label of that name; the type's default if there is none.</summary>
    public static T? GetValue<T>(this System.Enum member, string key)
    {
        var label = _labels.GetOrAdd(member, ReadLabels).FirstOrDefault(label => label.Name == key);
        return label is null ? default : (T)label.Value;
    }

    static EnumObjectValueAttribute[] ReadLabels(System.Enum member) =>
        member.GetType().GetField(member.ToString())?.GetCustomAttributes<EnumObjectValueAttribute>().ToArray() ?? [];
}
