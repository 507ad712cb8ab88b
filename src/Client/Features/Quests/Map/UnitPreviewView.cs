/*
 * Loads a figure by asset name, puts it under one parent and plays motions on it. CreateSD has to
 * finish before PlayMotion can work; CreatedSDObservable and IsSDCreated tell callers when that
 * is.
 */
using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>The player's small figure on a map.</summary>
public sealed class UnitPreviewView : BaseView
{
    /// <summary>
    /// The scale is this size divided by the camera's: 1.5 / 5 = .3 on adventures, and 1.5 / 1.5 =
    /// 1 elsewhere.
    /// </summary>
    const float DefaultCameraSize = 1.5f;
    const float AdventureCameraSize = 5;

    readonly SceneObject _unitParent = new("Unit");
    readonly Signal _sdCreateCommand = new();
    ChipController? _chipController;
    string _currentAssetName = "";

    public UnitPreviewView()
    {
        _unitParent.Place.Sized(0, 0);
        this.With(new CanvasGroup()).Put(_unitParent).Sized(0, 0);
    }

    public Observable<Unit> CreatedSDObservable => _sdCreateCommand;
    public bool IsSDCreated => _unitParent.Children.Count > 0;

    /// <summary>Adventures are seen from further away.</summary>
    public void SetCameraSize(bool isAdventure) =>
        _unitParent.Place.LocalScale = new Vector3(DefaultCameraSize / (isAdventure ? AdventureCameraSize : DefaultCameraSize));

    public Task<bool> IsExistAsset(string assetName, CancellationToken cancellation) => CheckAsset<ObjectTemplate>(assetName, cancellation);

    /// <summary>Replaces the figure. If several are loading, the last one stays.</summary>
    public async Task CreateSD(string assetName)
    {
        _unitParent.DestroyAllChildren();
        (_currentAssetName, _chipController) = (assetName, null);
        // If B is requested while A is loading, A finds another current name here and gives up.
        if (await LoadSpriteAnimationAsset(assetName, Gone) is not { } template || IsGone || _currentAssetName != assetName)
            return;
        // Needed again because two loads of the same asset both pass the name check.
        _unitParent.DestroyAllChildren();
        _chipController = vInstantiate(template, _unitParent).Add(new ChipController());
        _chipController.Initialize();
        _chipController.Play("wait", loop: true);
        // Sent last, when the controller is ready to take motions.
        _sdCreateCommand.Send();
    }

    public void PlayMotion(string motionName, bool isLoop, Action? callBack)
    {
        // Without a figure the callback is never called.
        if (_chipController is null)
            Log.Error("ChipControllerを取得できない");
        else
            _chipController.Play(motionName, isLoop, callBack);
    }
}
