/*
 * Names a gacha that ReverseLookupMaster lists as an item's source.
 */
namespace Tarvo.Data.Master;

public sealed class ReverseLookupGachaInfoMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
}
