using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

public sealed class LogListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly LogListItemView _view = new();

    public LogListItemPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index)
    {
        if (itemData is not GachaLogDTO log)
            return;
        log.ItemMaster = Find(log.ItemCode, _itemMasterModel.GetMasterByCode);
        log.ExchangeItemMaster = Find(log.ExchangeItemCode, _itemMasterModel.GetMasterByCode);
        log.UnitMaster = Find(log.UnitCode, _unitMasterModel.GetUnitMaster);
        log.SealMaster = Find(log.SealCode, _sealMasterModel.GetSealMaster);
        _view.Initialize(log);
    }

    static T? Find<T>(string code, Func<string, T?> find)
        where T : class => code.Length == 0 ? null : find(code);
}
