using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>A featured unit or seal, with buttons for their details.</summary>
public sealed class PickUpDetailCellPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel = null!;

    [Inject]
    readonly SealDetailDialogModel _sealDetailDialogModel = null!;

    readonly PickUpDetailCellView _view;
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    UnitMaster? _unitMaster;
    SealMaster? _sealMaster;

    public PickUpDetailCellPresenter()
    {
        _view = new(_unitIconPresenter, _sealIconPresenter);
        _view.Object.Add(this);
        _view.OnUnitDetailButtonObservable.Subscribe(_ =>
        {
            _detailDialogModel.UnitMaster = _unitMaster;
            _detailDialogModel.DialogPrefab = SharedDialogs.UnitDetail;
            ShowModelDialog(_detailDialogModel);
        });
        _view.OnSealDetailButtonObservable.Subscribe(_ =>
        {
            _sealDetailDialogModel.SealMaster = _sealMaster;
            _sealDetailDialogModel.DialogPrefab = SharedDialogs.SealDetail;
            ShowModelDialog(_sealDetailDialogModel);
        });
    }

    public void UpdateItem(object itemData, int index)
    {
        var items = itemData as IReadOnlyList<ItemMaster> ?? [];
        _unitMaster = items.FirstOrDefault(static item => item.IsUnit) is { } unit ? _unitMasterModel.GetUnitMaster(unit.KindCode) : null;
        _sealMaster = items.FirstOrDefault(static item => item.IsSeal) is { } seal ? _sealMasterModel.GetSealMaster(seal.KindCode) : null;
        _view.UpdateItem(_unitMaster, _sealMaster);
        if (_unitMaster is not null)
            _unitIconPresenter.SetIconWithMaster(_unitMaster);
        if (_sealMaster is null)
            return;
        _sealIconPresenter.SetData(_sealMaster, isUnknown: false);
        _sealIconPresenter.Initialize();
    }
}
