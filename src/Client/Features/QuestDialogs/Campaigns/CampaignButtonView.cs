/*
 * Combines the campaign button with a badge for the remaining time. It starts inactive, Initialize
 * sets the text and shows it, and Hide takes both away.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The button to the campaigns, with the remaining time.</summary>
public sealed class CampaignButtonView : BaseView
{
    readonly CustomButton _campaignButton = Ui.Gold("キャンペーン", size: 30);
    readonly Badge _remainTime = Ui.Badge("");

    public CampaignButtonView()
    {
        _campaignButton.Place.Stretch();
        _remainTime.Place.Pin(1, 1).At(14, 30);
        this.Put(_campaignButton, _remainTime).Sized(230, 68);
        // Keeps the button out of sight until Initialize has a text for the badge.
        Object.Active = false;
    }

    public Observable<Unit> CampaignButtonObservable => _campaignButton.Clicked;

    public void Initialize(string remainTimeText)
    {
        _remainTime.Text = remainTimeText;
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;

    /// <summary>
    /// Switches only the badge, so the button can stay without a time.
    /// </summary>
    public void SetRemainTimeActive(bool isActive) => _remainTime.Object.Active = isActive;
}
