namespace Tarvo.Data;

/// <summary>A named label on an enum value.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class EnumObjectValueAttribute(string name, object value) : Attribute
{
    public string Name { get; set; } = name;
    public object Value { get; set; } = value;
}
