using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>Something that can be put on a profile.</summary>
public sealed record ProfileDecorationData(ItemMaster? ItemMaster, object DecorationItemData, UnitEnum.VARIATION UnitVariation);
