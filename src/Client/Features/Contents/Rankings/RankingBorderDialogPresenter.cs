/*
 * Drives a ranking dialog with a tab for the top and one for each border that qualifies.
 * Initialize creates the tabs and shows the top from rows that the model already holds, while
 * ShowBorder has the model load its rows first. Both end in ShowRanking, and _tab tells a late
 * answer whether its tab is still on.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the top of a ranking, and around the last place of each deeper border what it takes to stay inside.</summary>
public sealed class RankingBorderDialogPresenter : BaseDialogPresenter<RankingBorderDialogView>
{
    [Inject]
    readonly ContentsRankingBorderDialogModel _model;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    [Inject]
    readonly RankingLookups _lookups;

    /// <summary>The border whose tab is on; none for the top.</summary>
    ContentsRankingBorderMaster? _tab;

    public RankingBorderDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.Kind, _model.PrefixDialogTitle);
        // No list counts as no borders. If the default range were 100 and 2500 players were
        // ranked, borders ending at 500 and 1000 would get a tab, those ending at 100 and 5000
        // none.
        var borders = (_contentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode(_model.RankingCode) ?? [])
            .Where(border =>
                border.RankMax > ContentsRankingBorderDialogModel.DefaultRankingRange && border.RankMax <= _model.RankingPlayerCount
            )
            .ToList();
        _view.SetActiveTabs(borders.Count > 0);
        _view.OnDefaultRankingTabObservable.Where(static isOn => isOn).Subscribe(_ => ShowTop()).AddTo(this);
        foreach (var border in borders)
            _view
                .CreateRankingBorderToggle(border.RankMax)
                .Where(static isOn => isOn)
                .Subscribe(_ => ShowBorder(border).Forget())
                .AddTo(this);
        ShowTop();
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // The prefix lives in the model, so it is cleared once the dialog is answered and does not
        // carry over to the next opening.
        _model.SetPrefixDialogTitle("");
        return button;
    }

    void ShowTop()
    {
        _tab = null;
        ShowRanking(_model.DefaultRankingDTOs);
    }

    /// <summary>An answer for a tab that the player has left meanwhile is only kept.</summary>
    async Task ShowBorder(ContentsRankingBorderMaster border)
    {
        // The tab is noted while the arguments are evaluated, before the request starts, so a
        // later choice can overrule this one during the wait.
        await _model.GetRankingBorderDTOs(_model.RankingCode, _model.Kind, _tab = border);
        if (!IsGone && _tab == border)
            ShowRanking(_model.RankingDTOsDic[border.Code], border.RankMax);
    }

    /// <summary>
    /// With lastRank 500 and rows for ranks 451 to 550, 49 rows lie before it and the list moves to
    /// index 48, rank 499. The default of 0 counts no rows and leaves the list unmoved.
    /// </summary>
    void ShowRanking(IReadOnlyList<RankingDTO> rows, int lastRank = 0)
    {
        _view.MyRanking.Initialize(_model.MyRankingDTO, _model.Kind, _model.ReferenceCode);
        _view.UpdateRanking(
            rows,
            _model.Kind,
            _lookups.MaxLevel(_model.Kind, _model.ReferenceCode),
            rows.Count(row => row.Rank < lastRank)
        );
    }
}
