/*
 * Keeps the detail panel in step with the item selected in SceneModel and starts what its buttons
 * offer. Opening a box runs in stages: the box dialog fills ItemBoxDialogModel, a warning may
 * follow about seals past their limit, then SceneModel opens the box and the reward dialog shows
 * the result. When the scene starts, the list of places may be reopened for the item it was last
 * used for.
 */
using Tarvo.Model;
using Tarvo.Model.ItemList;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>Shows the selected item, leads to the places where to get it, and opens boxes.</summary>
public sealed class ItemDetailPresenter : BasePresenter
{
    const string MaxSeal = "MAX_SEAL";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    [Inject]
    readonly ItemBoxDialogModel _itemBoxDialogModel;

    [Inject]
    readonly ItemBoxDetailDialogModel _itemBoxDetailDialogModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemDetailView _view;

    public ItemDetailPresenter()
    {
        _view = new ItemDetailView(_itemIconPresenter);
        _view.Object.Add(this);
        // OnClickOpenItemBoxButton fetches this entry by its name and relies on it being there.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = MaxSeal,
                TitleText = "確認",
                MessageText = "シールの限界突破が最大をこえる分は\n「のり壺」に変わります。開けますか？",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                CncButtonLabel = "やめる",
                DecButtonLabel = "開ける",
            }
        );
    }

    protected override void OnCreated()
    {
        _sceneModel.SelectItemObservable.Subscribe(OnSelectItem).AddTo(this);
        On(_view.ReverseLookUpButtonObservable, item => OnClickItemDetailIcon(item).Forget());
        On(_view.UseItemButtonObservable, item => OnClickUseItemIcon(item).Forget());
        On(_view.DetailButtonObservable, OnClickItemDetailButton);
    }

    /// <summary>
    /// Takes the item at the time of the click, and does nothing if none is selected. FirstOfEach
    /// drops quick repeats, so a double tap does not start the action twice.
    /// </summary>
    void On(Observable<Unit> clicks, Action<ItemDTO> act) =>
        clicks
            .FirstOfEach(.5f)
            .Subscribe(_ =>
            {
                if (_sceneModel.SelectItem is { } item)
                    act(item);
            });

    protected override void OnStarted()
    {
        if (_reverseLookupDataModel.IsReOpenDialog(GetActiveSceneCode()))
            ReOpenReverseLookup().Forget();
    }

    void OnSelectItem(ItemDTO? item)
    {
        _view.SetItem(item);
        if (item is not null)
            _itemIconPresenter.Initialize(item, raycastTarget: false);
    }

    async Task OnClickItemDetailIcon(ItemDTO item)
    {
        // The dialog is shown only once its model has loaded.
        await _reverseLookupDialogModel.Initialize(item, -1);
        ShowModelDialog(_reverseLookupDialogModel);
    }

    /// <summary>After the player has visited one of the places, shows the list of places again.</summary>
    async Task ReOpenReverseLookup()
    {
        // Must finish before TargetItemDto is read. The item is then selected before the list is
        // told to focus.
        await _reverseLookupDataModel.ReOpen();
        _sceneModel.SetSelectItem(_reverseLookupDataModel.TargetItemDto);
        _sceneModel.IndexFocusCommand.Send();
        ShowModelDialog(_reverseLookupDialogModel);
    }

    void OnClickItemDetailButton(ItemDTO item)
    {
        // A perk table is tested first, and items that are neither that nor a box have no detail
        // dialog.
        if (item.ItemMaster.Kind == ItemMaster.ITEM_KIND.PerkTable)
            ShowDialog(new PerkTableItemDetailDialogData { PerkTableItem = item }, SharedDialogs.PerkTableItemDetail);
        else if (item.ItemMaster.IsItemBox)
        {
            _itemBoxDetailDialogModel.DialogPrefab = SharedDialogs.ItemBoxDetail;
            _itemBoxDetailDialogModel.Initialize(item);
            ShowModelDialog(_itemBoxDetailDialogModel);
        }
    }

    // --- opening boxes

    async Task OnClickUseItemIcon(ItemDTO item)
    {
        _itemBoxDialogModel.Initialize(item);
        var (dialog, button) = await _dialogManager.Show(_itemBoxDialogModel);
        // The box dialog stays up while the box is being opened, and is hidden even if that
        // throws.
        try
        {
            if (button.HasFlag(ButtonMode.DECIDE))
                await OnClickOpenItemBoxButton();
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    async Task OnClickOpenItemBoxButton()
    {
        var model = _itemBoxDialogModel;
        var isCancelled = false;
        // The warning is awaited, so a refusal has set isCancelled before it is tested below. If
        // no seal would pass its limit, the box is opened at once.
        if (model.IsSealMaxLimitBreak())
            await ShowSimpleDialog(GetSimpleMessageDialogData(MaxSeal)!, denyCallBack: () => isCancelled = true);
        if (isCancelled)
            return;
        // Count and selection are what the player left in the model when the dialog answered.
        var result = await _sceneModel.OpenBox(model.ItemDTO.ItemCode, model.TradeCount, model.SelectItem?.RewardCode ?? "");
        _rewardEffectCallDialogModel.SetRewardData(result);
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}
