using Mirel.Engine;

namespace Tarvo.View;

/// <summary>Keeps a painted figure in one motion, and gives its pictures back when it leaves.</summary>
sealed class LiveMotion(string motion) : Component
{
    Character? _figure;

    protected override void OnCreated() => _figure = Get<Character>();

    protected override void OnEnabled() => _figure!.Play(motion, loops: true);

    // The figure itself has gone by now.
    protected override void OnDestroyed() => _figure?.Art?.Dispose();
}
