/*
 * Shows the goods of the shop selected in the scene model and leads a tap through to the purchase.
 * A tap checks that the goods are still on sale, opens the confirmation dialog, may add a warning
 * about growth limits, and checks the sale again before the model buys. The model's commands bring
 * the results back: one refreshes the list and the currency header, the other plays the result
 * animations.
 */
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The goods of the selected shop, and their purchase from the tap to the result.</summary>
public sealed class ShopItemListPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly BuyConfirmationDialogModel _buyConfirmationDialogModel;

    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly GrowthLimits _growthLimits;

    readonly ShopResultPresenter _shopResultPresenter = new();

    readonly ShopItemListView _view = new();
    readonly CurrencyHeaderPresenter _currencyHeaderPresenter;
    /// <summary>
    /// The shop whose goods were shown last, which tells a refresh of the same shop from a change
    /// of shop.
    /// </summary>
    string _currentShopCode = "";

    public ShopItemListPresenter(CurrencyHeaderPresenter currencyHeaderPresenter)
    {
        _currencyHeaderPresenter = currencyHeaderPresenter;
        _view.With(_shopResultPresenter).Object.Add(this);
    }

    protected override void OnStarted()
    {
        _view.Fill(cell =>
        {
            cell.ClickItemObservable.Subscribe(item => OnClickItem(item).Forget());
            cell.GrayCoverObservable.Subscribe(_ => Utility.ShowToast("購入上限に達しています", Object.Id));
        });
        _sceneModel.UpdateShopItemsCommand.Subscribe(OnUpdateItems).AddTo(this);
        _sceneModel.PurchasedCommand.Subscribe(_shopResultPresenter.ShowAnimations).AddTo(this);
        // If the shops were loaded before this screen started, the list is filled from the model's
        // present state instead of waiting for the next command.
        if (_sceneModel.Initialized)
            OnUpdateItems(_sceneModel.CurrentShopItems);
    }

    /// <summary>After a purchase the list keeps its position. Another shop starts at the top.</summary>
    void OnUpdateItems(IReadOnlyList<ShopItemDTO> items)
    {
        // Paid gems first, then free ones, then the rest in the order of the goods.
        _currencyHeaderPresenter.SetCurrencyMasters(
            items
                .Select(static item => item.CurrencyItemMaster)
                .OfType<ItemMaster>()
                .DistinctBy(static item => item.Code)
                .OrderBy(static item => item.Kind != ItemMaster.ITEM_KIND.PaidGem)
                .ThenBy(static item => item.Kind != ItemMaster.ITEM_KIND.FreeGem)
        );
        // An empty list counts as bought up only if the shop model still has goods for this shop.
        _view.UpdateItems(
            items,
            isOtherShop: _currentShopCode != _sceneModel.TargetShopCode,
            isBoughtUp: items.Count == 0 && _shopModel.ShopItems.Any(item => item.ShopCode == _sceneModel.TargetShopCode)
        );
        // Must come after the update above, which compares the old code. Set earlier, it would
        // make a newly selected shop look like a refresh.
        _currentShopCode = _sceneModel.TargetShopCode;
    }

    async Task OnClickItem(ShopItemDTO item)
    {
        if (await TellExpired(item))
            return;
        _buyConfirmationDialogModel.Initialize(item);
        // The count is read inside the callback, so it is the one the player has chosen by then,
        // not the one from when the dialog opened.
        await AskAndDo(_dialogManager.Show(_buyConfirmationDialogModel), () =>
            OnClickDecideButton(item, _buyConfirmationDialogModel.BuyCount)
        );
    }

    Task OnClickDecideButton(ShopItemDTO item, int count)
    {
        return ShopMessages.WarningOf(_growthLimits, _shopModel.GetRewards(item), count) is { } warning ? AskAndDo(warning, Buy) : Buy();

        // The sale may end while the dialogs are open, hence the second check right before the
        // purchase.
        async Task Buy()
        {
            if (!await TellExpired(item))
                await _sceneModel.PurchaseItem(item.Code, count, item.IsRandom);
        }
    }

    /// <summary>If the goods are no longer on sale, tells the player, reloads the shops and returns true.</summary>
    async Task<bool> TellExpired(ShopItemDTO item)
    {
        // A missing end date is never over. If the shop has no end but the goods ended a minute
        // ago, the message appears and the shop stays selected; only a shop that has ended itself
        // is deselected below.
        var isShopOver = SaleTerm.IsOver(item.ShopDTO.ExpireAt);
        if (!isShopOver && !SaleTerm.IsOver(item.ExpireAt))
            return false;
        await ShowSimpleDialog(ShopMessages.Expired);
        if (isShopOver)
            _sceneModel.SetTargetShopCode("");
        _sceneModel.GetShops().Forget();
        return true;
    }
}
