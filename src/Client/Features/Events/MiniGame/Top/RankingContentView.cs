/*
 * Shows one rank in a row with its label and a button. ScoreBoardView creates the rows from a
 * template, so the constructor takes no arguments and Initialize brings the values. It can be
 * called again, first with placeholders and then with real ranks, because it just overwrites them.
 */
using Tarvo.Shared;

namespace Tarvo.View.MiniGameTop;

/// <summary>The player's place in one ranking.</summary>
public sealed class RankingContentView : BaseView
{
    readonly Label _rankKindText = Ui.Text(Type.Caption, align: TextAlign.MiddleLeft);
    readonly Label _rankText = Ui.Text(Type.GreatNumber with { Size = 48 }, align: TextAlign.MiddleRight);
    readonly CustomButton _rankingButton = Ui.Secondary("ランキング", size: 26).Sized(190, 68);
    readonly Image _borderLine = Ui.Rule(520);
    /// <summary>
    /// Read when the button is clicked, so a click sends the kind from the latest Initialize.
    /// </summary>
    ContentsRankingMaster.KIND _rankingKind;

    public RankingContentView() =>
        Ui.Column(Ui.Row(_rankKindText.Wide(150), _rankText.Grow(), _rankingButton).Gap(24).FillAcross(), _borderLine)
            .Gap(12)
            .FillAcross()
            .Object.Add(this);

    public Observable<ContentsRankingMaster.KIND> RankingButtonObservable => _rankingButton.Clicked.Select(_ => _rankingKind);

    public void Initialize(ContentsRankingMaster.KIND rankingKind, int rank, bool showBorderLine)
    {
        _rankingKind = rankingKind;
        // Rank 0 stands for no rank and gives a dash.
        _rankText.Text = rank == 0 ? "-" : $"{rank:N0}";
        _rankKindText.Text = rankingKind.GetValue<string>("RANKING_CONTENT_LABEL") + "順位";
        _borderLine.Object.Active = showBorderLine;
    }
}
