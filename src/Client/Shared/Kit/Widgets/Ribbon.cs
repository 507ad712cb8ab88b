/*
 * Keeps a title label as wide as its text: the constructor and the setters of Title and MaxWidth
 * all end in Fit, which stores PreferredSize in Place.Size for OnDraw to fill.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A title on a dark label that is as wide as its text.</summary>
public sealed class Ribbon : Graphic, ISizeSource
{
    readonly Label _label;

    public Ribbon(string title)
    {
        TakesHits = false;
        _label = new Label(title, Type.Title).Named("Title");
        _label.Place.Stretch(44, 0, 44, 0);
        Place.Sized(360, 76);
        this.Put(_label);
        Fit();
    }

    public string Title
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Fit();
        }
    }

    /// <summary>The text shrinks rather than exceed this width.</summary>
    public float MaxWidth
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    } = 900;

    void Fit() => Place.Size = new(PreferredSize(0), 76);

    /// <summary>
    /// The 120 covers the label's two insets of 44 and leaves 32 to spare. With the default
    /// MaxWidth, a text 500 wide gives 620, one 100 wide gives 360 and one 1000 wide gives 900.
    /// </summary>
    public float PreferredSize(int axis) => axis == 1 ? 76 : Math.Min(MaxWidth, Math.Max(360, _label.PreferredWidth + 120));

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(
            canvas,
            box,
            "ribbon",
            28,
            static (c, r) => c.Sticker(Shape.Round(r, 26), Ink.Down(r, Palette.Dusk, Palette.Night)),
            Color,
            alpha
        );
}
