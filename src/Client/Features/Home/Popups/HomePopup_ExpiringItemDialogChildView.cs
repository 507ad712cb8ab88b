/*
 * Lays out one row as a card of fixed size: the icon on the left, the name above the expiry date,
 * and the time left on the right. The row's presenter supplies the icon and fills in the texts
 * through Show.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Home;

public sealed class HomePopup_ExpiringItemDialogChildView : BaseView
{
    /// <summary>
    /// The dialog's view computes the size of its list from this and Height.
    /// </summary>
    public const float Width = 960;
    public const float Height = 148;

    readonly Label _expiredAt = Ui.Text(Type.Caption, "", TextAlign.MiddleLeft);
    readonly Label _endTerm = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "", TextAlign.MiddleRight);

    public HomePopup_ExpiringItemDialogChildView(SceneObject icon)
    {
        icon.Place.Pin(0, .5f).At(16, 0);
        var card = Ui.Card(icon, ScrollText.Spot(164, 26, 540, 46), _expiredAt.Spot(164, 78, 540, 40), _endTerm.Spot(716, 50, 216, 48));
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    public ScrollText ScrollText { get; } = new(Type.Heading);

    public void Show(string name, string expiredAt, string endTerm)
    {
        ScrollText.UpdateText(name);
        (_expiredAt.Text, _endTerm.Text) = (expiredAt, endTerm);
    }
}
