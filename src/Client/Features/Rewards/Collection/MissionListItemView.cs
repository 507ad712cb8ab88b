/*
 * Draws a mission row: title and progress at the left, then the bonus and an info button.
 * UpdateItem sets all the changing parts, so a reused row keeps nothing from its last mission.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

public sealed class MissionListItemView : BaseScrollItemView
{
    readonly Label _titleText = Ui.Text(Type.Small with { Folds = true }, "", TextAlign.MiddleLeft);
    readonly Label _progressText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly Gauge _progressBar = Ui.Gauge();
    readonly MissionBonusView _bonus = new();
    readonly CustomButton _infoButton = Ui.IconButton(Sign.List, Act.Quiet, 64);

    public MissionListItemView()
    {
        var goal = Ui.Column(_titleText.FillAcross(), Ui.Row(_progressBar.Grow().High(16), _progressText.Wide(112)).Gap(8)).Gap(2);
        var card = Ui.Card().Holding(Ui.Row(goal.Grow(), _bonus, _infoButton.Room(56, 56)).Gap(10), new Padding(24, 20, 0, 0));
        card.Place.Stretch();
        this.Put(card).Sized(728, 95);
    }

    public Observable<Unit> OnClick_InfoButton => _infoButton.Clicked;

    public void UpdateItem(string title, int done, int target, (ItemMaster Item, int Amount)? bonus)
    {
        (_titleText.Text, _progressText.Text) = (title, $"{Math.Min(done, target)}/{target}");
        // The cast avoids integer division: 3 of 4 gives 0.75. With 7 of 5, the text reads 5/5 and
        // the bar stops at 1. A target of 0 leaves the bar empty.
        _progressBar.Value = target > 0 ? Math.Clamp((float)done / target, 0, 1) : 0;
        _progressBar.Hue = done >= target ? Palette.Gold : Palette.Mint;
        _bonus.Show(bonus);
    }
}
