/*
 * Hands the menu's model whether the home screen is active, then shows the menu dialog for that
 * model.
 */
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Model.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Opens the menu from any screen.</summary>
public sealed class MenuButtonPresenter : BasePresenter
{
    public const float Size = 68;

    [Inject]
    readonly MenuDialogModel _menuDialogModel;

    public MenuButtonPresenter()
    {
        var button = Ui.IconButton(Sign.Menu, Act.Secondary, Size);
        button.Object.Add(this);
        button.Clicked.Subscribe(_ => OnClickButton());
    }

    void OnClickButton()
    {
        // Has to precede the dialog, because the menu reads IsHome while it initializes.
        _menuDialogModel.Initialize(GetActiveSceneCode() == nameof(SceneCodes.Home));
        ShowModelDialog(_menuDialogModel);
    }
}
