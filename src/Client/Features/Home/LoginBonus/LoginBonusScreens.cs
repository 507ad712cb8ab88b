using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class LoginBonusScreens : IScreenSource
{
    public void AddScreens() => Screens.Add(SceneCodes.LoginBonus, ObjectTemplate.Of<LoginBonusUIPresenter>("LoginBonus"));
}
