using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>A part of the unit screen. It initialises itself when the screen's state is ready.</summary>
public abstract class UnitScreenPresenter : BasePresenter
{
    [Inject]
    protected readonly SceneModel _sceneModel;

    /// <summary>Sends the selected unit at once, then each new record of it and each other unit.</summary>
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
