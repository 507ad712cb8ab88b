using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The opponent in the middle of a contest's screen. The view fits the figure, whose feet are on the lower edge.</summary>
public sealed class ContestFigureView : BaseView
{
    /// <summary>The height of a figure before scaling.</summary>
    const float OwnHeight = 150;

    readonly SceneObject _sdRoot = new("Figure");
    ChipController? _chipController;

    public ContestFigureView(float height)
    {
        _sdRoot.Place.Pin(.5f, 0).Sized(0, 0);
        _sdRoot.Place.LocalScale = new(-height / OwnHeight, height / OwnHeight, 1);
        Object.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        this.Put(_sdRoot);
    }

    public bool HasFigure => _chipController is not null;
    public bool IsWaiting => _chipController?.IsPlaying(SDMotionEnum.GetWaitName) == true;

    /// <summary>Loads the figure, which starts idle. If that fails, the place stays empty.</summary>
    public async Task CreateSD(string assetName)
    {
        if (await LoadPrefabAsset(assetName, Gone) is not { } template || IsGone)
            return;
        _chipController = vInstantiate(template, _sdRoot).Add(new ChipController());
        _chipController.Initialize();
        _chipController.SetUniqueEffect();
    }

    public void PlayMotion(string motionName, bool isLoop, Action? callBack = null)
    {
        if (_chipController is null)
            Log.Error("ChipControllerを取得できない");
        else
            _chipController.Play(motionName, isLoop, callBack);
    }

    /// <summary>Plays a motion once, then the idle one again.</summary>
    public void PlayOnce(string motionName, Action? callBack = null) => PlayMotion(motionName, false, () =>
        {
            PlayMotion(SDMotionEnum.GetWaitName, true);
            callBack?.Invoke();
        });

    public void ShowEffect(string effectName) => _chipController?.ShowUniqueEffect(effectName);

    public void SDSetActive(bool isActive) => _sdRoot.Active = isActive;
}
