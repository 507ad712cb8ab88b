/*
 * Places the given slots in a row over a night backdrop, inside a window that fills the space; the
 * row uses the same gap as the cards, which keeps both aligned.
 */
using Tarvo.Art;

namespace Tarvo.View.PerkGrant;

/// <summary>The perk party on a hill at night.</summary>
public sealed class PerkUnitsView : BaseView
{
    public PerkUnitsView(IEnumerable<SceneObject> slots) =>
        this.Put(
            Ui.Window(
                    26,
                    Ui.Backdrop(Land.Night, seed: 7, ground: .7f, size: .6f),
                    Ui.Row([.. slots]).Gap(PerkGrantMainView.SlotGap).Placed(static p => p.Stretch())
                )
                .Placed(static p => p.Stretch())
        );
}
