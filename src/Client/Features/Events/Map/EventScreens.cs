using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class EventScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Screen(SceneCodes.EventMap).Back<Model.EventMap.SceneModel>();
    }
}
