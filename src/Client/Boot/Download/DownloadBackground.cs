using Tarvo.View.Title;

namespace Tarvo.View.Download;

/// <summary>The night sky behind the download.</summary>
sealed class DownloadBackground : Component
{
    public DownloadBackground()
    {
        Place.Stretch();
        this.Put(Ui.Backdrop("clouds starless", 17, .89f, .7f, .8f), new NightSky());
    }
}
