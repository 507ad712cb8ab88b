/*
 * Looks up campaigns and their contents by campaign code, and gathers those that are open now.
 * Whether a campaign is open is decided by its IsSession, read on each call, so the open lists
 * should be asked for again rather than kept.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Campaigns: periods with better rewards or with more open days of the towers.</summary>
public sealed class CampaignMasterModel : MasterModel
{
    readonly MasterTable<CampaignMaster> _campaignMasters;
    readonly MasterIndex<string, CampaignMaster> _campaignMasterDic;
    readonly MasterIndex<string, IReadOnlyList<CampaignContentMaster>> _campaignCodeToCampaignContentsMasterDic;

    public CampaignMasterModel()
    {
        _campaignMasters = Table<CampaignMaster>();
        _campaignMasterDic = _campaignMasters.ByKey(row => row.Code);
        _campaignCodeToCampaignContentsMasterDic = Table<CampaignContentMaster>().ByParent(row => row.CampaignCode);
    }

    public CampaignMaster? GetCampaignMaster(string? campaignCode) =>
        _campaignMasterDic.Get(
            campaignCode,
            Miss.Error("CampaignMasterModel.GetCampaignMaster: campaignCode=", " のキャンペーンマスターが見つかりません")
        );

    /// <summary>Returns an entry for each code, null if it is unknown.</summary>
    public IReadOnlyList<CampaignMaster?> GetCampaignMasters(IReadOnlyList<string> campaignCodes) =>
        [.. campaignCodes.Select(GetCampaignMaster)];

    /// <summary>
    /// Turns a miss into an empty list, which lets the callers below enumerate the result without a
    /// null check. The miss is still passed on as an error.
    /// </summary>
    public IReadOnlyList<CampaignContentMaster> GetCampaignContentsMastersByCampaignCode(string? campaignCode) =>
        _campaignCodeToCampaignContentsMasterDic.Get(
            campaignCode,
            Miss.Error(
                "CampaignMasterModel.GetCampaignContentsMastersByCampaignCode: campaignCode=",
                " のキャンペーンコンテンツマスターが見つかりません"
            )
        ) ?? [];

    public IReadOnlyList<CampaignMaster> GetNowOpenCampaignMasters() => [.. _campaignMasters.Rows.Where(row => row.IsSession)];

    /// <summary>
    /// Joins the contents of the open campaigns into one flat list, campaign by campaign. An open
    /// campaign without contents adds nothing.
    /// </summary>
    public IReadOnlyList<CampaignContentMaster> GetNowOpenCampaignContentMasters() =>
        [.. GetNowOpenCampaignMasters().SelectMany(campaign => GetCampaignContentsMastersByCampaignCode(campaign.Code))];

    /// <summary>
    /// Does not check that the campaign is open; the caller must do that. False if the campaign has
    /// no contents.
    /// </summary>
    public bool HasMatchingContent(CampaignMaster campaignMaster, Func<CampaignContentMaster, bool> match) =>
        GetCampaignContentsMastersByCampaignCode(campaignMaster.Code).Any(match);
}
