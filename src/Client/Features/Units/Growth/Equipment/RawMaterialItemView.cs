using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>One material in a dialog that asks before it is spent: how much is needed, and how much the player has.</summary>
public sealed class RawMaterialItemView : BaseView
{
    readonly ItemIconPresenter _itemIcon = new();
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _currentAmountText = Ui.Text(Type.Number);
    readonly Label _consumeCountText = Ui.Text(Type.Number with { Color = Palette.Quiet });

    public RawMaterialItemView() =>
        Ui.Row(_itemIcon.Wide(68).High(68), _nameText.Grow(), Ui.Row(_currentAmountText, _consumeCountText).Gap(4)).FillAcross().With(this);

    public void Initialize(ItemDTO item, int consumeCount)
    {
        _itemIcon.Initialize(item.ItemMaster.AssetName, 0, raycastTarget: false);
        (_nameText.Text, _currentAmountText.Text, _consumeCountText.Text) = (
            item.ItemMaster.Name,
            $"{item.Quantity:N0}",
            $"/{consumeCount:N0}"
        );
        _currentAmountText.Color = item.Quantity < consumeCount ? Palette.CoralDeep : Palette.Plum;
    }
}
