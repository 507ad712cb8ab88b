/*
 * Runs the choice of a catalyst around one reactive value, _selectItem: icon clicks set it, and
 * the rows, the detail pane and the buttons follow it. A change signalled by the item model clears
 * it and refills the list. The decide button leads through the rarity check to Draw, which picks
 * the perks and then answers the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player choose the catalyst from which perks are drawn. The result is DECIDE once they have been drawn.</summary>
public sealed class PerkTableItemSelectDialogPresenter : BaseDialogPresenter<PerkTableItemSelectDialogView>
{
    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _checkRarityDialogModel;

    [Inject]
    readonly PerkDialogModel _perkDialogModel;

    /// <summary>
    /// Null means that nothing is selected. A subscriber gets the current value at once, so the
    /// view takes its unselected state without a separate call.
    /// </summary>
    readonly ReactiveProperty<ItemDTO?> _selectItem = new(null);

    public ItemDTO? SelectItem => _selectItem.Value;
    public Observable<ItemDTO?> SelectItemObservable => _selectItem;

    public override void Initialize(DialogData? data)
    {
        // Wires each row both ways: its clicks set the selection, and the selection, whichever row
        // it came from, updates its marks.
        _view.CreateScrollItems(row =>
        {
            row.OnClickIconObservable.Subscribe(item => _selectItem.Value = item);
            _selectItem.Subscribe(row.OnSelectItem);
        });
        SetItemList();
        _view.SetActiveNoneItemObj(_perkGrantModel.GetPerkCatalystsInInventory().Count == 0);
        _itemModel.ServerChangedObservable.Subscribe(_ => SetItemList()).AddTo(this);
        _selectItem.Subscribe(OnSelectItem);
        // SelectItem isn't null here or in the decide handler, because OnSelectItem disables both
        // buttons while nothing is selected.
        _view.DetailButtonObservable.Subscribe(_ =>
            ShowDialog(new PerkTableItemDetailDialogData { PerkTableItem = SelectItem! }, SharedDialogs.PerkTableItemDetail)
        );
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton(SelectItem!));
        _view
            .DetailButtonNotInteractableObservable.Merge(_view.DecideButtonNotInteractableObservable)
            .Subscribe(_ => Utility.ShowToast("触媒を選んでください", Object.Id));
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    void OnSelectItem(ItemDTO? item)
    {
        _view.UpdateView(isItemSelect: item is not null);
        _view.SetItemDetailActive(item is not null);
        _view.SetData(item?.ItemMaster.Name ?? "", item?.ItemMaster.Description ?? "");
        if (item is not null)
            _view.ItemIcon.Initialize(item.ItemMaster, item.ItemMaster.AssetName, 0, raycastTarget: false);
    }

    void SetItemList()
    {
        // The selection goes first, since the chosen catalyst may be missing from the new list.
        _selectItem.Value = null;
        _view.UpdateItemData(_perkGrantModel.GetPerkCatalystsInInventory().Chunk(PerkTableItemListItemView.HorizontalCount));
    }

    void OnClickDecideButton(ItemDTO item)
    {
        _checkRarityDialogModel.SetMasterData(item.ItemMaster);
        ShowModelDialog(_checkRarityDialogModel, () => Draw(item).Forget());
    }

    async Task Draw(ItemDTO item)
    {
        var unitId = _perkDialogModel.SelectedUnitID;
        // Without a grantable level no catalyst is spent, and the answer is CLOSE, which callers
        // can tell from a finished draw.
        if (_perkGrantModel.GetGrantableLevel(unitId) is not { } grantable)
        {
            Answer(ButtonMode.CLOSE);
            return;
        }
        // The hold is disposed when the method is left, even if the pick throws.
        using var hold = HoldScreen();
        await _perkGrantModel.PerkRandomPick(item.ItemCode, unitId, grantable.Level);
        Answer(ButtonMode.DECIDE);
    }
}
