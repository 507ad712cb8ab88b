using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the remaining time of the campaign that ends first. A tap lists all campaigns. Hidden if there are none.</summary>
public sealed class CampaignButtonPresenter : BasePresenter
{
    static readonly ObjectTemplate _campaignDialogPrefab = ObjectTemplate.Of<CampaignDialogPresenter>();

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    Func<CampaignMasterModel, IReadOnlyList<CampaignMaster>>? _campaignMastersGetter;
    bool _disableButton;

    public CampaignButtonPresenter()
    {
        View.Object.Add(this);
        View.CampaignButtonObservable.Subscribe(_ => OnClickCampaignButton());
    }

    public CampaignButtonView View { get; } = new();

    /// <param name="getter">Returns the campaigns to show; null for all that are running.</param>
    public void Initialize(Func<CampaignMasterModel, IReadOnlyList<CampaignMaster>>? getter = null)
    {
        _campaignMastersGetter = getter ?? (static masters => masters.GetNowOpenCampaignMasters());
        if (GetEarliestCampaignMasterForDisplay() is { } first)
            View.Initialize("あと" + first.GetRemainTimeText(ServerTime.Now));
        else
            View.Hide();
    }

    public CampaignMaster? GetEarliestCampaignMasterForDisplay() =>
        _campaignMastersGetter?.Invoke(_campaignMasterModel).OrderBy(static campaign => campaign.EndAt).FirstOrDefault();

    /// <summary>Sets whether the buttons in the list of campaigns are disabled.</summary>
    public void SetDisableButton(bool disable) => _disableButton = disable;

    public void SetRemainTimeActive(bool isActive) => View.SetRemainTimeActive(isActive);

    void OnClickCampaignButton()
    {
        var campaigns = _campaignMastersGetter!(_campaignMasterModel);
        if (campaigns.Count > 0)
        {
            ShowDialog(new CampaignDialogData { CampaignMasters = campaigns, DisableButton = _disableButton }, _campaignDialogPrefab);
            return;
        }
        // The campaigns have ended while the button was visible.
        View.Hide();
        Utility.ShowToast("キャンペーンは終わりました", Object.Id);
    }
}
