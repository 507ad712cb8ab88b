namespace Tarvo.Model;

/// <summary>Tells the viewer of a small figure which one to show, and how it moves.</summary>
public sealed class SDViewerModel
{
    readonly ReactiveProperty<string> _assetName = new("");
    readonly Signal<string> _motionName = new();

    public Observable<string> ChangeSDAssetNameObservable => _assetName;
    public Observable<string> SetMotionNameObservable => _motionName;

    /// <summary>Called when the last requested motion has ended.</summary>
    public Action? PlayEndCallback { get; private set; }

    public void SetSDAssetName(string assetName) => _assetName.Value = assetName;

    public void SetMotionName(string motionName, Action? playEndCallback = null)
    {
        PlayEndCallback = playEndCallback;
        _motionName.Send(motionName);
    }
}
