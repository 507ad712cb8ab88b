/*
 * Fills the reward dialog's single list with rows made either from the steps of a point master or
 * from the rank borders of a ranking master. Initialize reads both from the dialog model, shows
 * the tabs only if there is a choice between them, and starts with points when a point master is
 * set. Both tabs write to the same list, so turning one on replaces the rows of the other. The
 * model must therefore hold its masters before the dialog is initialized.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the rewards for points and for ranks, and marks those that the player has reached.</summary>
public sealed class ContentsRewardDialogPresenter : BaseDialogPresenter<ContentsRewardDialogView>
{
    [Inject]
    readonly ContentsRewardDialogModel _model;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly ContentsPointSteps _steps;

    public ContentsRewardDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        // A missing ranking and a null lookup both become an empty list, so the code below needs
        // no null checks.
        var borders = _model.ContentsRankingMaster is { } ranking
            ? _contentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode(ranking.Code) ?? []
            : [];
        var point = _model.ContentsPointMaster;
        _view.SetActiveToggleParent(point is not null && borders.Count > 0);
        // Only the tab that is turned on fills the list; the false values are dropped so that the
        // other tab cannot overwrite it.
        _view.OnContentsRankingToggleObservable.Where(static isOn => isOn).Subscribe(_ => ShowRankingReward(borders)).AddTo(this);
        if (point is null)
        {
            ShowRankingReward(borders);
            return;
        }
        _view.OnContentsPointToggleObservable.Where(static isOn => isOn).Subscribe(_ => ShowPointReward(point)).AddTo(this);
        ShowPointReward(point);
    }

    /// <summary>Starts the list at the last step that the player has reached.</summary>
    void ShowPointReward(ContentsPointMaster point)
    {
        var (points, unit) = (_steps.PointsOf(point.Code), point.Kind == (int)ContentsPointMaster.KIND.Tournament ? "Ｒ" : "Pt");
        // OrderBy is stable, so steps with the same IsLoop keep the order that StepsOf gave them.
        var rows = _steps
            .StepsOf(point.Code)
            .OrderBy(static step => step.IsLoop, StringComparer.Ordinal)
            .Select(step => new RewardRow($"{step.Value} {unit}", points >= step.Value, RewardsOf(step)))
            .ToList();
        // With three of five steps reached, next is 3 and the list starts at index 2. With all
        // five reached, next is -1 and it starts at index 3. With none reached the result is -1,
        // which Show raises to 0.
        var next = rows.FindIndex(static row => !row.IsReached);
        _view.List.Show(rows, (next < 0 ? rows.Count - 1 : next) - 1);
    }

    void ShowRankingReward(IReadOnlyList<ContentsRankingBorderMaster> borders)
    {
        // A rank of 0 means unranked and marks no row; FindIndex then gives -1, and the list
        // starts at the top.
        var rank = _model.CurrentRanking;
        var rows = borders
            .OrderBy(static border => border.RankMin)
            .Select(border => new RewardRow(TextOf(border), rank > 0 && border.IsRankInBorder(rank), RewardsOf(border)))
            .ToList();
        _view.List.Show(rows, rows.FindIndex(static row => row.IsReached));
    }

    /// <summary>
    /// A RankMax of 0 leaves the border open at the end: 101 and 0 give "101位 ~ ", 1 and 1 give "1
    /// 位", 4 and 10 give "4 ~ 10 位".
    /// </summary>
    static string TextOf(ContentsRankingBorderMaster border) =>
        border.RankMax == 0 ? $"{border.RankMin}位 ~ "
        : border.RankMin == border.RankMax ? $"{border.RankMin} 位"
        : $"{border.RankMin} ~ {border.RankMax} 位";

    /// <summary>
    /// A step without reward rows gives an empty list, so its goal is still listed.
    /// </summary>
    List<(string, int)> RewardsOf(ContentsPointItemMaster step) =>
        [
            .. (_contentsPointMasterModel.GetContentsPointRewardMastersByContentsPointItemCode(step.Code) ?? []).Select(static row =>
                (row.ItemCode, row.ItemAmount)
            ),
        ];

    List<(string, int)> RewardsOf(ContentsRankingBorderMaster border) =>
        [
            .. (_contentsRankingMasterModel.GetContentsRankingRewardItemMastersByContentsRankingBorderCode(border.Code) ?? []).Select(
                static row => (row.ItemCode, row.ItemAmount)
            ),
        ];
}
