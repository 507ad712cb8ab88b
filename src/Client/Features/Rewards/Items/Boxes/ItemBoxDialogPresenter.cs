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

/// <summary>Lets the player choose what comes out of a box, and how many are opened. Of a box that draws lots, the contents are only looked at.</summary>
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
        _view.Choice.PutIcons(
            _sealIconPresenter.Shown(SealIconView.Size, ItemBoxChoiceView.IconSize),
            _itemIconPresenter.Shown(ItemIconView.Size, ItemBoxChoiceView.IconSize)
        );
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.ItemDTO, _model.IsRandom);
        _rewardIcons = _view.CreateChoices(_model.ItemBoxRewardItemViewInfos);
        foreach (var icon in _rewardIcons)
            icon.OnClickItemDataObservable.Subscribe(_model.SetSelectItem);
        _model.SelectItemObservable.Subscribe(OnSelect).AddTo(this);
        _useItemCheckRarityDialogModel.SetMasterData(_model.ItemDTO.ItemMaster);
        _view.CountObservable.Subscribe(count =>
        {
            _model.SetBuyCount(count);
            _view.UpdateContent(count);
        });
        _view.Choice.DetailButtonObservable.Subscribe(_ => _sealIconPresenter.OnClickDetailButton(_model.CurrentSelectedSealDTO));
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton());
    }

    void OnSelect(ItemBoxItemViewData? choice)
    {
        foreach (var icon in _rewardIcons)
            icon.SetSelectObj(choice, isChosen: !_model.IsRandom);
        var seal = choice?.SealMaster;
        (_sealIconPresenter.Object.Active, _itemIconPresenter.Object.Active) = (seal is not null, seal is null);
        if (seal is not null)
        {
            _sealIconPresenter.Initialize(enableButton: false);
            if (_model.CurrentSelectedSealDTO is { } owned)
                _sealIconPresenter.ForceSetData(owned, isDispLimitBreak: true, isDispLevel: false, isUseSelectButton: false);
            else
                _sealIconPresenter.SetData(seal, isUnknown: false);
            _view.Choice.SetSeal(seal);
        }
        else if (choice?.ItemMaster is { } item)
        {
            _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
            _view.Choice.SetItem(item, _model.SelectedItemQuantity);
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
