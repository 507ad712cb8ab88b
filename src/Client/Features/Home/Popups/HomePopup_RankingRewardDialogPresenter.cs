using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows the player's ranks in the rankings of one contest, and the rewards for them.</summary>
public sealed class HomePopup_RankingRewardDialogPresenter : BaseDialogPresenter<HomePopup_RankingRewardDialogView, HomePopupDialogData>
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    public HomePopup_RankingRewardDialogPresenter() => AnswerOn(_view.CancelObservable, ButtonMode.CLOSE);

    protected override void Initialize(HomePopupDialogData data)
    {
        var isOfMiniGame = false;
        foreach (var reward in data.HomePopupDTO.RankingBorderRewards)
        {
            if (_contentsRankingMasterModel.GetContentsRankingMaster(reward.RankingCode) is not { } ranking)
                continue;
            isOfMiniGame |=
                (ContentsRankingMaster.KIND)ranking.Kind
                    is ContentsRankingMaster.KIND.MiniGameThree
                        or ContentsRankingMaster.KIND.MiniGameThreeDaily;
            _view.CreateCell().Initialize(reward, ranking);
        }

        _view.SetContentName(ContentsName(data.HomePopupDTO.ContentsCode, isOfMiniGame));
        // Play it once for all ranks: several at the same time would only be louder.
        _view.PlaySound("reward").Forget();
    }

    /// <param name="isOfMiniGame">False for weekly contests too: searching the mini games for one would log an error.</param>
    string ContentsName(string code, bool isOfMiniGame) =>
        _eventMasterModel.GetEventContentsMasterByKindCode(code) is { EventCode.Length: > 0 } content
            ? _eventMasterModel.GetEventMaster(content.EventCode)?.Kind.GetValue<string>("LABEL") ?? "ランキング"
            : (isOfMiniGame ? _miniGameMasterModel.GetMaster(code)?.Name : null) ?? "ランキング";
}
