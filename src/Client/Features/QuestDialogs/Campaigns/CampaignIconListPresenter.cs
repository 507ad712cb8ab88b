using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The pictures of the campaigns that raise what a hard quest brings, in a row.</summary>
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
