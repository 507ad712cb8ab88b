/*
 * Frames the ranking results with a sentence that names the contest, a scrolling column of cells
 * and a close button. The dialog's presenter calls CreateCell for each ranking it knows, and then
 * SetContentName.
 */
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

public sealed class HomePopup_RankingRewardDialogView : DialogView
{
    /// <summary>
    /// SetContentName searches for the same placeholder, so change both together or the name won't
    /// appear.
    /// </summary>
    const string DefaultText = "「[CONTENT_NAME]」の結果が出ました！";

    static readonly ObjectTemplate _rankingCell = ObjectTemplate.Of<HomePopup_RankingRewardCellPresenter>();

    readonly Label _contentNameLabel = Ui.Text(Type.Question);
    readonly VerticalGroup _scrollContentParent = Ui.Column().Gap(24);
    readonly CustomButton _cancelButton = Ui.Quiet("閉じる");

    public HomePopup_RankingRewardDialogView()
    {
        // The result is only shown once, so a stray key mustn't close it.
        RefusesBackKey = true;
        Body(
            Ui.Dialog(
                "ランキング報酬",
                1280,
                _contentNameLabel,
                Ui.ScrollColumn(564, _scrollContentParent),
                Ui.Text(Type.Caption, "報酬はプレゼントに届いています。"),
                Ui.Buttons(_cancelButton)
            )
        );
    }

    public Observable<Unit> CancelObservable => _cancelButton.Clicked;

    public void SetContentName(string name) =>
        _contentNameLabel.Text = DefaultText.Replace("[CONTENT_NAME]", name, StringComparison.Ordinal);

    /// <summary>
    /// Each cell goes into the column as it is made, and the caller has to initialize it.
    /// </summary>
    public HomePopup_RankingRewardCellPresenter CreateCell() =>
        _rankingCell.Copy<HomePopup_RankingRewardCellPresenter>(_scrollContentParent);
}
