/*
 * Picks the weapon's sprite by the ASSET_INDEX value that belongs to the unit's kind.
 */
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A unit's weapon.</summary>
public sealed class UnitKindIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    public void SetImage(UnitEnum.KIND kind) => _iconImage.Sprite = _shareAssets.GetWeaponIcon(kind.GetValue<int>("ASSET_INDEX"));
}
