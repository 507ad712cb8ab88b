/*
 * Connects the scene model, the header, the back button and the tap guard, then starts
 * UIPresenter. ModelInitialize fills the model with the chapters of each BossRevival category
 * before anything reads from it. The guard follows two commands of the model, and OnDestroyed
 * takes the back action away again.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter.EXBossQuest;

/// <summary>The EX boss screen: one stage of a chapter, and the list of all chapters.</summary>
public sealed class ScenePresenter : MainQuest.ScenePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _model;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly EXBossQuestTapGuardView _tapGuardView;

    public ScenePresenter()
        : this(new View.EXBossQuest.UIView()) { }

    /// <summary>
    /// A second constructor, so that the base's presenter and the tap guard come from the same
    /// view.
    /// </summary>
    ScenePresenter(View.EXBossQuest.UIView view)
        : base(new UIPresenter(view)) => _tapGuardView = view.TapGuard;

    protected override void ModelInitialize()
    {
        _model.Initialize(
            _questMasterModel
                .GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.BossRevival)
                .ToDictionary(
                    static category => category.Code,
                    category => _questMasterModel.GetQuestGroupMastersByCategoryCode(category.Code)
                )
        );
        _sharedSceneModel.SetBackButtonAction(_model.BackButtonAction, executeBaseAction: true);
        // A missing title leaves a space at one end, or only a space if both are missing, which
        // Trim removes.
        _sharedSceneModel.ShowHeader(true, $"{_model.QuestGroupMaster?.Title} {_model.QuestStageMaster?.Title}".Trim());
        // A stage being released or a true from RankUpCommand raises the guard; null or false
        // lowers it. The latest value of either command wins.
        _model
            .ReleaseStageCommand.Select(static stage => stage is not null)
            .Merge(_model.RankUpCommand)
            .Subscribe(isBusy => _tapGuardView.Object.Active = isBusy)
            .AddTo(this);
        // Started last, because it can send RankUpCommand, for which the subscription must already
        // exist.
        UIPresenter.Initialize().Forget();
    }

    protected override void OnDestroyed()
    {
        // The shared model outlives this screen, so it mustn't keep an action of the destroyed
        // one.
        _sharedSceneModel?.SetBackButtonAction(null, executeBaseAction: false);
        base.OnDestroyed();
    }
}
