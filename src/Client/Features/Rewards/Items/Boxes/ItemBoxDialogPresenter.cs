using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player choose what comes out of a box, and how many are opened.</summary>
public sealed class ItemBoxDialogPresenter : BaseDialogPresenter<ItemBoxDialogView>
{
    static readonly ObjectTemplate _itemBoxConfirmationDialog = ObjectTemplate.Of<ItemBoxConfirmationDialogPresenter>();

    [Inject]
    readonly ItemBoxDialogModel _model;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _useItemCheckRarityDialogModel;

    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    IReadOnlyList<ItemBoxRewardIconPresenter> _rewardIcons = [];

    public ItemBoxDialogPresenter()
    {
        _view.PutIcons(
            _sealIconPresenter.Shown(SealIconView.Size, ItemBoxDialogView.IconSize),
            _itemIconPresenter.Shown(ItemIconView.Size, ItemBoxDialogView.IconSize)
        );
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.ItemDTO);
        _rewardIcons = _view.CreateChoices(_model.ItemBoxRewardItemViewInfos);
        foreach (var icon in _rewardIcons)
            icon.OnClickItemDataObservable.Subscribe(_model.SetSelectItem);
        _model.SelectItemObservable.Subscribe(OnSelect).AddTo(this);
        _useItemCheckRarityDialogModel.SetMasterData(_model.ItemDTO.ItemMaster);
        _view.PlusButtonObservable.Subscribe(_ => Count(_model.IncrementCount));
        _view.MinusButtonObservable.Subscribe(_ => Count(_model.DecreaseCount));
        _view.SliderObservable.Subscribe(value => Count(() => _model.SetBuyCount((int)value)));
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton());
    }

    void Count(Action change)
    {
        change();
        _view.UpdateContent(_model.TradeCount);
    }

    void OnSelect(ItemBoxItemViewData? choice)
    {
        foreach (var icon in _rewardIcons)
            icon.SetSelectObj(choice);
        var seal = choice?.SealMaster;
        (_sealIconPresenter.Object.Active, _itemIconPresenter.Object.Active) = (seal is not null, seal is null);
        if (seal is not null)
        {
            if (_model.CurrentSelectedSealDTO is { } owned)
                _sealIconPresenter.SetData(owned, isDispLimitBreak: true, isDispLevel: false, isUseSelectButton: false);
            else
                _sealIconPresenter.SetData(seal, isUnknown: false);
            _sealIconPresenter.Initialize();
            _view.SetDetail(seal.Name, seal.SecondName, _model.CurrentSelectedSealDTO is null ? 0 : 1);
        }
        else if (choice?.ItemMaster is { } item)
        {
            _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
            _view.SetDetail(item.Name, item.Description, _model.SelectedItemQuantity);
        }
    }

    void OnClickDecideButton()
    {
        if (_model.SelectItem is not { } choice)
            return;
        if (_systemConfigModel.SystemConfig.IsUseItemBoxNoticeOnItemList)
            ShowDialog(new ItemBoxConfirmationDialogData { Choice = choice }, _itemBoxConfirmationDialog, CheckRarity);
        else
            CheckRarity();
    }

    void CheckRarity() => ShowModelDialog(_useItemCheckRarityDialogModel, () => Answer(ButtonMode.DECIDE));
}
