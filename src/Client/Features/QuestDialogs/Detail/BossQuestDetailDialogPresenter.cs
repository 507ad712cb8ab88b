/*
 * Fills the boss quest dialog from the quest held by the dialog model. Initialize turns the
 * model's close and start commands into the dialog's answers, looks up what belongs to the quest,
 * and passes it to the view. Rewards and weaknesses follow as icons, and the footer comes last.
 * The data argument isn't read, so the model must hold its quest before Initialize runs.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The details of a boss quest.</summary>
public sealed class BossQuestDetailDialogPresenter : BaseDialogPresenter<BossQuestDetailDialogView>
{
    [Inject]
    readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    readonly QuestContents _questContents;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestStageMasterModel _questStageMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    public override void Initialize(DialogData? data)
    {
        _dialogModel.CloseCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _dialogModel.StartCommand.Subscribe(_ => Answer(ButtonMode.OK)).AddTo(this);
        var quest = _dialogModel.QuestMaster!;
        var group = _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode);
        var category = _questMasterModel.GetQuestCategoryMaster(group?.CategoryCode);
        var boss = _questContents.BossOf(quest);
        // For other quests the stage stays null, and the view then shows the group's title alone.
        var stage = quest.IsBossRematch ? _questStageMasterModel.GetQuestStageMasterByQuestCode(quest.Code) : null;
        _view.SetContent(quest, group, boss, stage);
        foreach (var reward in _questContents.RewardsOf(quest, _dialogModel.Quest, _questContents.EventsOf(quest), []))
            _view.CreateRewardIcon().Initialize(_dialogModel.Quest, reward);
        _view.ItemScrollRect.Initialize();
        if (boss is not null)
            SetWeakAttributeIcon(boss);
        // A missing group or category makes the comparison false, which hides the button for other
        // players' parties.
        _view.BottomInfo.Initialize(isClearedPartyEnable: category?.Category == QuestEnum.CATEGORY.BossRevival);
    }

    void SetWeakAttributeIcon(EnemyUnitMaster boss)
    {
        foreach (var row in _unitMasterModel.GetRecommendElement([boss.ElementType]))
            _view.CreateWeakElementIcon(row.OwnAttributeKind);
        foreach (var kind in boss.WeaknessWeaponKinds)
            _view.CreateWeakKindIcon(kind);
    }
}
