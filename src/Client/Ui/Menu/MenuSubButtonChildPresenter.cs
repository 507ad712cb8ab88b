/*
 * Joins the view of a child button with its badge and remembers the screen that it leads to. It
 * enters no scene itself: MenuSubButtonPresenter listens to the click and reads the screen from
 * ButtonData.
 */
using Mirel.MVRP;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.ContentButtonEnum;

namespace Tarvo.Presenter;

/// <summary>A button in the group of a main button, with its badge.</summary>
public sealed class MenuSubButtonChildPresenter : BasePresenter
{
    readonly MenuSubButtonChildView _view;
    readonly BadgePresenter _badgePresenter = new();

    public MenuSubButtonChildPresenter(CHILD_BUTTON_KIND kind, SceneCodes screen)
    {
        (ButtonData, _view) = ((kind, screen), new(kind));
        _view.Marked(_badgePresenter).Object.Add(this);
    }

    public (CHILD_BUTTON_KIND Kind, SceneCodes Screen) ButtonData { get; }
    public Observable<Unit> ButtonObservable => _view.ButtonObservable;

    /// <summary>
    /// On the home screen the button stays usable even if isEnable is false.
    /// </summary>
    public void Initialize(bool isEnable, bool isHome) => _view.Initialize(isEnable, isHome);

    public void SetBadge(BadgePresenter.BadgeType badgeType) => _badgePresenter.Initialize(badgeType, "");
}
