/*
 * Turns clicks on the two seal buttons into a scene change that also closes the menu, once
 * Initialize has set which buttons work and subscribed to them.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Leads from a menu to the screens about seals.</summary>
public sealed class SealMenuButtonsPresenter : BasePresenter
{
    [Inject]
    readonly MenuDialogModel _menuDialogModel;

    readonly SealMenuButtonsView _view = new();

    public SealMenuButtonsPresenter() => _view.Object.Add(this);

    public bool IsShow => _view.IsShow;

    /// <summary>
    /// Call it once: each call subscribes to both buttons again, and a click would then load its
    /// scene more than once.
    /// </summary>
    public void Initialize(bool isHome)
    {
        _view.Initialize(GetActiveSceneCode(), isHome);
        _view.PictorialButtonObservable.Subscribe(_ => OnClickSubMenuButton(SceneCodes.SealPictorialBook));
        _view.ReinforceButtonObservable.Subscribe(_ => OnClickSubMenuButton(SceneCodes.SealList));
    }

    public void ChangeActiveMenuButtons() => _view.UpdateButtons();

    void OnClickSubMenuButton(SceneCodes code)
    {
        LoadScene(code);
        _menuDialogModel.OnClose();
    }
}
