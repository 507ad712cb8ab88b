/*
 * Passes a rank's required points to its view, with the picture name that the scene model finds
 * for the emblem's code. Initialize uses the injected model, so it must run after injection.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>An emblem that the player hasn't earned yet.</summary>
public sealed class EmblemListItemPresenter : BasePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    readonly EmblemListItemView _view = new();

    public EmblemListItemPresenter() => _view.Object.Add(this);

    public void Initialize(int num, EmblemMaster emblemMaster) =>
        _view.Initialize(num, emblemMaster.RequiredPoint, _sceneModel.GetEmblemAssetName(emblemMaster.Code));
}
