using Tarvo.Art;
using Tarvo.Presenter.PerkGrant;

namespace Tarvo.View.PerkGrant;

/// <summary>The perk party, a card below each unit and, at the bottom, their buttons or the units to choose from.</summary>
public sealed class PerkGrantMainView : BaseView
{
    /// <summary>The width of the column that a figure and its card share.</summary>
    public const float SlotWidth = 344;
    public const float SlotGap = 32;

    public PerkGrantMainView()
    {
        Place.Stretch();
        var hint = Ui.Text(
            Type.Small,
            "ここに立つと、バトルに勝つたびに天啓経験値をもらえます（上限は奥義覚醒で上がります）。クリックして入れかえても、天啓は消えません。"
        );
        var hintCard = Ui.Card().Holding(Ui.Row(Ui.Glyph(Sign.Info, 32, Palette.Quiet), hint));
        var unitSelection = new PerkGrantUnitSelectionPresenter();
        this.With(new PerkGrantUIPresenter(unitSelection.View))
            .Put(
                new PerkUnitsPresenter().OnScreen(36, 148, 1848, 344, LayoutAlign.MiddleCenter),
                new PerkGrantUnitInfosPresenter().OnScreen(36, 520, 1848, PerkUnitInfoView.Height, LayoutAlign.MiddleCenter),
                hintCard.OnScreen(36, 964, 1848, 80, LayoutAlign.MiddleCenter),
                unitSelection.OnScreen(36, 740, 1848, 308, LayoutAlign.MiddleCenter),
                new PerkPickDirectionPresenter()
            );
    }
}
