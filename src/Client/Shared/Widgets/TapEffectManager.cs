using System.Numerics;
using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Answers every tap on the screen with a small burst, above everything else.</summary>
public sealed class TapEffectManager : Component
{
    readonly ObjectPool<TapBurst> _tapEffectPool;
    IDisposable? _touches;

    public TapEffectManager() => _tapEffectPool = new ObjectPool<TapBurst>(ObjectTemplate.Of<TapBurst>("TapEffect"), Object);

    protected override void OnEnabled()
    {
        _touches = Stage.Current.Input.UseTouches();
        _touches.WhileEnabled(this);
    }

    /// <summary>A finger that stays down has its burst already.</summary>
    protected override void OnFrame()
    {
        foreach (var touch in Stage.Current.Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                CreateTapEffect(touch.Position).Forget();
    }

    async Task CreateTapEffect(Vector2 position)
    {
        var effect = _tapEffectPool.Rent();
        effect.Place.Position = new Vector3(position, 0);
        await Wait.Until(() => effect.IsOver, Gone);
        _tapEffectPool.Return(effect);
        _tapEffectPool.Shrink();
    }

    protected override void OnDestroyed() => _tapEffectPool.Dispose();
}
