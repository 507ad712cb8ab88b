namespace Tarvo.View;

/// <summary>Gives a painted figure's pictures back when it leaves.</summary>
class ArtKeeper : Component
{
    protected Character? Figure { get; private set; }

    // Asked for in time: in the end the figure has gone before its keeper.
    protected override void OnCreated() => Figure = Get<Character>();

    protected override void OnDestroyed() => Figure?.Art?.Dispose();
}
