using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>A unit to exchange for points, possibly with a seal.</summary>
public sealed class ExchangeCharacterListItemPresenter : BasePresenter
{
    [Inject]
    readonly UnitModel _unitModel;

    readonly ExchangeCharacterListItemView _view;
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();

    public ExchangeCharacterListItemPresenter()
    {
        _view = new(_unitIconPresenter, _sealIconPresenter);
        _view.Object.Add(this);
    }

    public Observable<Unit> ExchangeButtonObservable => _view.ExchangeButtonObservable;
    public Observable<Unit> ExchangeButtonNotInteractableObservable => _view.ExchangeButtonNotInteractableObservable;

    public void HideButton() => _view.HideButton();

    public void Initialize(
        GachaCeilingItemMaster offer,
        UnitMaster unitMaster,
        SealMaster? sealMaster,
        int inventoryPoint,
        int exchangeCount
    )
    {
        _view.Initialize(offer, unitMaster, sealMaster, inventoryPoint, exchangeCount, _unitModel.CheckHasUnitByCode(unitMaster.Code));
        _unitIconPresenter.SetIconWithMaster(unitMaster);
        if (sealMaster is null)
            return;
        _sealIconPresenter.Initialize();
        _sealIconPresenter.SetData(sealMaster, isUnknown: false);
    }
}
