using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>A piece of the unit screen. It sets itself up when the screen's state is ready.</summary>
public abstract class UnitScreenPresenter : BasePresenter
{
    [Inject]
    protected readonly SceneModel _sceneModel;

    /// <summary>The selected unit now, then each new record of it and each other unit.</summary>
    protected Observable<UnitDTO> SelectedUnits =>
        _sceneModel.SelectedUnitObservable.Where(static unit => unit is not null).Select(static unit => unit!);

    protected sealed override void OnCreated() => StartUp().Forget();

    async Task StartUp()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        Initialize();
    }

    protected abstract void Initialize();
}
