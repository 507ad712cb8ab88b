using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Shared;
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

    IReadOnlyList<ItemBoxRewardIconPresenter> _rewardIcons = [];

    public ItemBoxDialogPresenter() => AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.ItemDTO, _model.IsRandom);
        _rewardIcons = _view.CreateChoices(_model.ItemBoxRewardItemViewInfos);
        foreach (var icon in _rewardIcons)
            icon.OnClickItemDataObservable.Subscribe(_model.SetSelectItem);
        _model.SelectItemObservable.Subscribe(OnSelect).AddTo(this);
        _view.ItemDetail.Initialize();
        _view.SealDetail.Initialize();
        _useItemCheckRarityDialogModel.SetMasterData(_model.ItemDTO.ItemMaster);
        _view.CountObservable.Subscribe(count =>
        {
            _model.SetBuyCount(count);
            _view.UpdateContent(count);
        });

        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton());
    }

    void OnSelect(ItemBoxItemViewData? choice)
    {
        foreach (var icon in _rewardIcons)
            icon.SetSelectObj(choice, isChosen: !_model.IsRandom);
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
