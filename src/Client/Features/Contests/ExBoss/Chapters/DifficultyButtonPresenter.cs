/*
 * Shows a stage on a borrowed button and loads the EX boss scene for it on a tap. Initialize must
 * run on each loan, because it replaces the stage and resets the title, arrow, lock and complete
 * mark. OnClick takes the lock state from the view, so a stage opens to taps only when
 * LockBreakAnimation has ended.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens a stage of the selected chapter. The list owns the button, and lends it to one cell after the other.</summary>
public sealed class DifficultyButtonPresenter : BasePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    [Inject]
    readonly QuestStageMasterModel _questStageMasterModel;

    readonly DifficultyButtonView _view = new();

    public DifficultyButtonPresenter()
    {
        _view.Object.Add(this);
        // Subscribed once here and not in Initialize, which would add another handler with each
        // loan.
        _view.OnClickObservable.Subscribe(_ => OnClick());
    }

    public QuestStageMaster QuestStageMaster { get; private set; } = null!;

    bool IsHere => QuestStageMaster.Code == _sceneModel.LastSelectQuestStageMaster?.Code;

    /// <param name="count">The index of the stage in its chapter.</param>
    public void Initialize(QuestStageMaster questStageMaster, int count)
    {
        QuestStageMaster = questStageMaster;
        _view.Initialize(questStageMaster.Title, count, IsHere);
        _view.SetLockIcon(!_sceneModel.IsReleaseQuestStageCleared(questStageMaster));
        UpdateCompleteIcon();
    }

    public async Task LockBreakAnimation()
    {
        using var hold = HoldBackKey();
        _view.PlayLockBreakSE();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetLockIcon(false);
    }

    public void UpdateCompleteIcon() => _view.SetCompleteIcon(_sceneModel.IsQuestStageCleared(QuestStageMaster));

    void OnClick()
    {
        // Ignores the tap unless the scene model's selected chapter is the one this stage belongs
        // to.
        if (_sceneModel.QuestGroupMaster is not { } chapter || chapter.Code != QuestStageMaster.QuestGroupCode)
            return;
        if (_view.IsLock)
        {
            var before = _questStageMasterModel.GetQuestStageMaster(QuestStageMaster.ReleaseQuestStageCode);
            Utility.ShowToast($"{chapter.Title} {before?.Title}の報酬獲得後に解放されます", Object.Id);
        }
        else if (!IsHere)
        {
            // Stores the choice in the scene model before the load, which reads its asset paths
            // from the same model.
            _sceneModel.SetMaster(chapter, QuestStageMaster, null);
            LoadScene(SceneCodes.EXBossQuest, addHistory: false, _sceneModel.AssetPaths);
        }
    }
}
