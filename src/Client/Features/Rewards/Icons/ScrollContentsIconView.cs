namespace Tarvo.View;

/// <summary>A cell of a list in which seals and items are mixed.</summary>
/// <param name="sealIconObject">Shown for seals.</param>
/// <param name="itemIconObject">Shown for items.</param>
public sealed class ScrollContentsIconView(SceneObject sealIconObject, SceneObject itemIconObject) : BaseScrollItemView
{
    readonly SceneObject _sealIconObject = sealIconObject;
    readonly SceneObject _itemIconObject = itemIconObject;

    public void SetActiveIconObject(bool isSeal) => (_sealIconObject.Active, _itemIconObject.Active) = (isSeal, !isSeal);
}
