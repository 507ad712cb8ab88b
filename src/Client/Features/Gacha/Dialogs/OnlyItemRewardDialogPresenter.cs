using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The result of a draw that brought items only.</summary>
public sealed class OnlyItemRewardDialogPresenter : BaseDialogPresenter
{
    readonly OnlyItemRewardDialogView _view;

    public OnlyItemRewardDialogPresenter()
        : this(new OnlyItemRewardDialogView()) { }

    OnlyItemRewardDialogPresenter(OnlyItemRewardDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.OnClickCloseButton, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not OnlyItemRewardDialogData rewards)
            return;
        foreach (var item in rewards.RewardItems)
            _view.AddItemIcon().Initialize(item.ItemMaster.AssetName, item.Quantity, false);
        _view.SetTitle(rewards.Title);
        _view.SetSubTitle(rewards.SubTitle);
    }
}
