/*
 * Lays out the reward dialog: two tabs, one shared list and a close button, with a further button
 * outside the dialog. It holds no logic of its own; the presenter subscribes to the observables,
 * fills List and decides whether the tabs are visible.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A list of rewards below the tabs for points and ranks.</summary>
public sealed class ContentsRewardDialogView : DialogView
{
    readonly CustomToggle _contentsPointToggle = Ui.Tab("ポイント報酬");
    readonly CustomToggle _contentsRankingToggle = Ui.Tab("ランキング報酬");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    readonly HorizontalGroup _tabs;

    public ContentsRewardDialogView()
    {
        _tabs = Ui.Tabs(_contentsPointToggle, _contentsRankingToggle);
        this.Put(_outOfDialogCloseButton);
        Body(Ui.Dialog("報酬一覧", RewardRowListView.DialogWidth, _tabs.Wide(720).High(68), List, Ui.Buttons(_closeButton)));
    }

    public RewardRowListView List { get; } = new("報酬はありません。");

    public Observable<bool> OnContentsPointToggleObservable => _contentsPointToggle.Changed;
    public Observable<bool> OnContentsRankingToggleObservable => _contentsRankingToggle.Changed;
    /// <summary>
    /// Both ways to close feed one stream, so the presenter gives one answer for either.
    /// </summary>
    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>
    /// Switches the whole tab row, since a single tab would offer no choice.
    /// </summary>
    public void SetActiveToggleParent(bool isActive) => _tabs.Object.Active = isActive;
}
