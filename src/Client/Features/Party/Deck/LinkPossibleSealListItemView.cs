/*
 * Places the given icons at a fixed pitch, in a row that is sized for HorizontalCount of them.
 */
namespace Tarvo.View;

/// <summary>Seals side by side, from the left.</summary>
public sealed class LinkPossibleSealListItemView : BaseScrollItemView
{
    public const int HorizontalCount = 7;
    const float Pitch = SealIconView.Size + 18;

    public LinkPossibleSealListItemView(IEnumerable<Component> seals)
    {
        // Six pitches plus one icon, so no gap of 18 trails the seventh.
        Place.Sized(Pitch * (HorizontalCount - 1) + SealIconView.Size, SealIconView.Size);
        foreach (var (index, seal) in seals.Index())
            this.Put(seal.Spot(index * Pitch, 0, SealIconView.Size, SealIconView.Size));
    }
}
