/*
 * Lays out a heading, an empty row for reward icons and a close button, plus a separate button for
 * taps outside, and leaves it to the presenter to fill the row and to answer the taps.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The rewards for reading an episode. A tap outside closes the dialog too.</summary>
public sealed class EpisodeReadRewardDialogView : DialogView
{
    static readonly ObjectTemplate _rewardIconObj = ObjectTemplate.Of<ItemIconPresenter>();

    readonly HorizontalGroup _rewardsRoot = Ui.Row().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outsideCloseButton = new OutsideButton();

    public EpisodeReadRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.Put(_outsideCloseButton);
        Body(Ui.Dialog("読了報酬", 880, Ui.Text(Type.Question, "エピソードを読み終えました！"), _rewardsRoot, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnClickOutsideCloseButton => _outsideCloseButton.Clicked;
    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;

    /// <summary>
    /// The copy lands in the rewards row without an item, so the caller has to initialize it.
    /// </summary>
    public ItemIconPresenter CreateIcon() => _rewardIconObj.Copy<ItemIconPresenter>(_rewardsRoot);
}
