using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Asks before every draw. If the player can't pay, says so, and offers the gem shop.</summary>
public sealed class LotConfirmDialogPresenter : BaseDialogPresenter<LotConfirmDialogView, GachaLotConfirmDialogData>
{
    const string NotEnoughGem = "NOT_ENOUGH_GEM";
    const string NotEnoughOther = "NOT_ENOUGH_OTHER";
    const string ItemName = "[ITEM_NAME]";

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly Purse _purse;

    public LotConfirmDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = NotEnoughGem,
                TitleText = "足りません",
                MessageText = ItemName + "が足りません。\nショップを開きますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "ショップへ",
                NoButtonLabel = "やめる",
            }
        );
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = NotEnoughOther,
                TitleText = "足りません",
                MessageText = ItemName + "が足りません。",
                Buttons = ButtonMode.OK,
            }
        );
    }

    protected override void Initialize(GachaLotConfirmDialogData lot)
    {
        if (lot.RequireItemMaster is null)
            return;
        UpdateItemAmount();
        _view.DecideButtonObservable.Subscribe(_ => OnClickDecideButton()).AddTo(this);
        Watch.Value(() => _playerDataModel.Gem).Subscribe(OnChangedInventoryGem).AddTo(this);
    }

    void UpdateItemAmount()
    {
        var (data, item) = (_data, _data.RequireItemMaster!);
        var message =
            $"{item.Name}を{data.RequireItemAmount}個消費してガチャを{data.GachaButtonMaster?.PickCount}回実行します。\nよろしいですか？\n";
        if (item.Kind == ItemMaster.ITEM_KIND.FreeGem)
            message += item.Name + "は無償分から先に消費されます。";
        if (data.RequireItemAmount == 0)
            message = $"無料でガチャを{data.GachaButtonMaster?.PickCount}回実行します。\nよろしいですか？";
        _view.SetItem(item);
        _view.UpdateItemAmount(data.InventoryItemAmount, data.RequireItemAmount, message);
    }

    /// <summary>Counts gems that were bought meanwhile. Tickets that came with them are used first.</summary>
    void OnChangedInventoryGem(GemDTO gem)
    {
        var data = _data;
        if (!data.IsFirstPrice && data.GachaButtonMaster is { } button && _gachaModel.GetRequiredItem(button) is { } cost)
            (data.RequireItemMaster, data.RequireItemAmount) = (_itemMasterModel.GetMasterByCode(cost.ItemCode), cost.ItemAmount);
        data.InventoryItemAmount = _purse.GetInventoryItemAmount(data.RequireItemMaster);
        UpdateItemAmount();
    }

    void OnClickDecideButton()
    {
        var data = _data;
        if (data.InventoryItemAmount >= data.RequireItemAmount)
        {
            Answer(ButtonMode.DECIDE);
            return;
        }
        var isGem = data.RequireItemMaster!.Kind is ItemMaster.ITEM_KIND.FreeGem or ItemMaster.ITEM_KIND.PaidGem;
        var message = GetSimpleMessageDialogData(isGem ? NotEnoughGem : NotEnoughOther)!;
        message.MessageText = message.MessageText.Replace(ItemName, data.RequireItemMaster.Name, StringComparison.Ordinal);
        if (isGem)
            ShowSimpleDialog(
                    message,
                    () => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop),
                    () => Answer(ButtonMode.CANCEL)
                )
                .Forget();
        else
        {
            ShowSimpleDialog(message).Forget();
            Answer(ButtonMode.CANCEL);
        }
    }
}
