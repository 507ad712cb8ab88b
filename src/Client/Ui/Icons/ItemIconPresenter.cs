/*
 * Passes each set-up and change on to an ItemIconView and decides what a tap on it does. The
 * set-ups clear the replacement click action before they touch the view, so SetClickAction has to
 * come after the set-up it is meant for. A tap arrives from the view's observable in
 * OnClickDetailButton, together with the item that the view holds. Without a replacement action,
 * the kind of the item's master then chooses one of three dialogs. The web page of a gacha is
 * opened separately, by a caller that knows its code.
 */
using Mirel.MVRP.Data;
using SkiaSharp;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The icon of an item. A tap opens its details.</summary>
public sealed class ItemIconPresenter : BasePresenter
{
    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    [Inject]
    readonly ItemBoxDetailDialogModel _itemBoxDetailDialogModel;

    readonly ItemIconView _view = new();
    readonly FitAspect _aspectRatioFitter = new() { Enabled = false };
    /// <summary>
    /// Null means that a tap opens the item's details.
    /// </summary>
    Action? _onClickAction;

    public ItemIconPresenter()
    {
        _view.With(_aspectRatioFitter).With(this);
        _view.OnClickDetailButtonObservable.Subscribe(OnClickDetailButton);
    }

    public ItemIconView View => _view;

    // --- set-ups; each resets the click action

    public void Initialize(string assetName, int rewardNum, bool raycastTarget)
    {
        _onClickAction = null;
        _view.Initialize(assetName, rewardNum, raycastTarget);
    }

    public void Initialize(ItemDTO itemDto, bool raycastTarget)
    {
        _onClickAction = null;
        _view.Initialize(itemDto, raycastTarget);
    }

    public void Initialize(ItemDTO itemDto, int rewardNum, bool raycastTarget)
    {
        _onClickAction = null;
        _view.Initialize(itemDto, rewardNum, raycastTarget);
    }

    /// <summary>Shows a price, and whether the player can pay it.</summary>
    public void Initialize(
        ItemDTO itemDto,
        int current,
        int consume,
        bool raycastTarget,
        bool showHaveNum = false,
        bool isUseItemBox = false,
        bool isForceWhite = false
    )
    {
        _onClickAction = null;
        _view.Initialize(itemDto, current, consume, raycastTarget, showHaveNum, isUseItemBox, isForceWhite);
    }

    public void Initialize(ItemMaster itemMaster, string assetName, int rewardNum, bool raycastTarget)
    {
        _onClickAction = null;
        _view.Initialize(itemMaster, assetName, rewardNum, raycastTarget);
    }

    /// <summary>
    /// The action is cleared at once, before the returned task has finished, so an action set right
    /// after this call is kept.
    /// </summary>
    public Task InitializeAsync(ItemDTO itemDto, int rewardNum, bool raycastTarget)
    {
        _onClickAction = null;
        return _view.InitializeAsync(itemDto, rewardNum, raycastTarget);
    }

    // --- changes

    public void SetNumText(int rewardNum) => _view.SetNumText(rewardNum);

    public void SetNumText(int current, int consume, bool isForceWhite) => _view.SetNumText(current, consume, isForceWhite);

    public void SetTextColor(SKColorF color) => _view.SetTextColor(color);

    public void SetNumTextColorByColorTag(SKColor color) => _view.SetNumTextColorByColorTag(color);

    public void SetUseItemBoxIconActive(bool isActive) => _view.SetUseItemBoxIconActive(isActive);

    public void SetActive(bool isOn) => _view.SetActive(isOn);

    public void SetObjectActive(bool isActive) => _view.SetObjectActive(isActive);

    public void SetUpForSkipResult() => _view.SetUpForSkipResult();

    public void ActivateHoldAction() => _view.ActivateHoldAction();

    /// <summary>Replaces the details until the next set-up.</summary>
    public void SetClickAction(Action action) => _onClickAction = action;

    /// <summary>
    /// The fitter is created disabled and starts working with the first call of this method or its
    /// counterpart; a later call replaces ratio and direction.
    /// </summary>
    public void AspectHeightControlsWidth(int ratio) => Keep(ratio, heightControls: true);

    public void AspectWidthControlsHeight(int ratio) => Keep(ratio, heightControls: false);

    /// <summary>
    /// The parts are assigned from left to right, so the fitter has its ratio and direction before
    /// it is enabled.
    /// </summary>
    void Keep(int ratio, bool heightControls) =>
        (_aspectRatioFitter.Ratio, _aspectRatioFitter.HeightControls, _aspectRatioFitter.Enabled) = (ratio, heightControls, true);

    // --- details

    public void OnClickDetailButton(ItemDTO? itemDto)
    {
        // Checked before the item, so a replacement action also runs for an item that is null or
        // has no details.
        if (_onClickAction is { } action)
        {
            action();
            return;
        }
        // Opens nothing for a missing item or master, for a master with IsCollectionStatusUp, or
        // if the model has no record under the code. After this line the dialogs use the model's
        // record, not the DTO from the icon, whose quantity may be a reward's.
        if (itemDto?.ItemMaster is not { IsCollectionStatusUp: false } master || _itemModel.GetItemByCode(itemDto.ItemCode) is not { } item)
            return;
        switch (master.Kind)
        {
            case ItemMaster.ITEM_KIND.ItemBox:
                // This dialog is driven by its model, which therefore needs its prefab and its
                // item before it is shown.
                _itemBoxDetailDialogModel.DialogPrefab = SharedDialogs.ItemBoxDetail;
                _itemBoxDetailDialogModel.Initialize(item);
                ShowModelDialog(_itemBoxDetailDialogModel);
                break;
            case ItemMaster.ITEM_KIND.PerkTable:
                ShowDialog(new PerkTableItemDetailDialogData { PerkTableItem = item }, SharedDialogs.PerkTableItemDetail);
                break;
            // Icon frames end up here too, which is why the item passes through Counted.
            default:
                ShowDialog(new ItemDetailDialogData { TargetItem = Counted(item) }, SharedDialogs.ItemDetail);
                break;
        }
    }

    /// <summary>Icon frames have no count, so an owned one counts as one. Doesn't change the player's own record.</summary>
    ItemDTO Counted(ItemDTO item)
    {
        var master = item.ItemMaster;
        // A frame's item master refers to the frame by its KindCode, so that is compared with the
        // codes in the profile.
        var isOwnedFrame =
            master.Kind == ItemMaster.ITEM_KIND.IconFrame && _profileModel.IconFrames.Any(frame => frame.IconFrameCode == master.KindCode);
        // A frame that the player doesn't own is treated like other items and gets its record from
        // the purse.
        return isOwnedFrame ? new ItemDTO(master) { Quantity = 1 } : _purse.RecordOf(master);
    }

    /// <summary>Opens the page of a ticket's gacha, with its drop rates, cautions and the history of draws.</summary>
    public void OnClickGachaDetailButton(ItemDTO itemDto, string gachaCode) =>
        ShowWebPage(
            "ガチャ詳細",
            $"{_webUrlModel.AccessPoint.ApiHost}/pages/gachas/detail?gacha_code={Uri.EscapeDataString(gachaCode)}",
            new Dictionary<string, Action> { ["notification"] = OnClickNotificationInGachaDetail, ["gacha_log"] = OnClickLogInGachaDetail }
        );

    /// <summary>
    /// Runs when the gacha page sends "notification"; the key has to match the one in the
    /// dictionary above.
    /// </summary>
    void OnClickNotificationInGachaDetail() => ShowWebPage("注意事項", _webUrlModel.GetGachaCautionUrl());

    void OnClickLogInGachaDetail() => ShowDialog(new DialogData(), SharedDialogs.GachaLog);
}
