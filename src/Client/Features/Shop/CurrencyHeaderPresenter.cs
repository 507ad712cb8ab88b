/*
 * Works out which currencies the current shop goods cost and shows the player's amount of each.
 * New goods rebuild the list through SetCurrencies; a purchase or a change of gems only recounts
 * it through OnUpdateItem. Both paths end in the view's Show, which gets the whole list each time.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>How much the player has of what the shop takes.</summary>
public sealed class CurrencyHeaderPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly Purse _purse;

    readonly CurrencyHeaderView _view = new();
    IReadOnlyList<ItemMaster> _currencyMasters = [];

    public CurrencyHeaderPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        _sceneModel.UpdateShopItemsCommand.Subscribe(SetCurrencies).AddTo(this);
        _sceneModel.PurchasedCommand.Subscribe(_ => OnUpdateItem()).AddTo(this);
        Watch.Value(() => _playerDataModel.Gem).Subscribe(_ => OnUpdateItem()).AddTo(this);
        // Shows the goods that are current at the start, without waiting for the command.
        SetCurrencies(_sceneModel.CurrentShopItems);
    }

    /// <summary>Bought gems first, then given ones, then the rest as the goods come.</summary>
    void SetCurrencies(IReadOnlyList<ShopItemDTO> items)
    {
        // Goods without a currency master drop out in OfType, and a currency shared by several
        // goods stays once, at its first appearance.
        var masters = items
            .Select(static item => item.CurrencyItemMaster)
            .OfType<ItemMaster>()
            .DistinctBy(static item => item.Code)
            .ToList();
        // Whoever pays with given gems may pay with bought ones too.
        if (
            masters.Exists(static item => item.Kind == ItemMaster.ITEM_KIND.FreeGem)
            && !masters.Exists(static item => item.Kind == ItemMaster.ITEM_KIND.PaidGem)
            && _itemMasterModel.GetMastersByKind(ItemMaster.ITEM_KIND.PaidGem) is [{ } paid, ..]
        )
            masters.Add(paid);
        // OrderBy is stable, so currencies of equal rank keep the order of the goods: coins, free
        // gems, tickets become paid gems, free gems, coins, tickets.
        _currencyMasters = [.. masters.OrderBy(Rank)];
        OnUpdateItem();
    }

    static int Rank(ItemMaster item) =>
        item.Kind switch
        {
            ItemMaster.ITEM_KIND.PaidGem => 0,
            ItemMaster.ITEM_KIND.FreeGem => 1,
            _ => 2,
        };

    void OnUpdateItem() => _view.Show([.. _currencyMasters.Select(master => (master, CountOf(master)))]);

    /// <summary>
    /// Free gems are read from the player's gem data; other kinds, paid gems included, are counted
    /// by the purse.
    /// </summary>
    int CountOf(ItemMaster master) =>
        master.Kind == ItemMaster.ITEM_KIND.FreeGem ? _playerDataModel.Gem.Free : _purse.GetInventoryItemAmount(master);
}
