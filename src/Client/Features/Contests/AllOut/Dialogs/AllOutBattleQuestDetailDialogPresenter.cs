/*
 * Fills the detail dialog from the shared dialog model and turns that model's signals into the
 * dialog's answer: CLOSE for closing, OK for starting. Initialize expects the model to be filled
 * already, and takes its content from there rather than from its data argument.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Describes a difficulty and its boss. Returns OK for a challenge or a practice battle.</summary>
public sealed class AllOutBattleQuestDetailDialogPresenter : BaseDialogPresenter<AllOutBattleQuestDetailDialogView>
{
    [Inject]
    readonly AllOutBattleQuestDetailDialogModel _dialogModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    public override void Initialize(DialogData? data)
    {
        _dialogModel.CloseCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _dialogModel.StartCommand.Subscribe(_ => Answer(ButtonMode.OK)).AddTo(this);
        var quest = _dialogModel.QuestMaster!;
        // The first of the quest's own enemies counts as the boss. It may be missing, so the steps
        // below accept null.
        var boss = _questEnemies.OwnOf(quest).FirstOrDefault();
        var portrait = _dialogModel.SceneModel.CurrentAllOutBattleMaster?.PortraitName ?? "";
        _view.SetContent(quest, _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode), boss, portrait);
        SetWeakAttributeIcon(boss);
        // Without a record for this difficulty, the gauge gets 0 as the enemy's HP.
        _view.HPGauge.SetMaxHPGauge(boss, _dialogModel.QuestInfo?.EnemyHP ?? 0);
        _view.BottomInfo.Initialize();
    }

    void SetWeakAttributeIcon(EnemyUnitMaster? boss)
    {
        // Without a boss both lists are empty, so no icons are created.
        var elements = boss is null ? [] : _unitMasterModel.GetRecommendElement([boss.ElementType]).ToList();
        var kinds = boss?.WeaknessWeaponKinds ?? [];
        foreach (var row in elements)
            _view.CreateWeakElementIcon().SetImage(row.OwnAttributeKind);
        foreach (var kind in kinds)
            _view.CreateWeakKindIcon().SetImage(kind);
        // Each background is shown only if its list has icons, so an empty one doesn't remain on
        // screen.
        _view.SetActiveWeakElementBG(elements.Count > 0);
        _view.SetActiveWeakKindBG(kinds.Count > 0);
    }
}
