/*
 * Fills the dialog that reveals pack rewards row by row. Initialize starts PlayOpenDialogItems
 * without waiting: it loads the plate, flattens the rewards into rows of five, hands them to the
 * grid and runs PlayOpenAnimation. That loop and OnClickSkipButton share the rows and the
 * cancellation source, so whichever ends the reveal also puts the rows in their final state.
 */
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Reveals the contents of a pack one by one, in the order in which they were drawn.</summary>
public sealed class UnPackRewardItemListDialogPresenter : BaseDialogPresenter<UnPackRewardItemListDialogView, ItemGachaRewardDialogData>
{
    const int _horizontalCount = 5;

    /// <summary>The number of rows that stay visible above the one that is being filled.</summary>
    const int _nonMoveCount = 1;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    /// <summary>
    /// Cancelled by the skip button alone. The closing of the dialog reaches the loop through Gone.
    /// </summary>
    readonly CancellationTokenSource _animationCancellationTokenSource = new();
    IReadOnlyList<RewardListItemPresenter> _rewardListItemPresenters = [];
    IReadOnlyList<IReadOnlyList<RewardItemPartDTO?>> _exchangeRewards = [];

    public UnPackRewardItemListDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.SkipButtonObservable.Subscribe(_ => OnClickSkipButton());
    }

    protected override void Initialize(ItemGachaRewardDialogData rewards)
    {
        _view.Initialize(rewards.TitleText);
        PlayOpenDialogItems(rewards).Forget();
    }

    async Task PlayOpenDialogItems(ItemGachaRewardDialogData data)
    {
        if (data.PlateAssetName.Length > 0)
            await _view.SetResultPlateImage(data.PlateAssetName);
        // The dialog may have been closed while the plate was loading.
        if (IsGone)
            return;
        var entries = GetReward(data);
        _exchangeRewards = RewardListItemPresenter.Rows(entries, _horizontalCount);
        _rewardListItemPresenters = _view.Grid.CreateRows(entries.Count, _horizontalCount, _nonMoveCount + 1);
        // The rows learn that row 0 is playing before they receive data, so the data doesn't
        // arrive at rows without a status.
        Tell(0, true);
        _view.Grid.UpdateItemData(_exchangeRewards, updateScroll: false);
        await PlayOpenAnimation();
    }

    /// <summary>
    /// The drawn items come last. One with two exchange items adds two entries, so there can be
    /// more entries than RewardItems.
    /// </summary>
    IReadOnlyList<RewardItemPartDTO> GetReward(ItemGachaRewardDialogData data) =>
        [
            .. RewardSummary.PlayerRewards(data, _itemMasterModel, isStaminaHidden: false),
            .. RewardSummary.Owned(_itemMasterModel, ItemMaster.ITEM_KIND.IconFrame, data.IconFrames, static frame => frame.IconFrameCode),
            .. RewardSummary.Owned(_itemMasterModel, ItemMaster.ITEM_KIND.Story, data.Stories, static story => story.StoryCode),
            .. data.RewardItems.SelectMany(static reward => Unpack(reward.MainIcon)),
        ];

    /// <summary>Returns surplus rewards as what they became.</summary>
    static IEnumerable<RewardItemPartDTO> Unpack(RewardItemPartDTO reward) =>
        reward.ExchangeItems.Count == 0
            ? [reward]
            : reward.ExchangeItems.Select(static item => new RewardItemPartDTO
            {
                ItemCode = item.ItemCode,
                Quantity = item.ItemAmount,
                ItemMaster = item.ItemMaster,
            });

    async Task PlayOpenAnimation()
    {
        // A single row is complete before a player could click the button.
        _view.SkipButtonSetActive(_exchangeRewards.Count > 1);
        // Skipping or closing the dialog ends the wait below.
        using var either = CancellationTokenSource.CreateLinkedTokenSource(_animationCancellationTokenSource.Token, Gone);
        for (var index = 0; index < _exchangeRewards.Count; index++)
        {
            // There can be fewer presenters than rows, so they are reused in turn: with 3
            // presenters, row 4 is shown by presenter 1.
            var row = _rewardListItemPresenters[index % _rewardListItemPresenters.Count];
            // Set before the wait below, which would otherwise end at once.
            row.SetNowPlaying(true);
            Tell(index, true);
            // For rows 0, 1, 2 and 3 the grid moves to 0, 0, 1 and 2, which keeps the previous row
            // in sight.
            _view.Grid.MoveAt(Math.Max(0, index - _nonMoveCount));
            // On cancellation the loop leaves the final state to OnClickSkipButton, or to nobody
            // if the dialog is gone.
            if (await Wait.While(row.GetNowPlaying, either.Token).OrCancelled())
                return;
        }
        Tell(-1, false);
        _view.SkipButtonSetActive(false);
    }

    /// <summary>
    /// Index -1 matches no row and, with false, means that the reveal is over.
    /// </summary>
    void Tell(int index, bool isPlaying)
    {
        foreach (var row in _rewardListItemPresenters)
            row.UpdateAnimationStatus(index, isPlaying);
    }

    void OnClickSkipButton()
    {
        _view.SkipButtonSetActive(false);
        // Cancelled before the rows are told, so that the loop doesn't start another one
        // afterwards.
        _animationCancellationTokenSource.Cancel();
        Tell(-1, false);
        _view.Grid.MoveAt(_exchangeRewards.Count);
    }
}
