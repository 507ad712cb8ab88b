/*
 * Chooses which figure the view shows and plays the motions that the model asks for. A preview
 * asset named in the model wins if it exists; otherwise the figure follows the unit code in the
 * profile. The model is told when a figure is ready, and motions wait for that.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>Shows the player's favourite as the figure on the map, unless the chapter has one of its own.</summary>
public sealed class UnitPreviewPresenter : BasePresenter
{
    [Inject]
    readonly UnitPreviewModel _unitPreviewModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly UnitPreviewView _view = new();
    CancellationTokenSource? _tokenSource;

    public UnitPreviewPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _unitPreviewModel.SetIsSDCreated(false);
        // Subscribed before any figure is requested, so that its signal cannot be missed.
        _view.CreatedSDObservable.Subscribe(_ => _unitPreviewModel.SetIsSDCreated(true)).AddTo(this);
        _view.SetCameraSize(_unitPreviewModel.IsAdventure);
        if (_unitPreviewModel.PreviewSDAssetName.Length == 0)
            FollowFavourite();
        else
            CreateSDByAssetPath(_unitPreviewModel.PreviewSDAssetName).Forget();
        _unitPreviewModel.OnUnitMotionDataObservable.Skip(1).Subscribe(data => OnUnitMotionData(data).Forget()).AddTo(this);
    }

    void FollowFavourite() => _profileModel.UpdateUnitCodeObservable.Subscribe(CreateSD).AddTo(this);

    void CreateSD(string unitCode)
    {
        // An unknown unit code leaves the present figure as it is.
        if (_unitMasterModel.GetUnitMaster(unitCode) is not { } unit)
            return;
        _unitPreviewModel.SetIsSDCreated(false);
        _view.CreateSD(unit.SDName).Forget();
    }

    async Task CreateSDByAssetPath(string assetName)
    {
        // If the asset is missing, the favourite is shown instead, unless this presenter has gone
        // in the meantime.
        if (await _view.IsExistAsset(assetName, Gone))
            await _view.CreateSD(assetName);
        else if (!IsGone)
            FollowFavourite();
    }

    /// <summary>A new motion replaces one that is still waiting for the figure.</summary>
    async Task OnUnitMotionData(UnitPreviewModel.UnitMotionData? data)
    {
        if (data is null)
            return;
        // Cancels the wait of an earlier motion, so only the newest one plays once the figure
        // exists.
        var token = Tasks.Renew(ref _tokenSource, Gone).Token;
        if (await Wait.Until(() => _view.IsSDCreated, token).OrCancelled())
            return;
        _view.PlayMotion(data.MotionName, data.IsLoop, () =>
        {
            // When the motion has ended, the follow-up loops and the request is cleared from the
            // model.
            _view.PlayMotion(data.AfterMotionName, true, null);
            _unitPreviewModel.SetPlayMotionData(null);
        });
    }

    protected override void OnDestroyed() => _tokenSource?.Cancel();
}
