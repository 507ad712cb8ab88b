/*
 * Hands the selected tower's background name to the view, or an empty name when there is no tower
 * or master, without waiting for the load to end.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The sky of the selected tower.</summary>
public sealed class TowerDetailBackgroundPresenter : BasePresenter
{
    [Inject]
    readonly TowerSceneModel _sceneModel;

    readonly TowerDetailBackgroundView _view = new();

    public TowerDetailBackgroundPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _view.SetBackground(_sceneModel.SelectedTower?.Master?.TowerBackgroundAssetName ?? "").Forget();
}
