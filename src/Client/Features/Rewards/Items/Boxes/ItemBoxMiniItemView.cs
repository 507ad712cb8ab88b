/*
 * Lays out a row of 800 by 116 with the icon on the left, two lines of text in the middle and the
 * quantity on the right.
 */
namespace Tarvo.View.Shared;

public sealed class ItemBoxMiniItemView : BaseScrollItemView
{
    public const float IconSize = 92;
    public const float Height = 116;

    readonly SceneObject _icon = new("Icon");
    readonly Label _name = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _quantity = Ui.Text(Type.Number with { Size = 34 }, "", TextAlign.MiddleRight);

    public ItemBoxMiniItemView()
    {
        _icon.Place.Pin(0, .5f).Sized(IconSize, IconSize).At(20, 0);
        var card = Ui.Card(_icon, _name.Spot(132, 0, 460, 116), _description.Spot(132, 68, 460, 34), _quantity.Spot(600, 0, 170, 116));
        card.Place.Stretch();
        this.Put(card).Sized(800, Height);
    }

    internal void PutIcons(params ReadOnlySpan<SceneObject> icons) => _icon.Put(icons);

    public void SetTexts(string name, string description, int quantity)
    {
        (_name.Text, _description.Text, _quantity.Text) = (name, description, $"×{quantity:N0}");
        // Set on each update, since a reused row may still have the other layout. With a
        // description the name moves into the upper 56 units, above the line at 68. Without one it
        // spans all 116.
        _name.Spot(132, description.Length > 0 ? 14 : 0, 460, description.Length > 0 ? 56 : 116);
    }
}
