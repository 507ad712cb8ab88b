using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row with the pictures of the campaigns that raise the rewards of a hard quest.</summary>
public sealed class CampaignIconListPresenter : BasePresenter
{
    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    public CampaignIconListPresenter() => Ui.Row().Fit().Object.Add(this);

    public void Initialize(string categoryCode, QuestMaster questMaster)
    {
        Object.DestroyAllChildren();
        foreach (var campaign in _campaignMasterModel.GetNowOpenCampaignMasters())
            if (_campaignMasterModel.HasMatchingContent(campaign, content => content.Raises(categoryCode, questMaster)))
                ObjectTemplate.Of<CampaignIconView>().Copy<CampaignIconView>(Object).Initialize(campaign);
    }
}
