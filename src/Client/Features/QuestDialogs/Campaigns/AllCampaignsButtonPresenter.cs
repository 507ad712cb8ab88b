namespace Tarvo.Presenter;

/// <summary>The campaign button of the home screen. It shows the remaining time only in a campaign's last days.</summary>
public sealed class AllCampaignsButtonPresenter : BasePresenter
{
    const int LastDays = 3;

    readonly CampaignButtonPresenter _campaignButtonPresenter = new();

    public AllCampaignsButtonPresenter() => this.Put(_campaignButtonPresenter);

    protected override void OnCreated()
    {
        _campaignButtonPresenter.Initialize();
        if (_campaignButtonPresenter.GetEarliestCampaignMasterForDisplay() is { } campaign)
            _campaignButtonPresenter.SetRemainTimeActive(campaign.IsExpiringWithinDays(ServerTime.Now, LastDays));
    }
}
