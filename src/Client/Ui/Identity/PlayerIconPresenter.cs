/*
 * Lays a frame over a unit's portrait and opens the player's profile on a tap. Initialize stores
 * the display ID that OpenProfile later loads, so it has to run before the first tap. When the
 * profile has been fetched, control passes to OnProfileFetched, which a subclass can override to
 * do something else.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A player's icon: the favourite unit in the favourite frame. A tap opens the player's card.</summary>
public class PlayerIconPresenter : BasePresenter
{
    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly IconFramePresenter _iconFramePresenter = new();
    string _displayId = "";
    bool _isEdit;
    bool _isOpening;

    public PlayerIconPresenter()
    {
        // The frame extends beyond the portrait.
        _unitIconPresenter.Place.Stretch(10, 10, 10, 10);
        // The portrait is shown here without its element mark.
        _unitIconPresenter.View.HasElementMark = false;
        _iconFramePresenter.Place.Stretch();
        Object.Put(_unitIconPresenter, _iconFramePresenter);
        Place.Sized(IconFrameView.Size, IconFrameView.Size);
        _unitIconPresenter.View.ButtonObservable.Subscribe(_ => OpenProfile().Forget());
    }

    public void Initialize(ProfileDTO profile, bool isEdit = false)
    {
        (_displayId, _isEdit) = (profile.DisplayId, isEdit);
        // The tap belongs to the profile here, so the portrait must not open the unit's details as
        // well.
        _unitIconPresenter.SetIsShowDetailDialog(false);
        if (_unitMasterModel.GetUnitMaster(profile.UnitCode) is { } unit)
            _unitIconPresenter.SetIconWithMaster(unit, profile.FavoriteUnitVariation);
        var hasFrame = profile.IconFrameCode.Length > 0;
        _iconFramePresenter.Object.Active = hasFrame;
        if (hasFrame)
            _iconFramePresenter.SetDataWithMaster(_playerMasterModel.GetIconFrameMaster(profile.IconFrameCode));
    }

    /// <summary>Ignores further taps while the card is being loaded.</summary>
    async Task OpenProfile()
    {
        if (_isOpening)
            return;
        _isOpening = true;
        try
        {
            await _profileModel.GetProfile(_displayId);
        }
        finally
        {
            // Also runs if the request fails, so that the next tap can try again. The exception
            // then goes on, and no card is opened.
            _isOpening = false;
        }
        // The icon may have been removed while the request was running.
        if (!IsGone)
            OnProfileFetched();
    }

    protected virtual void OnProfileFetched() => ShowDialog(new ProfileDialogData { IsMyProfile = _isEdit }, SharedDialogs.Profile);
}
