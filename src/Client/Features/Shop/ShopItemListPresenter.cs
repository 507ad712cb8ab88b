using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The shelves of the chosen shop, and the way from a tap to what was bought.</summary>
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
        if (_sceneModel.Initialized)
            OnUpdateItems(_sceneModel.CurrentShopItems);
    }

    /// <summary>After a purchase the player stays where they were; another shop begins at its top.</summary>
    void OnUpdateItems(IReadOnlyList<ShopItemDTO> items)
    {
        // Bought gems first, then given ones, then the rest as the goods come.
        _currencyHeaderPresenter.SetCurrencyMasters(
            items
                .Select(static item => item.CurrencyItemMaster)
                .OfType<ItemMaster>()
                .DistinctBy(static item => item.Code)
                .OrderBy(static item => item.Kind != ItemMaster.ITEM_KIND.PaidGem)
                .ThenBy(static item => item.Kind != ItemMaster.ITEM_KIND.FreeGem)
        );
        _view.UpdateItems(
            items,
            isOtherShop: _currentShopCode != _sceneModel.TargetShopCode,
            isBoughtUp: items.Count == 0 && _shopModel.ShopItems.Any(item => item.ShopCode == _sceneModel.TargetShopCode)
        );
        _currentShopCode = _sceneModel.TargetShopCode;
    }

    async Task OnClickItem(ShopItemDTO item)
    {
        if (await TellExpired(item))
            return;
        _buyConfirmationDialogModel.Initialize(item);
        await AskAndDo(_dialogManager.Show(_buyConfirmationDialogModel), () =>
            OnClickDecideButton(item, _buyConfirmationDialogModel.BuyCount)
        );
    }

    Task OnClickDecideButton(ShopItemDTO item, int count)
    {
        return ShopMessages.WarningOf(_growthLimits, _shopModel.GetRewards(item), count) is { } warning ? AskAndDo(warning, Buy) : Buy();

        async Task Buy()
        {
            if (!await TellExpired(item))
                await _sceneModel.PurchaseItem(item.Code, count, item.IsRandom);
        }
    }

    /// <summary>What isn't sold any more is never asked for: the shelves are filled anew.</summary>
    async Task<bool> TellExpired(ShopItemDTO item)
    {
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
