/*
 * Shows goods as one of two pictures that share the same place, a seal or an item icon, and
 * switches between them on each Show. Only the first reward decides which; packs use the item icon
 * even if that reward is a seal.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shop;

/// <summary>What goods look like: a pack's own picture, a seal, or an item with its amount.</summary>
public sealed class GoodsPicture : BasePresenter
{
    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();

    public GoodsPicture(float size) =>
        Object.Put(_itemIconPresenter.Sized(size, size), _sealIconPresenter.Shown(SealIconView.Size, size).Hidden());

    public void Show(ShopItemDTO item)
    {
        // The random item's row takes precedence. One of the two has to exist, since its asset
        // name is read below.
        var row = (item.ShopRandomItemMaster ?? item.ShopItemMaster)!;
        var first = item.RewardItemMasters.FirstOrDefault();
        var seal = first is { IsSeal: true } && !item.IsPack ? _sealMasterModel.GetSealMaster(first.KindCode) : null;
        (_itemIconPresenter.Object.Active, _sealIconPresenter.Object.Active) = (seal is null, seal is not null);
        if (seal is not null)
        {
            _sealIconPresenter.Initialize();
            _sealIconPresenter.SetData(seal, isUnknown: false);
            return;
        }
        // The goods' own asset comes first, then the first reward's.
        var asset = row.AssetName.Length > 0 ? row.AssetName : first?.AssetName ?? "";
        // Packs and goods without a known reward show a bare picture; others show the amount of
        // the first reward.
        if (item.IsPack || first is null)
            _itemIconPresenter.Initialize(asset, 0, false);
        else
            _itemIconPresenter.Initialize(first, asset, _shopModel.GetRewards(item)[0].ItemAmount, true);
    }
}
