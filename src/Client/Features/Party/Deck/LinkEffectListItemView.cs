/*
 * Stacks a link's name, its description and a given component with seals on a card of fixed size.
 * Initialize replaces only the two texts; the owner of the seals component fills it.
 */
namespace Tarvo.View;

public sealed class LinkEffectListItemView : BaseView
{
    const float Width = 620;

    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _descriptionText = Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft });

    public LinkEffectListItemView(Component seals)
    {
        var card = Ui.Card(
            _nameText.Spot(26, 12, Width - 52, 42),
            _descriptionText.Spot(26, 56, Width - 52, 62),
            seals.Spot(26, 126, 420, 76)
        );
        card.Place.Stretch();
        // The seals end at 126 + 76 = 202, which leaves 16 below them.
        this.Put(card).Sized(Width, 218);
    }

    public void Initialize(PassiveAbilityMaster passiveAbilityMaster) =>
        (_nameText.Text, _descriptionText.Text) = (passiveAbilityMaster.Name, passiveAbilityMaster.Description);
}
