using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class MiniGameScreens : IScreenSource
{
    public void AddScreens() => Screens.Add(SceneCodes.MiniGameTop).PreLoad<PreloadMiniGameTopScene>();
}
