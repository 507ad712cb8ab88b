/*
 * Registers TutorialManager as the service behind ITutorialManager.
 */
namespace Tarvo.Shared;

sealed class TutorialScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) => catalog.Service<ITutorialManager, TutorialManager>();
}
