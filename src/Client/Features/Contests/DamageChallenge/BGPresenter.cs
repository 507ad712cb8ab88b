/*
 * Attaches itself to a backdrop view and, once created, gives it the quest's top background;
 * without a quest, the backdrop is left as it is.
 */
using Tarvo.View;

namespace Tarvo.Presenter.DamageRanking;

/// <summary>The background of a damage challenge.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly Model.DamageRanking.SceneModel _sceneModel;

    readonly ContestBackdropView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        if (_sceneModel.QuestMaster is { } quest)
            _view.SetBGImage(quest.TopBgName);
    }
}
