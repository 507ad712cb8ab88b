/*
 * Fills one recycled card in the goods list and passes on its taps. The scroll list calls
 * UpdateItem, which hands the goods to UpdateData, and that shares them out among the icon, the
 * free badge and the view.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Goods in a shop's list.</summary>
public sealed class ShopItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ShopModel _shopModel;

    readonly GoodsIcon _icon = new(GoodsCardView.PictureSize, takesTaps: false);
    readonly BadgePresenter _freeBadge = new(BadgePresenter.BadgeType.Shop_FreeItemIcon);
    ShopItemDTO? _dto;

    public ShopItemPresenter()
    {
        View = new(_icon, _freeBadge);
        View.Object.Add(this);
    }

    public ShopItemView View { get; }
    /// <summary>
    /// Reads the goods at the time of the tap, so one subscription keeps working when the cell is
    /// reused.
    /// </summary>
    public Observable<ShopItemDTO> ClickItemObservable => View.SelectObservable.Select(_ => _dto!);
    public Observable<Unit> GrayCoverObservable => View.GrayOutObservable;

    public void UpdateItem(object itemData, int index) => UpdateData((ShopItemDTO)itemData);

    public void UpdateData(ShopItemDTO item)
    {
        if (item == _dto)
            return;
        _dto = item;
        _freeBadge.Initialize(item.Code);
        var first = item.RewardItemMasters.FirstOrDefault();
        // The goods' own picture comes first, then the first reward's, then none.
        var asset = item.Master.AssetName.Length > 0 ? item.Master.AssetName : first?.AssetName ?? "";
        // The icon stands for the first reward and is switched off for packs, which have a picture
        // of their own.
        _icon.Object.Active = !item.IsPack && first is not null;
        View.SetPackImage(item.IsPack ? asset : null);
        if (!item.IsPack && first is not null)
            _icon.Show(first, _shopModel.GetRewards(item)[0].ItemAmount, asset);
        View.UpdateData(item);
    }
}
