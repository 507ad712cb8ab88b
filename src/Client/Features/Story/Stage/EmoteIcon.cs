/*
 * Draws a paper bubble with a tail and one coloured sign, chosen by an emotion's name. The
 * constructor strips a final R, looks the rest up in a table of signs and hues, and puts a single
 * sticker on the component; a name that isn't in the table leaves it empty. Whenever the component
 * is enabled, the bubble pops up from a fifth of its size.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Scenario;

/// <summary>An emotion in a paper bubble, above a figure's head.</summary>
public sealed class EmoteIcon : Component
{
    const float Size = 128;
    const string Mirrored = "R";
    const string Vein = "M-15-6H-9Q-5-6-5-10V-15M15-6H9Q5-6 5-10V-15M-15 6H-9Q-5 6-5 10V15M15 6H9Q5 6 5 10V15";
    const string Gloom = "M-11-13V6M0-13V13M11-13V6";

    static readonly Dictionary<string, (string Sign, SKColor Hue)> _signs = new()
    {
        ["Angry"] = (Vein, Palette.Coral),
        ["Happy"] = (Sign.Of(Element.White), Palette.GoldDeep),
        ["Pelloq"] = (Sign.Star, Palette.GoldDeep),
        ["Disappointe"] = (Gloom, Palette.Dusk),
        ["Question"] = (Sign.Help, Palette.MintDeep),
        ["Shy"] = (Sign.Heart, Palette.Coral),
        ["Panic"] = (Sign.Of(Element.Blue), Element.Blue.Hue()),
    };

    /// <param name="trigger">The emotion's name, ending in R for a bubble on the other side.</param>
    public EmoteIcon(string trigger)
    {
        var isMirrored = trigger.EndsWith(Mirrored, StringComparison.Ordinal);
        // "AngryR" is looked up as "Angry", so both sides share one entry, and no key may itself
        // end in R.
        if (!_signs.TryGetValue(isMirrored ? trigger[..^1] : trigger, out var feeling))
            return;
        this.Put(new Sticker((feeling, isMirrored, "emote"), (c, r) =>
            {
                var (x, y, side) = (r.MidX, r.MidY, isMirrored ? 1 : -1);
                // Two corners lie inside the circle's radius of 54, (8, 44) being about 45 from
                // the middle, so the tail joins it without a gap.
                var tail = Shape.Make(b =>
                    b.AddPoly([new(x + side * 8, y + 44), new(x + side * 58, y + 72), new(x + side * 40, y + 26)], true)
                );
                c.Sticker(Shape.Circle(x, y, 54).Plus(tail), Ink.Fill(Palette.Paper), 5, 4);
                Sign.Draw(c, feeling.Sign, x, y, 62, feeling.Hue);
            }).Sized(Size, Size));
    }

    protected override void OnEnabled()
    {
        Place.LocalScale = new(.2f, .2f, 1);
        this.ScaleTo(1, .3f).Ease(Ease.OutBack);
    }
}
