/*
 * Puts the sprite that the shared unit assets give for an element on the inherited icon image.
 */
using Tarvo.Data.Container;

namespace Tarvo.View;

public sealed class ElementTypeIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    public void SetImage(UnitEnum.ELEMENT element) => _iconImage.Sprite = _shareAssets.GetAttributeIcon(element);
}
