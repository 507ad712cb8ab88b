/*
 * Registers the login bonus screen under its scene code, with LoginBonusUIPresenter as its
 * template.
 */
using Mirel.MVRP;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class LoginBonusScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog.Screen(SceneCodes.LoginBonus, ObjectTemplate.Of<LoginBonusUIPresenter>("LoginBonus"));
}
