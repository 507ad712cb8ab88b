using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the items that reading an episode has brought.</summary>
public sealed class EpisodeReadRewardDialogPresenter : BaseDialogPresenter<EpisodeReadRewardDialogView, EpisodeReadRewardDialogData>
{
    [Inject]
    readonly ItemModel _itemModel;

    protected override void Initialize(EpisodeReadRewardDialogData data)
    {
        foreach (var item in data.Rewards.Select(_itemModel.GetItemByCode).OfType<ItemDTO>())
            _view.CreateIcon().Initialize(item, raycastTarget: true);
        AnswerOn(_view.OnClickOutsideCloseButton.Merge(_view.OnClickCloseButton), ButtonMode.CLOSE);
    }
}
