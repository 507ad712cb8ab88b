/*
 * Connects the coin display and shop button to the item model. The coin's picture is set once at
 * the start, while the number is read again after each change from the server.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.DamageRanking;

namespace Tarvo.Presenter.DamageRanking;

/// <summary>Opens the shop that takes damage challenge coins.</summary>
public sealed class ShopButtonPresenter : BasePresenter
{
    const string DamageChallengeShopCode = "shop_0004";

    [Inject]
    readonly ItemModel _itemModel;

    readonly ShopButtonView _view = new();

    public ShopButtonPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Looked up at each use, so the quantity is current. A player without the coin has null here,
    /// which shows as 0 and leaves the picture unset.
    /// </summary>
    ItemDTO? Coin => _itemModel.GetItemsByKind(ItemMaster.ITEM_KIND.DamageChallengeCoin).FirstOrDefault();

    protected override void OnStarted()
    {
        if (Coin is { } coin)
            _view.SetCoinImage(coin.ItemMaster.AlphaAssetName);
        UpdateItemQuantity();
        _itemModel.ServerChangedObservable.Subscribe(_ => UpdateItemQuantity()).AddTo(this);
        _view.OnClickAsObservable.Subscribe(_ => EnterScene(SceneCodes.Shop, DamageChallengeShopCode)).AddTo(this);
    }

    void UpdateItemQuantity() => _view.SetNum(Coin?.Quantity ?? 0);
}
