namespace Tarvo.View;

/// <summary>Loops one motion of a painted figure, and releases its pictures when it is destroyed.</summary>
sealed class LiveMotion(string motion) : ArtKeeper
{
    protected override void OnEnabled() => Figure!.Play(motion, loops: true);
}
