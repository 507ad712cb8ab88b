/*
 * Loads the seal list or the unit list when one of two buttons is clicked, then tells the menu
 * dialog to close. The buttons react only after the owner has called Initialize.
 */
using Mirel.MVRP;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Leads to the screens where seals and units are improved.</summary>
public sealed class SealMenuButtonsPresenter : BasePresenter
{
    [Inject]
    readonly MenuDialogModel _menuDialogModel;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

    readonly SealMenuButtonsView _view = new();

    public SealMenuButtonsPresenter() => _view.Object.Add(this);

    public bool IsShow => _view.IsShow;

    /// <summary>
    /// Call this once, because each call adds subscriptions. The active scene is read here, so it
    /// must already be the right one.
    /// </summary>
    public void Initialize(bool isHome)
    {
        _view.Initialize(GetActiveSceneCode(), isHome);
        _view.PictorialButtonObservable.Subscribe(_ =>
        {
            _unitListSceneModel.ResetFirstSelectUnitWithFlag();
            OnClickSubMenuButton(SceneCodes.UnitList);
        });
        _view.ReinforceButtonObservable.Subscribe(_ => OnClickSubMenuButton(SceneCodes.SealList));
    }

    public void ChangeActiveMenuButtons() => _view.UpdateButtons();

    void OnClickSubMenuButton(SceneCodes code)
    {
        LoadScene(code);
        _menuDialogModel.OnClose();
    }
}
