using System.Numerics;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>
/// One slot. Normally, a tap lets the seal's unit out, or in again. While the player arranges the seals, it can be dragged, and a tap
/// chooses another seal.
/// </summary>
public sealed class HomeSealPresenter : BasePresenter
{
    /// <summary>For this many milliseconds after a drag, a tap is still part of it.</summary>
    const int DragEnd = 10;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly HomeSealView _view = new();
    readonly Signal<HomeSealDTO> _clicked = new();
    HomeSealDTO? _homeSealDTO;
    SealMaster? _sealMaster;
    Vector2 _bgPosition;
    bool _isDragging,
        _isSDVisible;

    public HomeSealPresenter() => _view.Object.Add(this);

    /// <summary>Sent on taps that don't end a drag.</summary>
    public Observable<HomeSealDTO> OnClickSealObservable => _clicked;

    public string? SealCode => _sealMaster?.Code;

    public void Initialize(HomeSealDTO slot)
    {
        (_homeSealDTO, _sealMaster) = (slot, slot.SealMaster);
        Watch.Value(() => slot.SealMaster).Subscribe(OnChangedSealMaster).AddTo(this);
        Watch.Value(() => slot.IsResetPosition).Where(static isReset => isReset).Subscribe(_ => OnResetPosition()).AddTo(this);
        _homeModel.HomeBgPosObservable.Subscribe(at => _bgPosition = at).AddTo(this);
        _view.SetHasSD(slot.UnitMaster is not null);
        _view.OnDragAsObservable.Subscribe(OnDrag).AddTo(this);
        _view.OnEndDragAsObservable.Subscribe(_ => OnEndDrag().Forget()).AddTo(this);
        _view.TapObservable.Subscribe(_ => OnClick()).AddTo(this);
        _homeModel.IsVisibleSealSettingObservable.Subscribe(OnChangedVisibleSealSetting).AddTo(this);
    }

    bool IsAutoShown => _homeModel.HomeSealAutoSelectedForSDDisplay == _homeSealDTO;

    void OnChangedSealMaster(SealMaster? master)
    {
        if (_isSDVisible && master != _sealMaster)
            HideSD();
        _sealMaster = master;
        var isSetting = _homeModel.IsVisibleSealSetting;
        _view.SetHasSD(_homeSealDTO!.UnitMaster is not null);
        _view.SetSeal(master?.FrontName ?? "", master?.FrontBGName ?? "");
        _view.SetVisibleNoSeal(master is null && isSetting);
        if (isSetting)
            _view.SetDraggable(true);
    }

    void OnChangedVisibleSealSetting(bool isVisible)
    {
        var isEmpty = _homeSealDTO!.SealMaster is null;
        _view.SetVisibleNoSeal(isVisible && isEmpty);
        if (isVisible)
            HideSD();
        else if (IsAutoShown)
            ShowSD();
        _view.SetDraggable(isVisible);
        if (!isVisible && isEmpty)
            _view.SetColliderEnabled(false);
    }

    void OnClick()
    {
        if (_isDragging)
            return;
        _clicked.Send(_homeSealDTO!);
        if (_homeModel.IsVisibleSealSetting || _homeModel.IsVisibleBGSetting)
            return;
        if (_isSDVisible)
            HideSD();
        else
            ShowSD();
    }

    void ShowSD()
    {
        if (_isSDVisible || _homeSealDTO?.UnitMaster is not { } unit)
            return;
        _isSDVisible = true;
        _view.SetVisibleSD(unit.SDName, unit.Variations);
    }

    void HideSD()
    {
        if (!_isSDVisible)
            return;
        _isSDVisible = false;
        _view.SetVisibleSD("", []);
    }

    /// <summary>Stores the position relative to the background, which may itself have been dragged.</summary>
    void OnDrag(PointerEvent pointer)
    {
        if (!_homeModel.IsVisibleSealSetting)
            return;
        _isDragging = true;
        var (at, origin) = (_view.GetWorldPosition(pointer.Position), _bgPosition + HomeSealsView.Origin);
        _homeSealDTO!.SetReservePosition(at.X - origin.X, at.Y - origin.Y, 0);
    }

    async Task OnEndDrag()
    {
        await Wait.Delay(DragEnd, token: Gone);
        _isDragging = false;
    }

    void OnResetPosition()
    {
        _view.Place.LocalPosition = new(_homeSealDTO!.ReservedPosition, 0);
        _homeSealDTO.IsResetPosition = false;
    }

    /// <summary>Called when the player has got the seal's unit. The slot keeps its seal, even one that the game has chosen.</summary>
    public void HomeSealDataUpdate(SealDTO seal)
    {
        var master = _sealMasterModel.GetSealMaster(seal.SealCode);
        var unit = _unitMasterModel.GetUnitMaster(master?.UnitCode);
        _homeSealDTO!.SetMaster(master, unit, reserved: true);
        if (unit is not null)
            _view.SetHasSD(true);
    }
}
