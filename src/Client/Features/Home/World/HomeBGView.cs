using System.Numerics;

namespace Tarvo.View.Home;

/// <summary>The background, and how far it has been dragged.</summary>
public sealed class HomeBGView : BaseView
{
    readonly ReactiveProperty<Vector2> _bgMoveProperty = new();

    public SceneObject? AnchorLeftBottom { get; private set; }
    public SceneObject? AnchorRightTop { get; private set; }
    public ReactiveProperty<Vector2> BgMoveProperty => _bgMoveProperty;

    /// <summary>The old background stays until the new one is loaded.</summary>
    /// <returns>False if there is no such background, or if it is no longer wanted.</returns>
    public async Task<bool> SetBG(string assetName, Func<bool> isWanted)
    {
        if (await LoadPrefabAsset(assetName, Gone) is not { } template || !isWanted())
            return false;
        Object.DestroyAllChildren();
        var background = vInstantiate(template, Object);
        (background.Place.LocalPosition, background.Place.LocalScale, background.Place.LocalRotation) = (default, Vector3.One, default);
        AnchorLeftBottom = background.FindDeep("LB");
        AnchorRightTop = background.FindDeep("RT");
        return true;
    }

    public void UpdateData(PointerEvent? pointer)
    {
        var at = Place.Position;
        _bgMoveProperty.Value = new(at.X, at.Y);
    }
}
