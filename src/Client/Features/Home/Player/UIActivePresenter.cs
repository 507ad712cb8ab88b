/*
 * Drives the button that restores the home screen's other controls. While the part is enabled,
 * each press of pointer button 0 makes the view reveal the button for a moment. A click on it, or
 * the back key, hides this part and shows the screen's components through the ViewComponent given
 * to Setup.
 */
using Mirel.MVRP.View;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Brings the home screen's buttons back after the player has looked at the picture alone.</summary>
public sealed class UIActivePresenter : BasePresenter
{
    public const string PartName = "UIActive";

    [Inject]
    readonly Model.SharedSceneModel _sharedSceneModel;

    readonly UIActiveView _view = new();
    ViewComponent? _viewComponent;

    public UIActivePresenter() => _view.Object.Add(this);

    public void Setup(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnEnabled()
    {
        _view.ActiveObservable.Merge(_sharedSceneModel.BackKeyCommand).Subscribe(_ => OnClickActiveButton()).WhileEnabled(this);
        Watch
            .EveryFrame()
            .Where(static _ => Stage.Current.Input.ButtonWentDown(0))
            .Subscribe(_ => _view.ShowActiveButton())
            .WhileEnabled(this);
        _view.ShowActiveButton();
    }

    void OnClickActiveButton()
    {
        // Until Setup has run, both calls are skipped and a click does nothing.
        _viewComponent?.HideComponent(PartName).Forget();
        _viewComponent?.ShowComponents().Forget();
    }
}
