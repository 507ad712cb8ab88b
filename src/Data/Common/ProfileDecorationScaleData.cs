using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>The default, minimum and maximum scale of profile decorations of one item kind.</summary>
public sealed record ProfileDecorationScaleData(ItemMaster.ITEM_KIND ItemKind, float Scale, float MinScale, float MaxScale);
