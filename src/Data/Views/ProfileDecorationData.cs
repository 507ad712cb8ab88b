using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>An item that can decorate a profile.</summary>
public sealed record ProfileDecorationData(ItemMaster? ItemMaster, object DecorationItemData, UnitEnum.VARIATION UnitVariation);
