using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A material with the amount that is needed, and below it how much the player has.</summary>
public sealed class MaterialSlotView : BaseView
{
    public const float Width = 104;
    public const float Height = 134;

    readonly ItemIconPresenter _icon = new();
    readonly Label _ownedText = Ui.Text(Type.Note);

    public MaterialSlotView() =>
        this.Put(_icon.Spot(4, 0, Width - 8, Width - 8), _ownedText.Spot(-4, Width + 4, Width + 8, 26)).Sized(Width, Height);

    /// <summary>Creates slots, which are hidden until they show something.</summary>
    public static MaterialSlotView[] Many(int count) => [.. Enumerable.Range(0, count).Select(static _ => new MaterialSlotView().Hidden())];

    /// <summary>Fills slots from the first on and hides the rest.</summary>
    public static void Show(IReadOnlyList<MaterialSlotView> slots, IReadOnlyList<Cost> materials, Action<Cost>? onClick)
    {
        foreach (var (index, slot) in slots.Index())
            if (index < materials.Count)
                slot.Show(materials[index], onClick);
            else
                slot.Hidden();
    }

    /// <param name="isUseItemBox">Whether boxes will be opened for what is missing.</param>
    /// <param name="isCovered">Whether the boxes contain enough.</param>
    public void Show(Cost cost, Action<Cost>? onClick, bool isUseItemBox = false, bool isCovered = false)
    {
        Object.Active = true;
        _icon.Initialize(
            cost.Item,
            cost.Item.Quantity,
            cost.Amount,
            raycastTarget: onClick is not null,
            showHaveNum: false,
            isUseItemBox,
            isCovered
        );
        _icon.SetClickAction(() => onClick?.Invoke(cost));
        _ownedText.Text = "所持 " + Utility.QuantityTextFormatter(cost.Item.Quantity);
        _ownedText.Color = cost.IsOwned || isCovered ? Palette.Quiet : Palette.CoralDeep;
    }
}
