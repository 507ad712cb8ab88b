using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model.Shared;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The shelves of the chosen shop, and the way from a tap to what was bought.</summary>
public sealed class ShopItemListPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly BuyConfirmationDialogModel _buyConfirmationDialogModel;

    [Inject]
    readonly GrowthLimits _growthLimits;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly ShopItemListView _view = new();
    string _currentShopCode = "";

    public ShopItemListPresenter()
    {
        _view.Object.Add(this);
        Tell(
            DefineValue.SHOP_EXPIRED_MESSAGE_UNIQUE_KEY,
            "販売終了",
            "この商品の 販売は おわりました。\n品ぞろえを 新しくします。",
            isQuestion: false
        );
        Tell("MAX_UNIT", "確認", "キャラの必殺技が 最大をこえる分は ほかのものに かわります。\n購入しますか？");
        Tell("MAX_SEAL", "確認", "シールの上限解放が 最大をこえる分は ほかのものに かわります。\n購入しますか？");
        Tell("MAX_UNIT_SEAL", "確認", "キャラとシールの 最大をこえる分は ほかのものに かわります。\n購入しますか？");
    }

    void Tell(string name, string title, string message, bool isQuestion = true) =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = name,
                TitleText = title,
                MessageText = message,
                Buttons = isQuestion ? ButtonMode.BUNDLE_YES_NO : ButtonMode.OK,
                YesButtonLabel = "購入する",
                NoButtonLabel = "やめる",
            }
        );

    protected override void OnStarted()
    {
        _view.Fill(cell =>
        {
            cell.ClickItemObservable.Subscribe(item => OnClickItem(item).Forget());
            cell.GrayCoverObservable.Subscribe(_ => Utility.ShowToast("購入上限に達しています", Object.Id));
        });
        _sceneModel.UpdateShopItemsCommand.Subscribe(OnUpdateItems).AddTo(this);
        _sceneModel.PurchasedCommand.Subscribe(OnPurchasedItem).AddTo(this);
        if (_sceneModel.Initialized)
            OnUpdateItems(_sceneModel.CurrentShopItems);
    }

    /// <summary>After a purchase the player stays where they were; another shop begins at its top.</summary>
    void OnUpdateItems(IReadOnlyList<ShopItemDTO> items)
    {
        _view.UpdateItems(items, isOtherShop: _currentShopCode != _sceneModel.TargetShopCode);
        _currentShopCode = _sceneModel.TargetShopCode;
    }

    async Task OnClickItem(ShopItemDTO item)
    {
        if (await TellExpired(item))
            return;
        _buyConfirmationDialogModel.Initialize(item);
        var (dialog, button) = await _dialogManager.Show(_buyConfirmationDialogModel);
        try
        {
            if (button.IsAdmit())
                await Buy(item, _buyConfirmationDialogModel.BuyCount);
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    async Task Buy(ShopItemDTO item, int count)
    {
        var warning = (_growthLimits.IsUnitMaxSpecialAbility(item, count), _growthLimits.IsSealMaxLimitBreak(item, count)) switch
        {
            (true, true) => "MAX_UNIT_SEAL",
            (true, false) => "MAX_UNIT",
            (false, true) => "MAX_SEAL",
            _ => "",
        };
        var goesOn = warning.Length == 0;
        if (!goesOn)
            await ShowSimpleDialog(GetSimpleMessageDialogData(warning)!, () => goesOn = true);
        if (goesOn && !await TellExpired(item))
            await _sceneModel.PurchaseItem(item.Code, count, item.IsRandom);
    }

    /// <summary>What isn't sold any more is never asked for: the shelves are filled anew.</summary>
    async Task<bool> TellExpired(ShopItemDTO item)
    {
        var isShopOver = SaleTerm.IsOver(item.ShopDTO.ExpireAt);
        if (!isShopOver && !SaleTerm.IsOver(item.ExpireAt))
            return false;
        await ShowSimpleDialog(GetSimpleMessageDialogData(DefineValue.SHOP_EXPIRED_MESSAGE_UNIQUE_KEY)!);
        if (isShopOver)
            _sceneModel.SetTargetShopCode("");
        _sceneModel.GetShops().Forget();
        return true;
    }

    void OnPurchasedItem(PurchaseItemDTO result)
    {
        _rewardEffectCallDialogModel.SetRewardData(
            RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(result.UserDataDTO, result.RewardDTO),
            rewardItemListDialogTitle: "獲得アイテム一覧",
            titleRewardDialogTitle: "称号獲得",
            titleRewardDialogMessage: "称号を獲得しました"
        );
        ShowModelDialog(_rewardEffectCallDialogModel, callBack: _sceneModel.UpdateShopItem);
    }
}
