/*
 * Multiplies one shared alpha into the sprites below this object and into its own canvas group.
 * Before a screen is shown or hidden, the transition methods set the sorting order, reset the
 * shared alpha and store each sprite's present alpha as its base. A setter or tween then only
 * changes the shared value, and OnAfterFrame writes the products.
 */
using Mirel.Engine;
using Mirel.MVRP.Interface;

namespace Mirel.MVRP.View;

/// <summary>Fades the sprites of a world object together, and draws the new screen in front of the old one.</summary>
public class SpriteRendererGroup : Component, IViewComponentPrevHideTransition, IViewComponentPrevShowTransition
{
    readonly Dictionary<int, float> _alphaCache = [];
    float _alpha = 1;
    bool _changedAlpha;

    public int NextHideSortingOrder { get; set; } = -1;
    public int NextShowSortingOrder { get; set; } = 2;
    public int CanvasShowSortingOrder { get; set; } = 1;

    /// <summary>Multiplied by each sprite's own alpha.</summary>
    public float Alpha
    {
        get => _alpha;
        set => (_alpha, _changedAlpha) = (value, true);
    }

    public void SetAlpha(float alpha) => Alpha = alpha;

    public ValueTween<float> TweenAlpha(float endValue, float duration) =>
        Tweens.To(() => Alpha, v => Alpha = v, endValue, duration).With(this);

    /// <summary>
    /// Starts at 0, ready to fade in. Call it while the sprites still have their own alpha: one
    /// that is at 0 is stored as 0 and stays invisible.
    /// </summary>
    public void NextShow() => Order(NextShowSortingOrder, CanvasShowSortingOrder, 0);

    /// <summary>
    /// Starts at 1 with the present alphas as the base, so a sprite at 0.4 still looks the same
    /// when the fade out begins.
    /// </summary>
    public void NextHide() => Order(NextHideSortingOrder, NextHideSortingOrder, 1);

    void Order(int order, int canvasOrder, float alpha)
    {
        if (Get<SortingGroup>() is { } group)
            group.SortingOrder = order;
        if (Get<Canvas>() is { } canvas)
            canvas.SortingOrder = canvasOrder;
        Alpha = alpha;
        CacheAlphas();
    }

    void CacheAlphas()
    {
        foreach (var sprite in Object.GetAllInChildren<WorldSprite>())
            _alphaCache[sprite.Object.Id] = sprite.Alpha;
        if (Get<CanvasGroup>() is { } group)
            _alphaCache[Object.Id] = group.Alpha;
    }

    protected override void OnAfterFrame()
    {
        if (!_changedAlpha)
            return;
        _changedAlpha = false;
        // A stored alpha of 0.8 and a shared one of 0.5 give 0.4. A sprite that wasn't there when
        // the alphas were stored counts as 1.
        foreach (var sprite in Object.GetAllInChildren<WorldSprite>())
            sprite.Alpha = _alphaCache.GetValueOrDefault(sprite.Object.Id, 1) * _alpha;
        if (Get<CanvasGroup>() is { } group)
            group.Alpha = _alphaCache.GetValueOrDefault(Object.Id, 1) * _alpha;
    }

    public virtual Task PrevShowTransition()
    {
        NextShow();
        return Task.CompletedTask;
    }

    public virtual Task PrevHideTransition()
    {
        NextHide();
        return Task.CompletedTask;
    }
}
