using Tarvo.View;

namespace Tarvo.Presenter.Tournament;

/// <summary>The hall in which the event holds its tournament.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    readonly ContestBackdropView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _view.SetLand(_eventSceneModel.GetCurrentEventSectionMaster?.TopAssetName ?? "").Forget();
}
