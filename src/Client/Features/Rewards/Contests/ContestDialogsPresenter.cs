using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;

namespace Tarvo.Presenter;

/// <summary>Opens the ranking and rewards of an event or a contest. A screen with such buttons adds this to any of its objects.</summary>
public sealed class ContestDialogsPresenter : BasePresenter
{
    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly ContentsRankingDialogModel _rankingDialogModel;

    [Inject]
    readonly ContentsRankingBorderDialogModel _borderDialogModel;

    [Inject]
    readonly ContentsRewardDialogModel _rewardDialogModel;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly ContentsPointSteps _steps;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public ContestDialogsPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = "REWARD_SEND_PRESENT",
                TitleText = "確認",
                MessageText = "報酬はプレゼントに届いています。",
                Buttons = ButtonMode.OK,
            }
        );

    /// <summary>Loads a ranking and opens it. All-out battles and tournaments that have borders show a tab for each.</summary>
    /// <param name="dateCode">The day of a daily ranking, as "yyyyMMdd".</param>
    public async Task ShowRanking(ContentsRankingMaster ranking, string dateCode = "")
    {
        var kind = (ContentsRankingMaster.KIND)ranking.Kind;
        var hasBorders =
            kind
                is ContentsRankingMaster.KIND.MaxScoreAllOutBattle
                    or ContentsRankingMaster.KIND.TotalScoreAllOutBattle
                    or ContentsRankingMaster.KIND.Tournament
            && _contentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode(ranking.Code) is { Count: > 0 };
        await (
            hasBorders
                ? _borderDialogModel.GetRankingBorderDTOs(ranking.Code, kind)
                : _rankingDialogModel.GetRankingDTOs(ranking.Code, kind, dateCode)
        );
        if (!IsGone)
            ShowModelDialog(hasBorders ? _borderDialogModel : _rankingDialogModel);
    }

    /// <summary>Claims the rewards for points, and completes when the player has seen them. If there are none, sends no request.</summary>
    public async Task ReceiveContentsPointReward(ContentsPointMaster point)
    {
        if (!_steps.IsRewardDue(point.Code))
            return;
        var result = await _contentsPointModel.ReceiveContentsPointReward(point.Code);
        if (result.Titles.Count == 0 && !result.HasListedRewards(_playerDataModel.Player.ID))
        {
            await ShowSimpleDialog(GetSimpleMessageDialogData("REWARD_SEND_PRESENT")!);
            return;
        }

        _rewardEffectCallDialogModel.SetRewardData(result);
        var (dialog, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
        _dialogManager.Hide(dialog);
    }

    /// <summary>Handles a contest's reward button: claims what is available, then lists all rewards.</summary>
    public async Task TakeAndShowRewards(ContentsPointMaster? point, ContentsRankingMaster? ranking, int currentRanking)
    {
        if (point is not null)
            await ReceiveContentsPointReward(point);
        if (!IsGone)
            ShowRewards(point, ranking, currentRanking);
    }

    /// <param name="currentRanking">The player's rank, whose border is marked; 0 for none.</param>
    public void ShowRewards(ContentsPointMaster? point, ContentsRankingMaster? ranking, int currentRanking)
    {
        _rewardDialogModel.SetContentsPointMaster(point);
        _rewardDialogModel.SetContentsRankingMaster(ranking, currentRanking);
        ShowModelDialog(_rewardDialogModel);
    }
}
