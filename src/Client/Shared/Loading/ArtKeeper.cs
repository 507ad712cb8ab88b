namespace Tarvo.View;

/// <summary>Releases the pictures of a painted figure when it is destroyed.</summary>
class ArtKeeper : Component
{
    protected Character? Figure { get; private set; }

    // Find it now: when this component is destroyed, the figure is already gone.
    protected override void OnCreated() => Figure = Get<Character>();

    protected override void OnDestroyed() => Figure?.Art?.Dispose();
}
