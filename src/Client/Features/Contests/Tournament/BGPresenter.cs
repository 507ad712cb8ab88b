/*
 * Shows the land of the event's current section when created. Without a section or an asset name,
 * SetLand gets an empty name and the plain desk stays.
 */
using Tarvo.View;

namespace Tarvo.Presenter.Tournament;

/// <summary>The background of an event's tournament.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    readonly ContestBackdropView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _view.SetLand(_eventSceneModel.GetCurrentEventSectionMaster?.TopAssetName ?? "").Forget();
}
