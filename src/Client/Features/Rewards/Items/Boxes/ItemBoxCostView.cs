/*
 * Shows a box's icon with the player's stock before and after opening. Initialize sets the icon,
 * and SetCounts can be called again whenever the number to spend changes.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>The boxes that are spent: how many the player has, and how many are left afterwards.</summary>
public sealed class ItemBoxCostView : BaseView
{
    readonly ItemIconView _icon = new();
    readonly Label _beforeCountText = Ui.Text(Type.Number);
    readonly Label _afterCountText = Ui.Text(Type.Number with { Color = Palette.CoralDeep });

    public ItemBoxCostView() =>
        this.With(new HorizontalGroup { Spacing = 12, Align = LayoutAlign.MiddleLeft })
            .Put(_icon.Room(64, 64), Ui.Field("所持数", Ui.BeforeAfter(_beforeCountText, _afterCountText)).Grow());

    public void Initialize(ItemDTO box) => _icon.Initialize(box.ItemMaster.AlphaAssetName, 0, raycastTarget: false);

    /// <summary>
    /// Owning 10 and spending 3 shows 10 and 7. Spending more than is owned would show a negative
    /// number.
    /// </summary>
    public void SetCounts(int owned, int spent) => (_beforeCountText.Text, _afterCountText.Text) = ($"{owned:N0}", $"{owned - spent:N0}");
}
