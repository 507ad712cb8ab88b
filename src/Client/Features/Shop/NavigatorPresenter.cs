/*
 * Waits for the scene model to be initialized, then lets the shopkeeper enter and starts listening
 * for taps, so no tap is answered before the entrance.
 */
using Tarvo.Model.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The shopkeeper, who enters once the goods have loaded, and responds to taps.</summary>
public sealed class NavigatorPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly View.Shop.NavigatorView _view = new();

    public NavigatorPresenter() => _view.Object.Add(this);

    protected override void OnStarted() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _model.Initialized, Gone);
        _view.ShowNavigator();
        // Next(2) gives 0 or 1, so both reactions are equally likely.
        _view.TapObservable.Subscribe(_ =>
            _view.React(Random.Shared.Next(2) == 0 ? SDMotionEnum.GetShopReaction1Name : SDMotionEnum.GetShopReaction2Name)
        );
    }
}
