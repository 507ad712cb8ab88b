/*
 * Creates a cell for each campaign it is given, in their sort order, and turns a tap into a
 * transition to a matching screen. The campaign's contents decide the destination, and the dialog
 * closes itself only if the transition does not fail.
 */
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists campaigns, and leads to the screens where they apply.</summary>
public sealed class CampaignDialogPresenter : BaseDialogPresenter<CampaignDialogView, CampaignDialogData>
{
    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly TransitionPresenter _transitionPresenter = new();

    public CampaignDialogPresenter()
    {
        Object.Add(_transitionPresenter);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(CampaignDialogData campaigns)
    {
        foreach (var campaign in campaigns.CampaignMasters.OrderBy(static campaign => campaign.SortOrder))
        {
            var cell = _view.CreateCell();
            cell.Initialize(campaign, !campaigns.DisableButton);
            cell.CampaignButtonObservable.Subscribe(_ => OnClickCampaignCellButton(campaign).Forget()).AddTo(this);
        }
    }

    async Task OnClickCampaignCellButton(CampaignMaster campaign)
    {
        // Only the first content counts, and the arms are tried in order. A quest campaign of
        // another category than Recollection falls through to the normal and boss check. Without
        // contents or a match the link is null.
        TransitionEnum.TYPE? link = _campaignMasterModel.GetCampaignContentsMastersByCampaignCode(campaign.Code) switch
        {
            [{ IsTowerCampaign: true }, ..] => TransitionEnum.TYPE.TowerTop,
            // The link to the main quests needs a part of the story. Recollection quests belong to none.
            [{ IsQuestCampaign: true } content, ..]
                when _questMasterModel.GetQuestCategoryMaster(content.KindCode)?.Category == QuestEnum.CATEGORY.Recollection =>
                TransitionEnum.TYPE.QuestTop,
            [{ IsNormalQuestCampaign: true } or { IsBossQuestCampaign: true }, ..] => TransitionEnum.TYPE.MainQuestList,
            _ => null,
        };
        // A null link skips the transition and leaves the dialog open. It also stays open after a
        // failed transition, so the player can choose again.
        if (link is { } type && await _transitionPresenter.OnTransition(type, "") != TransitionResult.Failed)
            Answer(ButtonMode.CLOSE);
    }
}
