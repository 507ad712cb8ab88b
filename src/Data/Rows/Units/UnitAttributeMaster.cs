/*
 * Links an element kind to the name that is displayed for it.
 */
namespace Tarvo.Data.Master;

/// <summary>An element's display name.</summary>
public sealed class UnitAttributeMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public UnitEnum.ELEMENT Kind { get; init; }
}
