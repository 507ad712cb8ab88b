using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The result of a draw that brought items only.</summary>
public sealed class OnlyItemRewardDialogPresenter : BaseDialogPresenter<OnlyItemRewardDialogView, OnlyItemRewardDialogData>
{
    public OnlyItemRewardDialogPresenter() => AnswerOn(_view.OnClickCloseButton, ButtonMode.CLOSE);

    protected override void Initialize(OnlyItemRewardDialogData rewards)
    {
        foreach (var item in rewards.RewardItems)
            _view
                .AddItemIcon(item.ItemMaster.Name, isAlone: rewards.RewardItems.Count == 1)
                .Initialize(item.ItemMaster.AssetName, item.Quantity, false);
        _view.SetTitle(rewards.Title);
        _view.SetSubTitle(rewards.SubTitle);
        _view.PlaySound("reward").Forget();
    }
}
