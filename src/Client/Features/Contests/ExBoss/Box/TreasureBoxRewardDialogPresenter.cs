/*
 * Fills the dialog for the stage whose code was put in the reward dialog model before it opened.
 * Each reward is matched with its item master and becomes one icon, and the received state then
 * chooses between the hint and the check mark.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the contents of a stage's box, and whether the player has taken them.</summary>
public sealed class TreasureBoxRewardDialogPresenter : BaseDialogPresenter<TreasureBoxRewardDialogView>
{
    [Inject]
    readonly EXBossQuestMapModels _models;

    public TreasureBoxRewardDialogPresenter() => AnswerOn(_view.OnClickCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var stageCode = _models.TreasureBoxRewardDialogModel.QuestStageCode;
        foreach (var reward in _models.QuestStageMasterModel.GetQuestStageRewardMasters(stageCode) ?? [])
        {
            // A reward whose item is not in the master data is left out, and the others still
            // appear.
            if (_models.ItemMasterModel.GetMasterByCode(reward.ItemCode) is not { } item)
                continue;
            // Only seals need a second lookup, by the item's kind code; other items carry null.
            var seal = item.IsSeal ? _models.SealMasterModel.GetSealMaster(item.KindCode) : null;
            _view
                .CreateIcon(item.Name)
                .Initialize(
                    new RewardItemPartDTO
                    {
                        ItemMaster = item,
                        SealMaster = seal,
                        Quantity = reward.ItemAmount,
                    }
                );
        }
        _view.SetClearImage(_models.QuestStageRewardModel.AlreadyQuestStageRewardReceived(stageCode));
    }
}
