using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model;

/// <summary>What can be put on the profile card.</summary>
public sealed partial class ProfileDecorationItemListDialogModel
{
    static readonly ProfileDecorationScaleData[] _scales =
    [
        new(ItemMaster.ITEM_KIND.Unit, 1, .5f, 2),
        new(ItemMaster.ITEM_KIND.Seal, 1, .5f, 2),
        new(ItemMaster.ITEM_KIND.Title, 1, .5f, 1.5f),
        new(ItemMaster.ITEM_KIND.Logo, 1, .5f, 2),
    ];

    /// <returns>Nothing for what can't be placed.</returns>
    public ProfileDecorationScaleData? GetDecorationScaleData(ItemMaster.ITEM_KIND kind) =>
        Array.Find(_scales, row => row.ItemKind == kind);
}
