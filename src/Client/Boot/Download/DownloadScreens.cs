/*
 * Registers the templates that make up the download scene. The arrows and the tips picture hold no
 * reference to each other and meet through the scene model.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Download;
using Tarvo.Shared;
using Tarvo.View.Download;

namespace Tarvo.Model.Download;

sealed class DownloadScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog.Screen(
            SceneCodes.Download,
            ObjectTemplate.Of<DownloadBackground>(),
            ObjectTemplate.Of<DownloadTipsImagePresenter>(),
            ObjectTemplate.Of<ArrowButtonsPresenter>(),
            ObjectTemplate.Of<ProgressPresenter>()
        );
}
