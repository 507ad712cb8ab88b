using Tarvo.Presenter.Download;

namespace Tarvo.View.Download;

/// <summary>Shows the pictures that the player can turn over during the download.</summary>
public sealed class DownloadTipsImageView : BaseView
{
    readonly ObjectTemplate _tipsImagePrefab = ObjectTemplate.Of<TipsImagePresenter>();

    public DownloadTipsImageView() =>
        this.OnScreen((1920 - TipsPictures.Width) / 2f, 120, TipsPictures.Width, TipsPictures.Height, LayoutAlign.MiddleCenter);

    public SceneObject Initialize() => _tipsImagePrefab.Copy(Object);
}
