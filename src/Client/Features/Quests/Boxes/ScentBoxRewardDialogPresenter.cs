/*
 * Builds one row per box of the chapter named in the dialog model. Initialize works out the stars
 * for each step, asks the view for a row and copies a reward icon into it for each reward whose
 * item is known. It reads the model once, so the model must be filled first.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows what is in the boxes of a chapter, and which have been opened.</summary>
public sealed class ScentBoxRewardDialogPresenter : BaseDialogPresenter<ScentBoxRewardDialogView>
{
    [Inject]
    readonly ScentBoxRewardDialogModel _scentBoxRewardDialogModel;

    [Inject]
    readonly QuestGroupAchievementMasterModel _questGroupAchievementMasterModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public ScentBoxRewardDialogPresenter() => AnswerOn(_view.OnClickCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var (model, masters) = (_scentBoxRewardDialogModel, _questGroupAchievementMasterModel);
        var openIndex = masters.OpenIndex(_questGroupAchievementModel, model.QuestGroupCode);
        var steps = masters.GetQuestGroupAchievementMastersByQuestGroupCode(model.QuestGroupCode) ?? [];
        // Undoes the split made by ScentBoxView: a total of 20 over three boxes arrives as 6 and
        // 2, and 6 * 3 + 2 gives 20 again.
        var allStars = model.BaseStarCount * steps.Count + model.RemainderStarCount;
        foreach (var (index, step) in steps.Index())
        {
            var stars = QuestGroupAchievementMaster.StarsFor(step.Progress, steps.Count, allStars);
            // Indexes up to openIndex are marked as received; with -1, none are.
            var icons = _view.CreateRow(stars, index <= openIndex);
            // A step without rewards keeps its row but gets no icons, and a reward whose item has
            // no master is left out.
            foreach (var reward in masters.GetQuestGroupAchievementRewardMasters(step.Code) ?? [])
                if (_itemMasterModel.GetMasterByCode(reward.ItemCode) is { } item)
                    ObjectTemplate
                        .Of<RewardIconPresenter>()
                        .Copy<RewardIconPresenter>(icons)
                        .Initialize(
                            new RewardItemPartDTO
                            {
                                ItemMaster = item,
                                SealMaster = item.IsSeal ? _sealMasterModel.GetSealMaster(item.KindCode) : null,
                                Quantity = reward.ItemAmount,
                            }
                        );
        }
    }
}
