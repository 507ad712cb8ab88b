/*
 * Labels a quest button with the time left in a running campaign. Both enabling the object and
 * calling Initialize work the text out anew; nothing refreshes it in between.
 */
using Tarvo.Model.Master;

namespace Tarvo.Presenter;

/// <summary>Shows the remaining time of the campaign that ends first, of those that matter to a button.</summary>
public sealed class CampaignBalloonPresenter : BasePresenter
{
    public enum VisibleType
    {
        QuestListMain = 0,
        QuestListRecollection = 1,
        QuestListTower = 2,
    }

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly Badge _balloon = Ui.Badge();
    readonly VisibleType _type;

    public CampaignBalloonPresenter(VisibleType type)
    {
        _type = type;
        new SceneObject("CampaignBalloon").Put(_balloon).Add(this);
        Place.Sized(0, 0);
    }

    protected override void OnEnabled() => Initialize();

    public void Initialize()
    {
        // Several contents can share a campaign, so duplicates are dropped, as are contents whose
        // campaign is not found. If none remains, MinBy returns null and the text is empty.
        var first = _campaignMasterModel
            .GetNowOpenCampaignContentMasters()
            .Where(Matters)
            .Select(content => _campaignMasterModel.GetCampaignMaster(content.CampaignCode))
            .OfType<CampaignMaster>()
            .Distinct()
            .MinBy(static campaign => campaign.EndAt);
        _balloon.Text = first is null ? "" : "キャンペーン あと" + first.GetRemainTimeText(ServerTime.Now);
    }

    /// <summary>
    /// Tower contents need only their flag. The other types also need a KindCode that leads to a
    /// known category, of main or of memory quests.
    /// </summary>
    bool Matters(CampaignContentMaster content) =>
        _type == VisibleType.QuestListTower
            ? content.IsTowerCampaign
            : content.IsQuestCampaign
                && _questMasterModel.GetQuestCategoryMaster(content.KindCode) is { } category
                && (_type == VisibleType.QuestListMain ? category.IsMainQuestCategory : category.IsMemoryQuestCategory);
}
