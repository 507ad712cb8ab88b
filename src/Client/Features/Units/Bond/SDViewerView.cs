/*
 * Loads a figure's animation asset, puts it under a root object and plays motions on it.
 * _currentAssetName is set before loading starts, so it stands for the figure requested, and
 * _chipController stays null until that figure is ready. Motions and fades asked for before then
 * are dropped.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Shows one small figure at a time. The object's position is between the feet.</summary>
public sealed class SDViewerView : BaseView
{
    static readonly string _wait = SDMotionEnum.MOTION_NAME.WAIT.GetValue<string>("MotionName")!;

    readonly SceneObject _sdRoot = new("SD");
    ChipController? _chipController;
    string _currentAssetName = "";
    CancellationTokenSource? _cancellationTokenSource;

    public SDViewerView() => this.Put(_sdRoot);

    /// <summary>The last call counts, whichever figure is loaded first.</summary>
    public async Task SetSD(string assetName)
    {
        if (assetName == _currentAssetName)
            return;
        ClearSD();
        _currentAssetName = assetName;
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        var template = await LoadSpriteAnimationAsset(assetName, token);
        // A newer request or ClearSD has taken over, so this one leaves the shared fields alone.
        if (token.IsCancellationRequested)
            return;
        if (template is null)
        {
            // Forgetting the name lets the same figure be requested again.
            _currentAssetName = "";
            return;
        }
        _chipController = vInstantiate(template, _sdRoot).Add(new ChipController());
        _chipController.Initialize();
    }

    /// <summary>Loops the waiting motion, and plays any other once.</summary>
    public void SetSDMotion(string motionName, Action? playEndCallBack) =>
        _chipController?.Play(motionName, loop: motionName == _wait, playEndCallback: playEndCallBack);

    public void FadeOut(float seconds) => _chipController?.StartFadeOut(seconds);

    public void ClearSD()
    {
        // Comes first, so a load still running can't add its figure to the emptied root.
        _cancellationTokenSource?.Cancel();
        _chipController = null;
        _sdRoot.DestroyAllChildren();
        if (_currentAssetName.Length > 0)
            ReleaseSpriteAnimationAsset(_currentAssetName);
        _currentAssetName = "";
    }
}
