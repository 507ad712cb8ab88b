/*
 * Fills one cell of the exchange list from either a converted reward or a purchase with points.
 * UpdateItem picks the path by the type of the data, and both paths first choose between the
 * amount and the points, then set the left side, then the item on the right. Cells are recycled,
 * so each path must also switch off what the other one shows.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class ExchangeRewardListItemPresenter : BasePresenter, IScrollItem
{
    const float IconSize = ExchangeRewardListItemView.IconSize;

    readonly ExchangeRewardListItemView _view = new();
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemIconPresenter _exchangeItemIconPresenter = new();

    public ExchangeRewardListItemPresenter()
    {
        _view.Object.Add(this);
        // The first icon goes to the right side of the arrow. The other three share the left side,
        // where ShowIcon leaves at most one active.
        _view.PutIcons(
            _exchangeItemIconPresenter.Sized(IconSize, IconSize),
            _unitIconPresenter.ShownAt(IconSize),
            _sealIconPresenter.Shown(SealIconView.Size, IconSize),
            _itemIconPresenter.Sized(IconSize, IconSize)
        );
    }

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        if (itemData is RewardItem2DTO reward)
            UpdateRewardItem(reward.MainIcon);
        else if (itemData is ExchangeRewardDialogData.CeilingPointRewardData points)
            UpdateExchangePointItem(points);
    }

    /// <summary>
    /// The master that is set decides the icon, in the order item, seal, unit.
    /// </summary>
    void UpdateRewardItem(RewardItemPartDTO reward)
    {
        SetKind(isPoint: false);
        if (reward.ItemMaster is { } item)
            _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
        else if (reward.SealMaster is { } seal)
        {
            _sealIconPresenter.SetData(seal, isUnknown: false);
            _sealIconPresenter.Initialize();
        }
        else if (reward.UnitMaster is { } unit)
            _unitIconPresenter.SetIconWithMaster(unit);
        // Tests the masters in the same order as the branches above, so that the icon shown is the
        // one just filled. Change both together.
        ShowIcon(
            reward.ItemMaster is not null ? _itemIconPresenter
            : reward.SealMaster is not null ? _sealIconPresenter
            : _unitIconPresenter
        );
        _view.SetMainItemNum(reward.Quantity);
        // The cell has room for one result, so only the first converted item is shown.
        if (reward.ExchangeItems is [{ } exchanged, ..])
            SetExchanged(exchanged.ItemMaster?.AssetName ?? "", exchanged.ItemAmount);
    }

    void UpdateExchangePointItem(ExchangeRewardDialogData.CeilingPointRewardData points)
    {
        SetKind(isPoint: true);
        // The left side shows points as text, so an icon left from an earlier reward has to go.
        ShowIcon(null);
        _view.SetPointNum(points.Point);
        SetExchanged(points.Item.ItemMaster.AssetName, points.Item.Quantity);
    }

    void SetExchanged(string assetName, int amount)
    {
        // The icon gets no amount of its own, because the label beside it shows the number.
        _exchangeItemIconPresenter.Initialize(assetName, 0, raycastTarget: false);
        _view.SetExchangeNum(amount);
    }

    /// <summary>
    /// The amount and the points overlap in the layout, so exactly one of them is on.
    /// </summary>
    void SetKind(bool isPoint)
    {
        _view.EnablePointRoot(isPoint);
        _view.EnableNumTextObject(!isPoint);
    }

    /// <summary>
    /// Null matches none of the icons and so hides all three.
    /// </summary>
    void ShowIcon(Component? shown)
    {
        foreach (var icon in (Component[])[_itemIconPresenter, _sealIconPresenter, _unitIconPresenter])
            icon.Object.Active = icon == shown;
    }
}
