namespace Tarvo.View;

/// <summary>A campaign's picture.</summary>
public sealed class CampaignIconView : BaseView
{
    readonly Image _image = new() { TakesHits = false };
    CancellationTokenSource? _tokenSource;

    public CampaignIconView()
    {
        // Banners have a rim of their own, and room around it for the shadow.
        _image.Place.Stretch(-6, -6, -6, -6);
        this.Put(_image).Sized(300, 136);
    }

    /// <summary>A newer picture takes the place of one that is still loading.</summary>
    public void Initialize(CampaignMaster campaign) =>
        SetImage(_image, campaign.AssetName, cancellation: Tasks.Renew(ref _tokenSource, Gone).Token).Forget();
}
