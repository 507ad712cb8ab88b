/*
 * Fills the shared reward dialog with a purchase's user data, reward and titles, opens it, and
 * passes the scene model's UpdateShopItem along as the dialog's callback.
 */
using Tarvo.Model.Shared;
using Tarvo.Model.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Presents the result of a purchase. Afterwards, the shop shows the remaining goods.</summary>
public sealed class ShopResultPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    public void ShowAnimations(PurchaseItemDTO result)
    {
        _rewardEffectCallDialogModel.SetRewardData(
            RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(result.UserDataDTO, result.RewardDTO, result.Titles),
            rewardItemListDialogTitle: "獲得アイテム一覧",
            titleRewardDialogTitle: "称号獲得",
            titleRewardDialogMessage: "称号を獲得しました"
        );
        // The model must already hold this purchase's rewards here, since the dialog gets nothing
        // else.
        ShowModelDialog(_rewardEffectCallDialogModel, callBack: _model.UpdateShopItem);
    }
}
