namespace Tarvo.Data;

/// <summary>A label of one value of an enumeration, found by its name.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class EnumObjectValueAttribute(string name, object value) : Attribute
{
    public string Name { get; set; } = name;
    public object Value { get; set; } = value;
}
