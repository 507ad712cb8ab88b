/*
 * Draws one currency as a plate with an icon, an optional gem label and a right-aligned amount.
 * The two Initialize overloads set the amount and the plate, and the one with isFree then adds the
 * label. UpdateItem changes the amount alone. CreateIcon has to be called separately, since the
 * view itself starts with an empty icon place.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The amount of one currency. Gems are labelled as paid or free.</summary>
public sealed class CurrencyInfoItemView : BaseView
{
    public const float Width = 300;
    public const float Height = 60;

    /// <summary>The position in the row, which decides which ends are rounded.</summary>
    public enum POSITION
    {
        Left,
        Center,
        Right,

        /// <summary>The only one in the row.</summary>
        None,
    }

    readonly Sticker _backgroundImage = new("", static (_, _) => { });
    readonly SceneObject _iconParent = new("Icon");
    readonly Label _label = Ui.Text(Type.OnPicture with { Size = 24, Color = Palette.Gold }, "", TextAlign.MiddleLeft);
    readonly Label _quantityText = Ui.Text(Type.Heading with { Size = 28, Color = SKColors.White }, "", TextAlign.MiddleRight);

    public CurrencyInfoItemView()
    {
        Place.Stretch();
        _backgroundImage.Place.Stretch();
        _iconParent.Place.Pin(0, .5f).At(10, 0).Sized(48, 48);
        _label.Place.Stretch(66, 4, 170, 4);
        _quantityText.Place.Stretch(124, 0, 24, 0);
        this.Put(_backgroundImage, _iconParent, _label, _quantityText);
    }

    /// <param name="isFree">Whether these are free gems, not paid ones.</param>
    public void Initialize(bool isFree, int quantity, POSITION position)
    {
        // Has to come first: it ends up in UpdateItem, which hides the label that the next lines
        // fill and show.
        Initialize(quantity, position);
        _label.Text = isFree ? "無償" : "有償";
        _label.Object.Active = true;
    }

    public void Initialize(int quantity, POSITION position)
    {
        UpdateItem(quantity);
        _backgroundImage.Show((position, "currency"), (c, r) => DrawBackground(c, r, position));
    }

    public void UpdateItem(int quantity)
    {
        // Hides the label on each update, so a gem's amount has to go through the overload with
        // isFree to keep its label.
        _label.Object.Active = false;
        _quantityText.Text = $"{quantity:#,0}";
    }

    /// <returns>An icon for the caller to fill.</returns>
    public SceneObject CreateIcon()
    {
        var icon = new ItemIconPresenter();
        icon.Place.Stretch();
        _iconParent.Put(icon);
        return icon;
    }

    /// <summary>
    /// Switches the parent, not the view itself, so the view must already sit in a place such as
    /// those from CurrencyHeaderView.
    /// </summary>
    public void SetActive(bool isActive) => Object.Parent!.Active = isActive;

    static void DrawBackground(SKCanvas c, SKRect r, POSITION position)
    {
        // None counts as both ends, so a single currency is rounded left and right, while Center
        // gets neither.
        var (left, right) = (position is POSITION.Left or POSITION.None, position is POSITION.Right or POSITION.None);
        // Half the height makes a full half circle: a plate 60 high gets a radius of 30.
        var (round, square) = (new SKPoint(r.Height / 2, r.Height / 2), new SKPoint(6, 6));
        using var edge = new SKRoundRect();
        // The radii go clockwise from the upper left corner, so the left end takes the first and
        // last entries.
        edge.SetRectRadii(r, [left ? round : square, right ? round : square, right ? round : square, left ? round : square]);
        c.Sticker(Shape.Make(b => b.AddRoundRect(edge)), Ink.Down(r, Palette.Dusk.Deep(.4f), Palette.Night), 5, 4);
    }
}
