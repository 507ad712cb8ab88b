/*
 * Shows one item contained in some goods and chooses which details a tap opens. Initialize fills
 * the row and subscribes the tap. Seals and free gems have their own branches; the rest go through
 * the purse's record, and gacha tickets first look up their gacha. If that gacha is no longer
 * available, both shop models are told to update and the close signal is sent to the dialog around
 * the list.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>An item that the goods contain. A tap shows its details.</summary>
public sealed class ShopMiniItemPresenter : BasePresenter
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PaymentShopDialogModel _paymentShopDialogModel;

    readonly GoodsIcon _icon = new(ShopMiniItemView.IconSize, takesTaps: false);
    readonly ShopMiniItemView _view;

    public ShopMiniItemPresenter()
    {
        _view = new(_icon);
        _view.Object.Add(this);
    }

    public ScrollText ScrollText => _view.ScrollText;

    /// <summary>
    /// Call this once per row, since each call subscribes another tap handler for its own item.
    /// </summary>
    public void Initialize(ItemMaster item, int quantity, Signal closeCommand)
    {
        _icon.Show(item);
        // Only seals and units have a version text. For other items, or if no master is found, it
        // falls back to an empty one, which hides the line.
        var version =
            item.IsSeal ? _sealMasterModel.GetSealMaster(item.KindCode)?.SecondName
            : item.IsUnit ? _unitMasterModel.GetUnitMaster(item.KindCode)?.NameVersion
            : null;
        _view.Initialize(item, quantity, version ?? "");
        _view.OnClickObservable.Subscribe(_ => OnClickDetailButton(item, closeCommand).Forget());
    }

    async Task OnClickDetailButton(ItemMaster item, Signal closeCommand)
    {
        if (item.IsSeal)
        {
            _icon.Seal.ShowDetailDialog(_sealModel.GetSealByCode(item.KindCode));
            return;
        }
        if (item.Kind == ItemMaster.ITEM_KIND.FreeGem)
        {
            // Show only free gems here, without the paid ones.
            var given = new ItemDTO(item) { Quantity = _playerDataModel.Gem.Free };
            ShowDialog(new ItemDetailDialogData { TargetItem = given }, SharedDialogs.ItemDetail);
            return;
        }
        var record = _purse.RecordOf(item);
        // Waits for the lookup only for tickets that have gacha details; other items go straight
        // on with null.
        var gacha = item is { IsGachaTicket: true, IsNoGachaDetailTicket: false }
            ? await _sceneModel.GetGachaCodeByTicketCode(item.Code)
            : null;
        // Matches both a missing result and an empty code, so these items open the ordinary
        // details.
        if (gacha is not { GachaCode.Length: > 0 })
            _icon.Item.OnClickDetailButton(record);
        else if (gacha.Available)
            _icon.Item.OnClickGachaDetailButton(record, gacha.GachaCode);
        else
        {
            // The notice isn't awaited, so the updates and the closing below don't wait for the
            // player's answer.
            ActiveScene.Ask(ShopMessages.Notice("確認", "ショップ情報が更新されました")).Forget();
            _sceneModel.UpdateShopItem();
            _paymentShopDialogModel.UpdateShop();
            closeCommand.Send();
        }
    }
}
