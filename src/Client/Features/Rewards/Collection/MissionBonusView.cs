using Tarvo.Art;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The bonus of an album mission, and its amount.</summary>
public sealed class MissionBonusView : BaseView
{
    readonly ItemIconView _itemIcon = new();
    readonly Label _nameText = Ui.Text(Type.Note with { Size = 20 }, "", TextAlign.MiddleLeft);
    readonly Label _statusText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);

    public MissionBonusView() =>
        this.With(new HorizontalGroup { Spacing = 6, Align = LayoutAlign.MiddleLeft })
            .Put(_itemIcon.Room(68, 68), Ui.Column(_nameText.FillAcross(), _statusText.FillAcross()).Gap(0).Wide(190));

    /// <param name="bonus">Null hides it. The amount is in hundredths of a per cent.</param>
    public void Show((ItemMaster Item, int Amount)? bonus)
    {
        Object.Active = bonus is not null;
        if (bonus is not var (item, amount))
            return;
        _itemIcon.Initialize(item.AssetName, 0, raycastTarget: false);
        (_nameText.Text, _statusText.Text) = (item.Name, CollectionTexts.Percent(amount));
    }
}
