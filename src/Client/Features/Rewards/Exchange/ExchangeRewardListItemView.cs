/*
 * Lays out one exchange as a card, with the source on the left, an arrow, and the result with its
 * amount on the right. The left side has two overlapping forms, an icon with an amount or a number
 * of points, and the presenter switches between them with the Enable methods. The presenter also
 * supplies the icons through PutIcons, once, when it is built.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>An item or a number of points, an arrow, and what it has become.</summary>
public sealed class ExchangeRewardListItemView : BaseScrollItemView
{
    public const float IconSize = 104;
    public const float Width = 840;
    /// <summary>
    /// Leaves 16 above and 16 below the icon.
    /// </summary>
    public const float Height = IconSize + 32;

    readonly Label _numText = Ui.Text(Type.Number with { Size = 38 }, "", TextAlign.MiddleLeft);
    readonly Label _pointNumText = Ui.Text(Type.Number with { Size = 44 }, "", TextAlign.MiddleRight);
    readonly Label _exchangeNumText = Ui.Text(Type.Number with { Size = 38, Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly SceneObject _pointItemRoot = new("Points");
    readonly SceneObject _from = new("From");
    readonly SceneObject _to = new("To");

    public ExchangeRewardListItemView()
    {
        _from.Place.Sized(IconSize, IconSize);
        _to.Place.Sized(IconSize, IconSize);
        _pointItemRoot.Put(
            _pointNumText.Spot(0, 0, 200, IconSize),
            Ui.Text(Type.Small, "ポイント", TextAlign.MiddleLeft).Spot(216, 0, 130, IconSize)
        );
        // From left to right: icon 28 to 132, amount 156 to 356, arrow 412 to 460, result 504 to
        // 608, its amount 632 to 822. The points take 28 to 374, across both the icon and the
        // amount. All parts are centred at half the height, 68.
        var card = Ui.Card(
            Spot(_from, 28, IconSize),
            _numText.Spot(156, 16, 200, IconSize),
            Spot(_pointItemRoot, 28, 346),
            Ui.Glyph(Sign.Next, 48, Palette.Quiet).Spot(412, 44, 48, 48),
            Spot(_to, 504, IconSize),
            _exchangeNumText.Spot(632, 16, 190, IconSize)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    /// <summary>
    /// Anchors the part to the middle of the left edge. The caller gives the left side, but the
    /// position is that of the centre: x 28 and width 104 give 80.
    /// </summary>
    static SceneObject Spot(SceneObject part, float x, float width)
    {
        var place = part.Place;
        (place.AnchorMin, place.AnchorMax) = (new(0, .5f), new(0, .5f));
        place.Sized(width, IconSize).At(x + width / 2, 0);
        return part;
    }

    internal void PutIcons(SceneObject to, params ReadOnlySpan<SceneObject> from)
    {
        _to.Put(to);
        _from.Put(from);
    }

    public void SetMainItemNum(int num) => _numText.Text = $"×{num:N0}";

    /// <summary>The number is beside the icon, where it is readable.</summary>
    public void SetExchangeNum(int num) => _exchangeNumText.Text = $"×{num:N0}";

    /// <summary>
    /// Points are written without digit grouping, unlike the two amounts.
    /// </summary>
    public void SetPointNum(int point) => _pointNumText.Text = $"{point}";

    public void EnableNumTextObject(bool isOn) => _numText.Object.Active = isOn;

    public void EnablePointRoot(bool isOn) => _pointItemRoot.Active = isOn;
}
