using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>Where a unit stands in a fight.</summary>
public sealed class UnitPositionIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    public void SetImage(UnitEnum.POSITION position) => _iconImage.Sprite = _shareAssets.GetPositionIcon((int)position);
}
