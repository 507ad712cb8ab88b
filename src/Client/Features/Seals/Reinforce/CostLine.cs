using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The cost of a step: its item, how much the player has, and how much is needed.</summary>
public sealed class CostLine : BaseView
{
    public const float Width = 340;
    public const float Height = 60;
    const string None = "---";

    readonly Image _icon = new() { TakesHits = false };
    readonly Label _count = Ui.Text(Type.Number, align: TextAlign.MiddleRight);
    readonly Label _amount = Ui.Text(Type.Number with { Color = Palette.Quiet }, align: TextAlign.MiddleLeft);

    public CostLine() =>
        this.Put(
                _icon.Spot(0, 0, Height, Height),
                Ui.Row(_count, _amount).Gap(8).Aligned(LayoutAlign.MiddleLeft).Spot(72, 0, Width - 72, Height)
            )
            .Sized(Width, Height);

    /// <param name="item">Null if the player has none, or if there is nothing to pay.</param>
    /// <param name="needed">Null when there is no next step.</param>
    public void Show(ItemDTO? item, int? needed)
    {
        _icon.Object.Active = item is not null;
        if (item is not null)
            SetImage(_icon, item.ItemMaster.AssetName, cancellation: Gone).Forget();
        _count.Text = item is null ? None : Utility.QuantityTextFormatter(item.Quantity);
        _count.Color =
            needed is null ? Palette.Plum
            : (item?.Quantity ?? 0) < needed ? Palette.CoralDeep
            : Palette.MintDeep;
        _amount.Text = needed is { } amount ? $"/ {amount:N0}" : $"/ {None}";
    }
}
