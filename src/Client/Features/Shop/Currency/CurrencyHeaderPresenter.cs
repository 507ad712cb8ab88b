/*
 * Fills a fixed number of header slots with the player's amounts of the given currencies.
 * SetCurrencyMasters chooses the currencies and draws them, and either Initialize subscribes to
 * the events after which the amounts are read again. Every route ends in OnUpdateItem, which
 * redraws all slots from _currencyMasters and the current balances.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using POSITION = Tarvo.View.CurrencyInfoItemView.POSITION;

namespace Tarvo.Presenter;

/// <summary>Shows how much the player has of a shop's currencies.</summary>
public sealed class CurrencyHeaderPresenter : BasePresenter
{
    /// <summary>The greatest number that shops show.</summary>
    public const int MostShown = DefineValue.DISPLAY_LIMIT_NUM;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly Purse _purse;

    readonly CurrencyInfoItemPresenter[] _currencyInfoPresenters;
    /// <summary>
    /// Empty until SetCurrencyMasters is called; a redraw before that hides all slots.
    /// </summary>
    List<ItemMaster> _currencyMasters = [];

    /// <param name="headerCount">The maximum number of currencies shown.</param>
    public CurrencyHeaderPresenter(int headerCount)
    {
        var view = new CurrencyHeaderView();
        view.Object.Add(this);
        _currencyInfoPresenters =
        [
            .. view.CreateCurrencyInfos(headerCount)
                .Select(static slot => new CurrencyInfoItemPresenter(slot.GetInChildren<CurrencyInfoItemView>(inactive: true)!)),
        ];
    }

    public void Initialize(Model.Shop.SceneModel shopSceneModel) => Follow(shopSceneModel.PurchasedCommand);

    public void Initialize(PaymentShopDialogModel paymentShopDialogModel) => Follow(paymentShopDialogModel.UpdateContentCommand);

    /// <summary>Goods for free gems can also be bought with paid ones, so shows those as well.</summary>
    public void SetCurrencyMasters(IEnumerable<ItemMaster> currencyMasters)
    {
        // Copied, because the paid gem may be inserted below and the caller's collection must stay
        // as it is.
        _currencyMasters = [.. currencyMasters];
        // -1 without free gems, and then nothing is added.
        var free = _currencyMasters.FindLastIndex(static item => item.Kind == Kind.FreeGem);
        if (
            free >= 0
            && !_currencyMasters.Exists(static item => item.Kind == Kind.PaidGem)
            && _itemMasterModel.GetMastersByKind(Kind.PaidGem) is [{ } paid, ..]
        )
            _currencyMasters.Insert(free, paid);
        OnUpdateItem();
    }

    public void OnUpdateItem()
    {
        // Currencies beyond the number of slots are left out: four currencies in three slots show
        // the first three.
        var count = Math.Min(_currencyMasters.Count, _currencyInfoPresenters.Length);
        foreach (var (i, entry) in _currencyInfoPresenters.Index())
        {
            entry.SetActive(i < count);
            if (i >= count)
                continue;
            var master = _currencyMasters[i];
            // Free gems are read on their own, without the paid ones, which have their own entry.
            var owned = master.Kind == Kind.FreeGem ? _playerDataModel.Gem.Free : _purse.GetInventoryItemAmount(master);
            // One entry gives None, two give Left and Right, three give Left, Center and Right. It
            // depends on the entries shown, not on the number of slots.
            var position =
                count == 1 ? POSITION.None
                : i == 0 ? POSITION.Left
                : i == count - 1 ? POSITION.Right
                : POSITION.Center;
            entry.UpdateItem(Math.Min(owned, MostShown), master, position);
        }
    }

    /// <summary>
    /// Only the moment of a change matters, so its value is ignored and any type will do.
    /// </summary>
    void Follow<T>(Observable<T> changes)
    {
        changes.Subscribe(_ => OnUpdateItem()).AddTo(this);
        // Gems can change without a purchase in this shop, so they are watched as well.
        _playerDataModel.UpdateGemObservable.Subscribe(_ => OnUpdateItem()).AddTo(this);
    }
}
