/*
 * Registers the event map's screen in the catalog, with its header, its back action and the
 * classes for preloading and transition, and adds the adventure's buff list as a shared dialog.
 */
using Mirel.MVRP;
using Tarvo.Presenter.EventMap;

namespace Tarvo.Shared;

sealed class EventScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.EventMap, ObjectTemplate.Of<ScenePresenter>("EventMap"))
            .Header()
            .Back<Model.EventMap.SceneModel>()
            .PreLoad<PreloadEventScene>()
            .PreTransition<PreTransitionEvent>();
        catalog.Dialog(SharedDialogs.AdventureBuffList, ObjectTemplate.Of<AdventureBuffListDialogPresenter>());
    }
}
