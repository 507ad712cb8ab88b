using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>An item or a seal to exchange for points.</summary>
public sealed class ExchangeItemListItemPresenter : BasePresenter
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly ExchangeItemListItemView _view;
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();

    public ExchangeItemListItemPresenter()
    {
        _view = new(_itemIconPresenter, _sealIconPresenter);
        _view.Object.Add(this);
    }

    public Observable<Unit> ExchangeButtonObservable => _view.ExchangeButtonObservable;
    public Observable<Unit> ExchangeButtonNotInteractableObservable => _view.ExchangeButtonNotInteractableObservable;

    public void HideButton() => _view.HideButton();

    public void Initialize(GachaCeilingItemMaster offer, ItemMaster itemMaster, int rewardAmount, int inventoryPoint, int exchangeCount)
    {
        if (itemMaster.IsSeal && _sealMasterModel.GetSealMaster(itemMaster.KindCode) is { } seal)
        {
            _view.Initialize(offer, seal, inventoryPoint, exchangeCount);
            _sealIconPresenter.Initialize();
            _sealIconPresenter.SetData(seal, isUnknown: false);
            return;
        }
        _view.Initialize(offer, itemMaster, inventoryPoint, exchangeCount);
        _itemIconPresenter.Initialize(_itemModel.GetItemByCode(itemMaster.Code) ?? new ItemDTO(itemMaster), rewardAmount, true);
    }
}
