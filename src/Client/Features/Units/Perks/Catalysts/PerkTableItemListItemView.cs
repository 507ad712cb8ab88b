/*
 * Lays out a fixed number of catalyst icons side by side. The select dialog cuts the inventory
 * into chunks of HorizontalCount, so that number governs both layout and data.
 */
using Tarvo.Presenter.ItemList;
using Tarvo.View.ItemList;

namespace Tarvo.View;

public sealed class PerkTableItemListItemView : BaseScrollItemView
{
    public const int HorizontalCount = 3;
    /// <summary>
    /// One gap per icon: two between the three icons, and half a gap at either end.
    /// </summary>
    public const float Width = HorizontalCount * (ItemListIconView.Size + Gap);
    const float Gap = 24;

    public PerkTableItemListItemView() =>
        this.Put(
                Ui.Row([.. Icons.Select(static icon => icon.Object)])
                    .Gap(Gap)
                    .Aligned(LayoutAlign.MiddleLeft)
                    .Padded(Gap / 2, 0)
                    .Placed(static p => p.Stretch())
            )
            .Sized(Width, ItemListIconView.Size);

    public ItemListIconPresenter[] Icons { get; } =
    [.. Enumerable.Range(0, HorizontalCount).Select(static _ => new ItemListIconPresenter())];
}
