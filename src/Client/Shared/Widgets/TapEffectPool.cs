using System.Numerics;

namespace Tarvo.Shared;

/// <summary>Plays tap effects on pooled objects. After a long stroke, most of them are released.</summary>
public sealed class TapEffectPool(ObjectTemplate tapEffect, SceneObject parent) : IDisposable
{
    readonly ObjectPool<TapEffect> _pool = new(tapEffect, parent);

    /// <param name="spark">See <see cref="TapEffect.Spark"/>.</param>
    public async Task CreateTapEffect(Vector2 position, int spark, CancellationToken token)
    {
        var effect = _pool.Rent();
        (effect.Place.Position, effect.Spark) = (new Vector3(position, 0), spark);
        await Wait.Until(() => effect.IsOver, token);
        _pool.Return(effect);
        _pool.Shrink();
    }

    public void Dispose() => _pool.Dispose();
}
