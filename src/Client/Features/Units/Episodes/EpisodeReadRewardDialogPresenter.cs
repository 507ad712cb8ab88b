/*
 * Turns the reward codes into icons in the view and answers CLOSE for both of the view's ways out.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the rewards for reading an episode.</summary>
public sealed class EpisodeReadRewardDialogPresenter : BaseDialogPresenter<EpisodeReadRewardDialogView, EpisodeReadRewardDialogData>
{
    [Inject]
    readonly ItemModel _itemModel;

    protected override void Initialize(EpisodeReadRewardDialogData data)
    {
        // A code for which the model returns null is dropped by OfType and leaves no icon, while a
        // code listed twice gets two.
        foreach (var item in data.Rewards.Select(_itemModel.GetItemByCode).OfType<ItemDTO>())
            _view.CreateIcon().Initialize(item, raycastTarget: true);
        AnswerOn(_view.OnClickOutsideCloseButton.Merge(_view.OnClickCloseButton), ButtonMode.CLOSE);
    }
}
