using Mirel.Engine;

namespace Tarvo.View;

/// <summary>Keeps a painted figure in one motion, and gives its pictures back when it leaves.</summary>
sealed class LiveMotion(string motion) : Component
{
    protected override void OnEnabled() => Get<Character>()!.Play(motion, loops: true);

    protected override void OnDestroyed() => Get<Character>()?.Art?.Dispose();
}
