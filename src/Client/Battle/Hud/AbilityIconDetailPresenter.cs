/*
 * Redraws one ability icon whenever the battle's remaining time changes. The time itself is
 * ignored: the view reads the wait that is left from the ability it holds.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Updates an ability's icon with the battle's clock.</summary>
public sealed class AbilityIconDetailPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly AbilityIconDetailView _abilityIconDetailView = new();

    /// <summary>
    /// Sits on the view's own object, so a copy of this presenter brings its view along.
    /// </summary>
    public AbilityIconDetailPresenter() => _abilityIconDetailView.Object.Add(this);

    protected override void OnCreated() =>
        _sceneModel
            .CurrentRemainingMilliSecObservable.OnMainThread()
            .Subscribe(_ => _abilityIconDetailView.UpdateAbilityIconInfo())
            .AddTo(this);
}
