using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The row in which a unit fights.</summary>
public sealed class UnitPositionIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    public void SetImage(UnitEnum.POSITION position) => _iconImage.Sprite = _shareAssets.GetPositionIcon((int)position);
}
