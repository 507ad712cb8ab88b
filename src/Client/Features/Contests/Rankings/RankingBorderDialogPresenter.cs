using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the top of a ranking, and in further tabs the ranks around the end of each lower border.</summary>
public sealed class RankingBorderDialogPresenter : RankingListDialogPresenter<RankingBorderDialogView>
{
    [Inject]
    readonly ContentsRankingBorderDialogModel _model;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    /// <summary>The border of the selected tab; null for the top.</summary>
    ContentsRankingBorderMaster? _tab;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.Kind, _model.PrefixDialogTitle);
        var borders = (_contentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode(_model.RankingCode) ?? [])
            .Where(border =>
                border.RankMax > ContentsRankingBorderDialogModel.DefaultRankingRange && border.RankMax <= _model.RankingPlayerCount
            )
            .ToList();
        _view.SetActiveTabs(borders.Count > 0);
        _view.OnDefaultRankingTabObservable.Subscribe(OnClickDefaultBorderToggle).AddTo(this);
        foreach (var border in borders)
        {
            var tab = _view.CreateRankingBorderToggle();
            tab.Initialize(border, isOn: false, _view.RankingTabGroup);
            tab.OnBorderToggleObservable.Subscribe(data => OnClickBorderToggle(data.IsOn, data.Border).Forget()).AddTo(this);
        }

        ShowRanking(_model.DefaultRankingDTOs);
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        _model.SetPrefixDialogTitle("");
        return button;
    }

    void OnClickDefaultBorderToggle(bool isOn)
    {
        if (!isOn)
            return;
        _tab = null;
        ShowRanking(_model.DefaultRankingDTOs);
    }

    /// <summary>If the player has changed tabs meanwhile, the result is only cached.</summary>
    async Task OnClickBorderToggle(bool isOn, ContentsRankingBorderMaster border)
    {
        if (!isOn)
            return;
        await LoadTab(_model.GetRankingBorderDTOs(_model.RankingCode, _model.Kind, _tab = border));
        if (!IsGone && _tab == border)
            ShowRanking(_model.RankingDTOsDic[border.Code], border.RankMax);
    }

    /// <param name="lastRank">The border's last rank. The list begins just above it.</param>
    void ShowRanking(IReadOnlyList<RankingDTO> rows, int lastRank = 0)
    {
        _view.MyRanking.Initialize(_model.MyRankingDTO, _model.Kind, _model.ReferenceCode);
        CreateContentsRewardList(_model.Kind, _model.ReferenceCode, rows, rows.Count(row => row.Rank < lastRank) - 1);
    }
}
