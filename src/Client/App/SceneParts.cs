/*
 * Fills a scene's catalog with four part templates, each under a SharedParts key, and binds the
 * interfaces ITotalPowerReport and IBadgeNews to PlayerModel and MissionModel, so that their users
 * need only the key or the interface.
 */
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

/// <summary>Registers the shared parts and services that scenes need from higher layers.</summary>
sealed class SceneParts : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Part(SharedParts.Header, ShareHeaderPresenter.Template);
        catalog.Part(SharedParts.BackKey, ObjectTemplate.Of<BackKeyPresenter>());
        catalog.Part(SharedParts.CallWatcher, ObjectTemplate.Of<APICallerPresenter>());
        catalog.Part(SharedParts.LoadingTips, ObjectTemplate.Of<TipsPresenter>());
        catalog.Service<ITotalPowerReport, PlayerModel>();
        catalog.Service<IBadgeNews, MissionModel>();
    }
}
