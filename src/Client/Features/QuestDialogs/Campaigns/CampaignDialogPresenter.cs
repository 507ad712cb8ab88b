using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists campaigns and leads to where each of them counts.</summary>
public sealed class CampaignDialogPresenter : BaseDialogPresenter<CampaignDialogView, CampaignDialogData>
{
    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    [Inject]
    readonly Model.QuestList.SceneModel _questListSceneModel;

    public CampaignDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(CampaignDialogData campaigns)
    {
        foreach (var campaign in campaigns.CampaignMasters.OrderBy(static campaign => campaign.SortOrder))
        {
            var cell = _view.CreateCell();
            cell.Initialize(campaign, !campaigns.DisableButton);
            cell.CampaignButtonObservable.Subscribe(_ => OnClickCampaignCellButton(campaign)).AddTo(this);
        }
    }

    void OnClickCampaignCellButton(CampaignMaster campaign)
    {
        if (_campaignMasterModel.GetCampaignContentsMastersByCampaignCode(campaign.Code) is not [var content, ..])
            return;
        if (!content.IsTowerCampaign)
            _questListSceneModel.SetTransitionAction(Model.QuestList.SceneModel.TransitionActionEnum.MainQuest);
        LoadScene(content.IsTowerCampaign ? SceneCodes.Tower : SceneCodes.QuestList);
        Answer(ButtonMode.CLOSE);
    }
}
