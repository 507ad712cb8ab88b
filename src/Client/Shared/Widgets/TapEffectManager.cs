namespace Tarvo.Shared;

/// <summary>Shows a small burst at each press, above everything else. A finger that stays down leaves a spark in each frame.</summary>
public sealed class TapEffectManager : Component
{
    readonly TapEffectPool _tapEffectPool;
    int _sparks;

    public TapEffectManager() => _tapEffectPool = new TapEffectPool(ObjectTemplate.Of<TapEffect>(), Object);

    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    protected override void OnFrame()
    {
        if (Stage.Current.Input.Touches is [{ Phase: not TouchPhase.Ended } touch, ..])
            OnPointerDown(touch);
    }

    void OnPointerDown(Touch touch)
    {
        _sparks = touch.Phase == TouchPhase.Began ? 0 : _sparks + 1;
        _tapEffectPool.CreateTapEffect(touch.Position, _sparks, Gone).Forget();
    }

    protected override void OnDestroyed() => _tapEffectPool.Dispose();
}
