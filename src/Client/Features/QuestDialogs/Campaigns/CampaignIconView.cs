namespace Tarvo.View;

public sealed class CampaignIconView : BaseView
{
    readonly Image _image = new() { TakesHits = false };
    CancellationTokenSource? _tokenSource;

    public CampaignIconView()
    {
        // Banners have a border of their own, with room around it for the shadow.
        _image.Place.Stretch(-6, -6, -6, -6);
        this.Put(_image).Sized(300, 136);
    }

    /// <summary>A new picture replaces one that is still loading.</summary>
    public void Initialize(CampaignMaster campaign) =>
        SetImage(_image, campaign.AssetName, cancellation: Tasks.Renew(ref _tokenSource, Gone).Token).Forget();
}
