/*
 * Registers the tournament's screen and names its scene model for Back.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class TournamentScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Screen(SceneCodes.Tournament).Back<Model.Tournament.SceneModel>();
    }
}
