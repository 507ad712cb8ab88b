/*
 * Keeps the points, the amount missing for a reward and that reward's icon up to date on a sign.
 * Initialize shows them at once and again after each server change. Both icon presenters are
 * created up front and handed to the view, which shows one of them or neither.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Shows the player's points in an event, and the next featured reward.</summary>
public sealed class ContentsPointPresenter : BasePresenter
{
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ContentsPointView _view;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly ContentsPointSteps _steps;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public ContentsPointPresenter() => (_view = new(_itemIconPresenter, _sealIconPresenter)).Object.Add(this);

    public void Initialize(ContentsPointMaster point) =>
        _contentsPointModel.ServerChangedObservable.Prepend(Unit.Default).Subscribe(_ => Show(point.Code)).AddTo(this);

    void Show(string pointCode)
    {
        // Without a next reward, 0 is passed on, which the view words as everything received. A
        // reward without an item keeps its figure but shows no icon.
        var next = _steps.NextReward(pointCode);
        _view.SetCurrentPoint(_steps.PointsOf(pointCode));
        _view.SetAdvertisementPoint(next?.Missing ?? 0);
        if (next?.Item is { } item)
            SetRecommendRewardItemIcon(item);
        else
            _view.HideItemIcon();
    }

    void SetRecommendRewardItemIcon(ItemMaster item)
    {
        // Picks the visible icon first; only the presenter behind that icon is then filled.
        _view.SetRecommendRewardItemIcon(item.IsSeal);
        if (!item.IsSeal)
        {
            _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
            return;
        }
        _sealIconPresenter.Initialize();
        _sealIconPresenter.SetIsShowDetailDialog(true, isShowDetailMaster: true);
        _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(item.KindCode), isUnknown: false);
    }
}
