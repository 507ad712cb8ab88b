/*
 * Runs the dialog in which a box's contents are listed and a number of boxes is set. Selection and
 * count both live in ItemBoxDialogModel: clicks on the cells and changes of the stepper go into
 * it, and the cells and detail panels redraw from it. The decide button leads through an optional
 * confirmation and a rarity check before the dialog answers DECIDE, and the caller then opens the
 * box with what the model holds.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player choose a box's content, and how many to open. The contents of a random box can only be viewed.</summary>
public sealed class ItemBoxDialogPresenter : BaseDialogPresenter<ItemBoxDialogView>
{
    static readonly ObjectTemplate _itemBoxConfirmationDialog = ObjectTemplate.Of<ItemBoxConfirmationDialogPresenter>();

    [Inject]
    readonly ItemBoxDialogModel _model;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _useItemCheckRarityDialogModel;

    public ItemBoxDialogPresenter() => AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.ItemDTO, _model.IsRandom);
        _view.CreateChoices(_model.ItemBoxRewardItemViewInfos, Listen);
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

    /// <summary>
    /// Runs once per cell, not per choice. A reused cell sends whichever choice it shows at the
    /// time of the click.
    /// </summary>
    void Listen(ItemBoxRewardIconPresenter cell)
    {
        cell.OnClickItemDataObservable.Subscribe(_model.SetSelectItem);
        _model.SelectItemObservable.Subscribe(choice => cell.SetSelectObj(choice, isChosen: !_model.IsRandom)).AddTo(this);
    }

    void OnClickDecideButton()
    {
        // Without a selected content the button does nothing, so DECIDE implies a selection.
        if (_model.SelectItem is not { } choice)
            return;
        if (_systemConfigModel.SystemConfig.IsUseItemBoxNoticeOnItemList)
            ShowDialog(new ItemBoxConfirmationDialogData { Choice = choice }, _itemBoxConfirmationDialog, CheckRarity);
        else
            CheckRarity();
    }

    /// <summary>
    /// The last step on both paths.
    /// </summary>
    void CheckRarity() => ShowModelDialog(_useItemCheckRarityDialogModel, () => Answer(ButtonMode.DECIDE));
}
