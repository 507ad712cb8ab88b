/*
 * Lays out one campaign on a card of fixed size that is a single button as a whole. Initialize
 * fills in the texts, the end time and the icon, and decides whether the card reacts to taps; the
 * dialog's presenter handles the clicks.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A campaign: what it raises, and when it ends.</summary>
public sealed class CampaignDialogCellView : BaseView
{
    readonly CampaignIconView _icon = new();
    readonly Label _category = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _name = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    /// <summary>
    /// The quotes keep the slash and colon literal in every culture. An end at 9 in the morning on
    /// 5 March reads "3/5 09:00まで".
    /// </summary>
    readonly DateTimeText _endTimeText = new(
        Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "", TextAlign.MiddleRight),
        format: "M'/'d HH':'mm",
        suffix: "まで"
    );
    readonly CustomButton _campaignButton;

    public CampaignDialogCellView()
    {
        // The name and description end at 344 + 666 = 1010, the same right edge as the end time at
        // 690 + 320.
        var card = Ui.Card(
            _icon.Spot(20, 20, 300, 136),
            _category.Spot(344, 16, 340, 36),
            _endTimeText.Spot(690, 16, 320, 36),
            _name.Spot(344, 52, 666, 48),
            _description.Spot(344, 102, 666, 48)
        );
        card.Place.Stretch();
        _campaignButton = Ui.Touchable(card);
        this.Put(card).Sized(1036, 176);
    }

    public Observable<Unit> CampaignButtonObservable => _campaignButton.Clicked;

    public void Initialize(CampaignMaster campaign, bool enableButton)
    {
        (_category.Text, _name.Text, _description.Text) = (campaign.CategoryName, campaign.Name, campaign.Description);
        _endTimeText.SetDateTime(campaign.EndAt);
        _campaignButton.Enabled = enableButton;
        _icon.Initialize(campaign);
    }
}
