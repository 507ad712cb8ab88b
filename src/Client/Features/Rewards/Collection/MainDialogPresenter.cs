/*
 * Runs the album dialog from opening to rewards. Initialize draws what the model already knows and
 * starts SetUp without waiting for it. SetUp lets Settle fetch the book, claim cleared missions
 * and open the dialog; then it plays a rank change, shows the first tips, presents the rewards and
 * draws again. The steps share the model, so values from before the fetch must be read early.
 * Closing the dialog skips the animation, the tips and the final drawing, but not the rewards.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>Shows the bonuses of the player's album, after the server has calculated the current ones.</summary>
public sealed class MainDialogPresenter : BaseDialogPresenter<MainDialogView>
{
    static readonly ObjectTemplate _collectionBonusCollectorRankDialogPrefab = ObjectTemplate.Of<CollectorRankDialogPresenter>();
    static readonly ObjectTemplate _collectionBonusMissionsDialogPrefab = ObjectTemplate.Of<MissionsDialogPresenter>();

    [Inject]
    readonly CollectionBookModel _model;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly CollectorRankIconPresenter _beforeCollectorRankIconPresenter = new();
    readonly CollectorRankIconPresenter _afterCollectorRankIconPresenter = new();
    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.CollectionBonusFirst);

    public MainDialogPresenter()
    {
        _view.With(_firstTipsPresenter).CollectorRank.PutBadges(_beforeCollectorRankIconPresenter, _afterCollectorRankIconPresenter);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        // The badge for the old rank is set before the fetch; the one for the new rank waits until
        // ShowNewRank, when the model holds the new level.
        _beforeCollectorRankIconPresenter.Initialize();
        _view.Missions.Fill(OnClickMissionInfoButton);
        Draw();
        SetUp().Forget();
    }

    void Draw()
    {
        UpdateCollectorRank();
        _view.StatusBonus.Initialize(_model.Collection);
        _view.SupportContent.Initialize();
        _view.Missions.UpdateItemData(_model.CollectionMissions);
    }

    void UpdateCollectorRank()
    {
        var book = _model.Collection;
        _view.CollectorRank.Initialize(book, book.RewardsOf(book.NextLevelMaster, _itemModel));
    }

    async Task SetUp()
    {
        // Must be read before Settle, which refreshes the collection; afterwards the old rank
        // could no longer be compared with the new one.
        var before = _model.Collection.NowLevelMasterByLevelCode?.AssetName;
        var (book, missions) = await Settle();
        try
        {
            if (before != _model.Collection.NowLevelMasterByLevelCode?.AssetName)
                await ShowNewRank();
            if (!IsGone)
                await _firstTipsPresenter.ShowTipsAsync(Gone);
        }
        catch (OperationCanceledException) when (IsGone)
        {
            // Show the rewards even to a player who has closed the dialog early.
        }
        // The book's result is presented if it brings titles or listed rewards, the mission result
        // whenever missions were claimed.
        if (IsShowResultList(book))
            await Present(book);
        if (missions is not null)
            await Present(missions);
        if (IsGone)
            return;
        Draw();
        // Subscribed after the last early return, so the rank details can't be opened while the
        // sequence is still running.
        _view.CollectorRank.onClickInfoButton.Subscribe(_ => OnClickRankInfo());
    }

    async Task ShowNewRank()
    {
        try
        {
            if (IsGone)
                return;
            _afterCollectorRankIconPresenter.Initialize();
            await _view.CollectorRank.PlayRankUp();
        }
        finally
        {
            // Runs even if the dialog is gone or the animation is cancelled, so the book image is
            // updated after any change of rank.
            _model.UpdateBookImage(true);
        }
    }

    /// <summary>Opens the dialog when the server has answered. After a failure, it shows what was known before.</summary>
    async Task<(CollectionBookDTOs Book, MissionCompleteResultDTO? Missions)> Settle()
    {
        try
        {
            // Disposed on leaving the try block, before the finally block runs, so this hold on
            // the loading display ends before the opening animation starts.
            using var hold = HoldLoading();
            var book = await _model.GetCollectionBook();
            // Evaluated after the fetch. One mission that is cleared but not yet completed is
            // enough to claim; if there is none, the second request is left out and Missions is
            // null.
            var hasCleared = _model.CollectionMissions.Any(static mission => mission is { Cleared: true, Completed: false });
            return (book, hasCleared ? await _model.CompleteAllMission() : null);
        }
        finally
        {
            // Also runs when a request throws. The dialog still opens, and the exception then ends
            // SetUp before any rewards are presented.
            if (!IsGone)
            {
                _view.Missions.UpdateItemData(_model.CollectionMissions);
                await _view.ShowAnimationAsync();
            }
        }
    }

    async Task Present(RewardResponseBaseDTO result)
    {
        // Asks the dialog manager, not this dialog, because rewards are still presented after this
        // dialog has closed.
        if (_dialogManager.IsGone)
            return;
        _rewardEffectCallDialogModel.SetRewardData(result);
        var (dialog, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
        await _dialogManager.HideAsync(dialog);
    }

    bool IsShowResultList(RewardResponseBaseDTO result) => result.Titles.Count > 0 || result.HasListedRewards(_playerDataModel.Player.ID);

    void OnClickRankInfo() =>
        ShowDialog(new CollectionBonusDialogData { CollectionBook = _model.Collection }, _collectionBonusCollectorRankDialogPrefab);

    void OnClickMissionInfoButton(MissionDTO mission) =>
        ShowDialog(new CollectionBonusMissionDialogData { CollectionMission = mission }, _collectionBonusMissionsDialogPrefab);
}
