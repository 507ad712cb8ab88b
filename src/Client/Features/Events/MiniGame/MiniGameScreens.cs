using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class MiniGameScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) => catalog.Screen(SceneCodes.MiniGameTop).PreLoad<PreloadMiniGameTopScene>();
}
