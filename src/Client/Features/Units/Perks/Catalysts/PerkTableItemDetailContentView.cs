/*
 * Draws one perk as a card, with its rarity image beside a wrapping description, and refills the
 * same row whenever UpdateItem brings another perk.
 */
using Tarvo.Data.Container;

namespace Tarvo.View;

public sealed class PerkTableItemDetailContentView : BaseScrollItemView
{
    /// <summary>
    /// The detail dialog also derives the widths of its header and its list from this.
    /// </summary>
    public const float Width = 840;

    [Inject]
    readonly PerkGrantShareAssets _perkGrantShareAssets;

    readonly Image _rarityImage = new Image { TakesHits = false }.Sized(96, 48);
    readonly Label _descriptionText = Ui.Text(Type.Small with { Wrap = true }, align: TextAlign.MiddleLeft);

    public PerkTableItemDetailContentView() =>
        this.Put(
                Ui.Card().Holding(Ui.Row(_rarityImage, _descriptionText.Grow()), new Padding(20, 20, 4, 4)).Placed(static p => p.Stretch())
            )
            .Sized(Width, 64);

    public void UpdateItem(PassiveAbilityMaster? perk, int index)
    {
        UpdateItem(index);
        // With a null perk the row keeps its former text and image.
        if (perk is not null)
            (_descriptionText.Text, _rarityImage.Sprite) = (perk.Description, _perkGrantShareAssets.GetPerkRaritySprite(perk.Rarity));
    }
}
