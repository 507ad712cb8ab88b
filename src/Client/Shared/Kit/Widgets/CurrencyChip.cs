/*
 * Shows a currency as a picture with a separate label on top, so a new amount only touches the
 * label.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>The amount of a currency. With a plus, it can be tapped to get more.</summary>
public sealed class CurrencyChip : CustomButton
{
    readonly Label _amount;

    public CurrencyChip(Good good, string amount, bool plus)
    {
        SeTypeValue = SE_TYPE.DECIDE;
        _amount = new Label(amount, Type.Heading with { Color = SKColors.White, Align = TextAlign.MiddleRight });
        var face = new Sticker((good, plus, "chip"), (c, r) => c.Chip(r, good, "", plus)) { TakesHits = plus };
        Object.Add(face);
        this.Put(_amount);
        // Subscribed before the first sizing below, so that it can react to that too. At a height
        // of 60, the text keeps 64.8 free on the left and, on the right, 60 with a plus or 27
        // without.
        Place.Resized += () =>
        {
            var height = Place.Size.Y;
            _amount.FontSize = height * .46f;
            _amount.Place.Stretch(height * 1.08f, 0, height * (plus ? 1 : .45f), 0);
        };
        Place.Sized(270, 60);
        Feedback = new ScaleFeedback(this);
    }

    public string Amount
    {
        get => _amount.Text;
        set => _amount.Text = value;
    }
}
