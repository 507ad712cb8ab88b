using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A unit's element.</summary>
public sealed class ElementTypeIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    public void SetImage(UnitEnum.ELEMENT element) => _iconImage.Sprite = _shareAssets.GetAttributeIcon(element);
}
