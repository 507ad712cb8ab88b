using Tarvo.Model.Master;

namespace Tarvo.Model.Home;

/// <summary>Combines the rewards of all rankings of one contest in one pop-up.</summary>
public sealed class PackingRankingReward
{
    /// <summary>Skips rankings that the master data doesn't have, since nothing says what they were about.</summary>
    public IReadOnlyList<HomePopupDTO> PackRankingReward(
        IReadOnlyList<HomePopupDTO> rankingPopUpDTOs,
        ContentsRankingMasterModel contentsRankingMasterModel
    ) =>
        [
            .. rankingPopUpDTOs
                .Select(popup => (Popup: popup, Content: contentsRankingMasterModel.GetContentsRankingMaster(popup.Name)?.KindCode))
                .Where(static ranking => ranking.Content is not null)
                .GroupBy(static ranking => ranking.Content!, static ranking => ranking.Popup)
                .Select(static content =>
                    HomePopupDTO.PackingRankingReward(
                        content.Key,
                        [.. content.Select(static popup => new RankingBorderRewardData(popup.Name, popup.Ranking, popup.Items))]
                    )
                ),
        ];
}
