using Mirel.Engine;
using Tarvo.Data.Master;

namespace Tarvo.View;

/// <summary>A campaign's picture.</summary>
public sealed class CampaignIconView : BaseView
{
    readonly Image _image = new() { TakesHits = false };
    CancellationTokenSource? _tokenSource;

    public CampaignIconView() =>
        this.Put(Ui.Window(20, _image.Placed(static p => p.Stretch())).Placed(static p => p.Stretch())).Sized(300, 136);

    /// <summary>A newer picture takes the place of one that is still loading.</summary>
    public void Initialize(CampaignMaster campaign) =>
        SetImage(_image, campaign.AssetName, cancellation: Tasks.Renew(ref _tokenSource, Gone).Token).Forget();
}
