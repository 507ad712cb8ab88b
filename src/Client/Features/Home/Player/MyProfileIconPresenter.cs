using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter.Home;

/// <summary>The player's own icon: the favourite unit in its frame. A tap chooses another favourite.</summary>
public sealed class MyProfileIconPresenter : BasePresenter
{
    const float Size = 104;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ProfileModel _profileModel;

    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly IconFramePresenter _iconFramePresenter = new();
    ProfileDTO? _myProfile;
    bool _isChoosing;

    public MyProfileIconPresenter()
    {
        _unitIconPresenter.Place.Stretch(8, 8, 8, 8);
        _unitIconPresenter.View.HasElementMark = false;
        _iconFramePresenter.Place.Stretch();
        Place.Size = new(Size);
        this.Put(_unitIconPresenter, _iconFramePresenter.Hidden());
        _unitIconPresenter.View.ButtonObservable.Subscribe(_ => Choose().Forget());
    }

    public void Initialize(ProfileDTO profile)
    {
        _myProfile = profile;
        _unitIconPresenter.SetIsShowDetailDialog(false);
        if (_unitMasterModel.GetUnitMaster(profile.UnitCode) is { } unit)
            _unitIconPresenter.SetIconWithMaster(unit, profile.FavoriteUnitVariation);
        var hasFrame = profile.IconFrameCode.Length > 0;
        _iconFramePresenter.Object.Active = hasFrame;
        if (hasFrame)
            _iconFramePresenter.SetDataWithMaster(_playerMasterModel.GetIconFrameMaster(profile.IconFrameCode));
    }

    async Task Choose()
    {
        if (_isChoosing || _myProfile is null)
            return;
        _isChoosing = true;
        try
        {
            await _profileModel.GetProfile(_myProfile.DisplayId);
            ShowDialog(new(), SharedDialogs.FavoriteUnit);
        }
        finally
        {
            _isChoosing = false;
        }
    }
}
