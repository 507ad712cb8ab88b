namespace Tarvo.View;

/// <summary>Keeps a painted figure in one motion, and gives its pictures back when it leaves.</summary>
sealed class LiveMotion(string motion) : ArtKeeper
{
    protected override void OnEnabled() => Figure!.Play(motion, loops: true);
}
